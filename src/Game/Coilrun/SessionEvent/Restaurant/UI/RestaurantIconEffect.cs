using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>Some points of a match on their way into the button of the race.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class RestaurantIconEffect : Component
{
    private Tween? _flight;

    /// <summary>Set by the template like what follows.</summary>
    public Image SelfIMG { get; init; } = null!;

    /// <summary>How far it is on its way.</summary>
    public Curve CurveMove { get; init; } = null!;

    /// <summary>How much of it is gone by then.</summary>
    public Curve CurveAlpha { get; init; } = null!;

    /// <param name="way">Beginning, the point that bends the way, and end, on what holds it.</param>
    /// <param name="duration">In seconds.</param>
    /// <param name="delay">Seconds before it shows.</param>
    /// <param name="landed">Called when it arrives, unless it is released before.</param>
    public void Spawn((Vector2 Start, Vector2 Middle, Vector2 End) way, double duration, double delay, Action landed)
    {
        Release();
        SceneObject.SetActive(true);
        SelfIMG.Color = Color.White.WithAlpha(0);
        _flight = Tween.Number(0, 1, duration, share => Fly(way, share)).Delay(delay).TiedTo(this).OnDone(() =>
        {
            Release();
            landed();
        });
    }

    public void Release()
    {
        _flight?.Stop();
        _flight = null;
        SceneObject.SetActive(false);
    }

    private void Fly((Vector2 Start, Vector2 Middle, Vector2 End) way, float share)
    {
        float moved = CurveMove.Evaluate(share);
        SelfIMG.Color = Color.White.WithAlpha(1 - Math.Clamp(CurveAlpha.Evaluate(share), 0, 1));
        ((RectTransform)Transform).AnchoredPosition =
            Vector2.Lerp(Vector2.Lerp(way.Start, way.Middle, moved), Vector2.Lerp(way.Middle, way.End, moved), moved);
    }
}
