using System.Collections;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Lets a white image fade in and out for ever, each copy with a delay of its own.</summary>
public sealed class SimpleTwincle : BehaviourBase
{
    private const float LongestDelay = 1; // seconds

    public Image Image { get; init; } = null!;

    /// <summary>Seconds from dark to dark.</summary>
    public float Cycle { get; init; } = 3;

    public Curve Curve { get; init; } = Curve.Line(0, 0, 1, 1);

    protected override IEnumerator Co_Start()
    {
        yield return CoroutineUtil.WaitForSeconds(Host.Chance.Range(0, LongestDelay));
        while (true)
        {
            yield return SimpleLerp.Co_LerpColor(Image, Color.Clear, Color.White, Cycle / 2, Curve);
            yield return SimpleLerp.Co_LerpColor(Image, Color.White, Color.Clear, Cycle / 2, Curve);
        }
    }
}
