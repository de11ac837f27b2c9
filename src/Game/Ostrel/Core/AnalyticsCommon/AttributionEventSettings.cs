using Engine;
using Ostrel.BuildTools;

namespace Ostrel.Core.AnalyticsCommon;

/// <summary>
/// Of which events the attribution service is told, and their tokens there. They stand in a template of the same name; of two for
/// the same event the later one counts.
/// </summary>
public sealed class AttributionEventSettings : Component
{
    private readonly Dictionary<EFirstOpenStyle, string> _firstOpen = [];
    private readonly Dictionary<(ESpecificValueStyle Value, ESpecificActionStyle Action, int Number), string> _specific = [];
    private readonly Dictionary<EIapActionStyle, string> _iap = [];
    private bool _isInitialized;

    /// <summary>None without a template.</summary>
    public static AttributionEventSettings? Instance
    {
        get
        {
            var settings = Host.Current.Content.Get<AttributionEventSettings>(SettingAssetHelper.GetDefaultResourcePath<AttributionEventSettings>());
            settings?.Init();
            return settings;
        }
    }

    /// <summary>Gets the revenue of all purchases, if it is set.</summary>
    public string IapCommonEventToken { get; init; } = "";

    public bool HasIapCommonEventToken => IapCommonEventToken.Length > 0;

    public void Init()
    {
        if (_isInitialized) return;
        _isInitialized = true;
        foreach (var info in SceneObject.GetAllInChildren<FirstOpenEventInfo>())
            if (info.FirstOpenStyleEnum != EFirstOpenStyle.Unknown) _firstOpen[info.FirstOpenStyleEnum] = info.EventToken;
        foreach (var info in SceneObject.GetAllInChildren<SpecificValueEventInfo>())
        {
            if (info.ValueStyleEnum != ESpecificValueStyle.Unknown && info.ActionStyleEnum != ESpecificActionStyle.Unknown)
                _specific[(info.ValueStyleEnum, info.ActionStyleEnum, info.Value)] = info.EventToken;
        }

        foreach (var info in SceneObject.GetAllInChildren<IapEventInfo>())
            if (info.ActionStyleEnum != EIapActionStyle.Unknown && info.EventToken.Length > 0) _iap[info.ActionStyleEnum] = info.EventToken;
    }

    /// <summary>Whether there is a token, which may be empty.</summary>
    public bool TryGetFirstOpenEventToken(EFirstOpenStyle style, out string token) => TryGet(_firstOpen, style, out token);

    public bool TryGetSpecificEventToken(
        ESpecificValueStyle valueStyle, ESpecificActionStyle actionStyle, int value, out string token) =>
        TryGet(_specific, (valueStyle, actionStyle, value), out token);

    public bool TryGetIapEventToken(EIapActionStyle style, out string token) => TryGet(_iap, style, out token);

    private static bool TryGet<T>(Dictionary<T, string> tokens, T key, out string token)
        where T : notnull
    {
        bool isFound = tokens.TryGetValue(key, out string? found);
        token = found ?? "";
        return isFound;
    }
}
