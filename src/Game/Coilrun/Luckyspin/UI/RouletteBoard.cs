using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.BuildTools;

namespace Coilrun.Luckyspin.UI;

/// <summary>A wheel that turns until the prize lies under its pin.</summary>
public sealed class RouletteBoard : RouletteBoard_Base
{
    private const float FullTurn = 360; // degrees, as all below
    private const float PegAngle = 8; // before the pin, where a peg begins to lift it
    private const float PegLift = 12;

    private readonly Dictionary<int, RoulettePiece> _pieceDict = [];
    private int _rouletteID;
    private Routine? _coTest;

    /// <summary>One for each prize. Set by the template like what follows.</summary>
    public IReadOnlyList<RoulettePiece> PieceList { get; init; } = null!;

    public FrameLights Bulbs { get; init; } = null!;

    /// <summary>What developers try the wheel out with.</summary>
    public Curve TestCurve { get; init; } = Curve.From(EEase.InOutQuad);

    public Quaternion PiecesRootLocalRotation
    {
        get => RTF_PieceRoot.LocalRotation;
        set => RTF_PieceRoot.LocalRotation = value;
    }

    private float FieldAngle => FullTurn / PieceList.Count;

    public void Init(ILuckyspinRouletteInst inst)
    {
        _rouletteID = inst.ID;
        PiecesRootLocalRotation = Quaternion.Identity;
        foreach (var (piece, item) in PieceList.Zip(inst.ItemList))
        {
            piece.Init(item);
            _pieceDict[item.ID] = piece;
        }
    }

    /// <summary>Every other lamp is lit, and they change places.</summary>
    /// <param name="interval">In seconds.</param>
    public void StartSparklingBulbs(float interval = 0.5f) => Bulbs.Blink(interval, interval);

    /// <summary>Turns until the prize lies under the pin. One that has no field on the wheel comes at once.</summary>
    public IEnumerator Co_SpinPiecesToItem(int spinCount, ILuckyspinItemInst item, float duration, Curve curve)
    {
        if (_pieceDict.TryGetValue(item.ID, out var piece)) return Co_Spin(piece, spinCount, duration, curve);
        Host.Log.Error($"RouletteID({_rouletteID}) | pieceDict에 itemInst.ID({item.ID})에 대응되는 조각이 존재하지 않습니다.");
        return Co_Nothing();
    }

    public IEnumerator Co_AppearHighlight(ILuckyspinItemInst item, float duration, Curve curve) =>
        _pieceDict.TryGetValue(item.ID, out var piece) ? piece.Co_Appear(duration, curve) : Co_Nothing();

    public void SetHighlight(ILuckyspinItemInst item, bool isOn) => _pieceDict.GetValueOrDefault(item.ID)?.SetActiveHighlight(isOn);

    protected override void OnEnabled()
    {
        if (BuildSetting.IS_DEV) Host.Pointer.KeyPressed += TrySpinForTest;
    }

    protected override void Start() => StartSparklingBulbs();

    protected override void OnDisabled() => Host.Pointer.KeyPressed -= TrySpinForTest;

    // The pin is a snake, and each peg lifts its chin.
    protected override void LateUpdate()
    {
        float toPeg = Space.Turn(RTF_PieceRoot.LocalEuler.Z + (FieldAngle / 2)) % FieldAngle;
        RTF_Chin.LocalEuler = new Vector3(0, 0, PegLift * MathF.Max(0, 1 - (toPeg / PegAngle)));
    }

    private static IEnumerator Co_Nothing()
    {
        yield break;
    }

    private IEnumerator Co_Spin(RoulettePiece piece, int spinCount, float duration, Curve curve)
    {
        float target = -piece.RotationZ - (FullTurn * spinCount);
        for (float elapsed = 0; elapsed < duration; elapsed += Host.Clock.DeltaTime)
        {
            RTF_PieceRoot.LocalEuler = new Vector3(0, 0, target * curve.Evaluate(elapsed / duration));
            yield return null;
        }

        RTF_PieceRoot.LocalEuler = new Vector3(0, 0, target);
    }

    private void TrySpinForTest(EKey key)
    {
        if (key == EKey.Space && _coTest is not { IsOver: false }) _coTest = StartRoutine(Co_Spin(PieceList[^1], 10, 3, TestCurve));
    }
}
