/*
 * Enabling draws a random speed, a sway period and two downward directions, one leaning left and
 * one right. Update then blends the two by the curve and moves the element along the result, so
 * that it sinks while it swings.
 */
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>Lets an element drift down and sway, like a snowflake.</summary>
public sealed class RectTFTranslator : Component
{
    private float _elapsed;
    private float _speed;
    /// <summary>
    /// Not zero, since Update divides by it.
    /// </summary>
    private float _loopTime = 1;
    private Vector2 _minDirection;
    private Vector2 _maxDirection;

    public Curve Curve { get; init; } = AnimationCurveHelper.Preset.EaseCycle;

    protected override void OnEnabled()
    {
        var chance = Host.Chance;
        _speed = chance.Range(10f, 40f);
        _loopTime = chance.Range(1f, 10f);
        _minDirection = new Vector2(chance.Range(-3f, -0.1f), chance.Range(-5f, -3f));
        _maxDirection = new Vector2(chance.Range(0.1f, 3f), chance.Range(-5f, -3f));
    }

    protected override void Update()
    {
        if (_elapsed > _loopTime) _elapsed = 0;
        float seconds = Host.Clock.DeltaTime;
        _elapsed += seconds;
        // Y lies between -5 and -3 in both directions, so at speed 10 the element falls 30 to 50
        // units a second wherever the sway stands.
        float sway = Math.Clamp(Curve.Evaluate(_elapsed / _loopTime), 0, 1);
        ((RectTransform)Transform).AnchoredPosition += Vector2.Lerp(_minDirection, _maxDirection, sway) * (_speed * seconds);
    }
}
