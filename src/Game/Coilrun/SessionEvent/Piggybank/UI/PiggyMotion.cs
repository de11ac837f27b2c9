using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>How the parts of a panel come, one after the other.</summary>
internal static class PiggyMotion
{
    private const float PopTime = 0.15f; // seconds
    private const float SkyTime = 0.2f;

    /// <summary>Makes parts too small to be seen, until they pop.</summary>
    public static void Fold(params IEnumerable<Transform> parts)
    {
        foreach (var part in parts)
        {
            part.StopTweens();
            part.LocalScale = Vector3.Zero;
        }
    }

    public static Tween Pop(Transform part) => Pop(part, Vector3.One);

    public static Tween Pop(Transform part, Vector3 scale) => part.ScaleTo(scale, PopTime).Ease(EEase.OutBack);

    public static void Light(Image sky)
    {
        sky.Color = Color.Clear;
        sky.FadeTo(1, SkyTime);
    }
}
