using System.Collections;
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>An arrow swings over multipliers. The one at which it is stopped is what a video makes of the coins.</summary>
public sealed class MultipleRVRoulette : Component
{
    private MultiplierDial? _dial;
    private Routine? _coSweep;

    /// <summary>The arrow's angles at the borders of the segments, falling. Set by the template like the settings below.</summary>
    public IReadOnlyList<float> RouletteRotationArr { get; init; } = null!;

    public IReadOnlyList<int> RouletteValueArr { get; init; } = null!;

    /// <summary>Seconds at the usual speed.</summary>
    public float RouletteSweepTime { get; init; } = 1;

    public Transform ArrowTF { get; init; } = null!;

    /// <summary>The coins with the multiplier.</summary>
    public Text CoinTMP { get; init; } = null!;

    public IReadOnlyList<SceneObject> ListGOBlock { get; init; } = null!;

    public IReadOnlyList<Text> ListIMGValue { get; init; } = null!;

    /// <summary>How fast the arrow is during a sweep.</summary>
    public MultipleRVCurveController Curves { get; init; } = null!;

    public int RVMultiplyValue => _dial?.Value ?? 1;

    public void StartRoulette(long coin, ERVArrowCurveType curveType, Curve bounceCurve)
    {
        StopRoulette();
        _dial = new MultiplierDial(RouletteRotationArr, RouletteValueArr, ListGOBlock, ListIMGValue, bounceCurve);
        _coSweep = StartRoutine(Co_Sweep(_dial, coin, Curves.GetCurve(curveType)));
    }

    /// <summary>The arrow stays where it is.</summary>
    public void StopRoulette() => _coSweep?.Stop();

    private IEnumerator Co_Sweep(MultiplierDial dial, long coin, Curve? speed)
    {
        for (var (start, end) = (dial.First, dial.Last);; (start, end) = (end, start))
        {
            dial.Forget();
            float passed = 0;
            for (float elapsed = 0; passed < 1;)
            {
                Point(dial, float.Lerp(start, end, passed), coin);
                yield return null;
                float share = Host.Clock.DeltaTime / RouletteSweepTime;
                passed += share * (speed?.Evaluate(elapsed) ?? 1);
                elapsed += share;
            }

            Point(dial, end, coin);
            yield return null;
        }
    }

    private void Point(MultiplierDial dial, float angle, long coin)
    {
        ArrowTF.LocalEuler = new Vector3(0, 0, angle);
        if (!dial.Point(angle)) return;
        // Without a sign: beside "+500" on top, "+1.00K" would read as if both came together.
        CoinTMP.Value = CurrencyHUDManager.GetCurrencyUnit(dial.Value * coin);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.IngameReward_Result_Roulette_Bounce);
    }
}
