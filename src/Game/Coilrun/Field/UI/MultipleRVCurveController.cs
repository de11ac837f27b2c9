using Engine;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The ways in which the arrow of a multiplier wheel can move.</summary>
public sealed class MultipleRVCurveController : Component
{
    private static readonly LogClassPrinter Printer = new("MultipleRVCurveController", "#9a6bff");

    private Dictionary_RVCurve _curveDict = null!; // made with the object
    private ERVArrowCurveType _useCurveType;
    private bool _isInited;

    /// <summary>The speed during a sweep, 1 being the usual one. Set by the template like the settings below.</summary>
    public Curve Constant { get; init; } = null!;

    public Curve InHighMultiplierAccelerating { get; init; } = null!;

    public Curve InHighMultiplierDecelerating { get; init; } = null!;

    /// <summary>Chooses what the remote settings say, once.</summary>
    public void Init()
    {
        if (_isInited) return;
        _isInited = true;
        _useCurveType = (ERVArrowCurveType)RemoteConfig.MP_RV_CURVE_TYPE.RemoteConfigAsInt();
        Printer.Log("Init", $"_useCurveType: {_useCurveType}");
    }

    public Curve? GetCurve()
    {
        if (_isInited) return GetCurve(_useCurveType);
        Printer.Error("GetCurve", "초기화 되지 않은 상태에서 호출되었습니다.");
        return null;
    }

    public Curve? GetCurve(ERVArrowCurveType type)
    {
        if (_curveDict.Dict?.GetValueOrDefault(type) is { } curve) return curve;
        Printer.Error("GetCurve", $"존재하지 않는 커브 타입입니다. _useCurveType: {type}");
        return null;
    }

    protected override void OnCreated() => _curveDict = new Dictionary_RVCurve(
        Enum.GetValues<ERVArrowCurveType>(), [Constant, InHighMultiplierAccelerating, InHighMultiplierDecelerating]);
}
