/*
 * Plays a short scale bounce at each press. OnCreated keeps the usual scale, OnEnabled puts it
 * back and subscribes to the button, and each press starts Co_Bounce, which writes the scale frame
 * by frame. OnDisabled unsubscribes and stops the bounce, so a scale left halfway lasts until the
 * next OnEnabled.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Ostrel.UIv2;

/// <summary>Bounces the button that it stands on at each press.</summary>
public sealed class SimpleClickAnimation : Component
{
    private Vector3 _orgScale;
    private Routine? _bounce;

    public EAnimationStyle Style { get; init; } = EAnimationStyle.Bounce;

    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 0.25f;

    /// <summary>The scale over the time, as shares of the usual scale and of the duration.</summary>
    public Curve Curve { get; init; } = new(
        new CurveKey(0, 1, 1.485121f, 1.485121f),
        new CurveKey(0.2984212f, 1.200003f, 0.01557483f, 0.01557483f),
        new CurveKey(1, 1, -0.5665656f, -0.5665656f));

    public void OnClickButton(Button button)
    {
        if (!SceneObject.ActiveInHierarchy || Style != EAnimationStyle.Bounce) return;
        // Two bounces at once would write the same scale, so the old one goes first.
        StopRoutine(_bounce);
        _bounce = StartRoutine(Co_Bounce());
    }

    protected override void OnCreated() => _orgScale = Transform.LocalScale;

    protected override void OnEnabled()
    {
        Transform.LocalScale = _orgScale;
        if (Get<Button>() is { } button) button.Clicked += OnClickButton;
    }

    protected override void OnDisabled()
    {
        if (Get<Button>() is { } button) button.Clicked -= OnClickButton;
        StopRoutine(_bounce);
        _bounce = null;
    }

    private IEnumerator Co_Bounce()
    {
        // Read once, so a new Duration counts from the next press. At 0 the loop is skipped and
        // nothing is divided by it.
        float limit = Duration;
        for (float timer = 0; timer < limit; timer += (float)Host.Clock.DeltaTime)
        {
            // Multiplies the kept scale, not the present one, so quick presses don't add up.
            Transform.LocalScale = _orgScale * Curve.Evaluate(timer / limit);
            yield return null;
        }

        Transform.LocalScale = _orgScale;
    }
}
