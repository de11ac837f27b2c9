using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Ostrel.AutoPlay;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Covers the screen with black, or uncovers it: all at once or as a closing circle.</summary>
public sealed class FadeView : FadeView_Base, IAutoPlayable
{
    private const float CircleTime = 0.6f; // seconds
    private const float ClosedTime = 0.35f;

    // A smaller hole is none; the last bit closes at once.
    private const float SmallestHole = 0.1f;

    private static readonly Vector3 Open = new(10);

    public Curve CircleCurve { get; init; } = AnimationCurveHelper.Preset.EaseInOut;

    public void FadeIn(float duration, Action? callback) => Fade(0, 1, duration, EEase.Linear, callback);

    public void FadeOut(float duration, Action? callback) => Fade(1, 0, duration, EEase.InQuad, callback);

    public void FadeInOut(Action? onIn, Action? onOut)
    {
        IMG_Mask.Transform.LocalScale = Open;
        StartRoutine(Co_FadeInOut(onIn, onOut));
    }

    public bool IsReady() => IsActiveAndEnabled;

    protected override void LateUpdate()
    {
        if (IMG_Mask.Transform.LocalScale.X < SmallestHole) IMG_Fade.Color = Color.Black;
        else if (IMG_Mask.Transform.LocalScale.X < Open.X) IMG_Fade.Color = Color.Black.WithAlpha(0);
    }

    private void Fade(float from, float to, float duration, EEase ease, Action? callback)
    {
        var start = IMG_Fade.Color = Color.Black.WithAlpha(from);
        // Not a tween: entering the lobby ends those, and the screen would stay black.
        StartRoutine(SimpleLerp.Co_LerpColor(IMG_Fade, start, Color.Black.WithAlpha(to), duration, Curve.From(ease), () =>
        {
            callback?.Invoke();
            ObjectUtil.SafeDestroy(this);
        }));
    }

    private IEnumerator Co_FadeInOut(Action? onIn, Action? onOut)
    {
        yield return SimpleLerp.Co_LerpScale(IMG_Mask.Transform, Open, Vector3.Zero, CircleCurve, CircleTime, onIn);
        yield return CoroutineUtil.WaitForSeconds(ClosedTime);
        yield return SimpleLerp.Co_LerpScale(IMG_Mask.Transform, Vector3.Zero, Open, CircleCurve, CircleTime, onOut);
        ObjectUtil.SafeDestroy(this);
    }
}
