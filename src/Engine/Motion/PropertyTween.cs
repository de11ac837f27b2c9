/*
 * Moves a component's property by mixing a start value, read once when the first run begins, with
 * a fixed end value. A rewind writes that same start value back and doesn't read it anew.
 */
using System.Numerics;

namespace Engine.Motion;

/// <summary>Takes a property of an object from where it stands to an end value.</summary>
internal sealed class PropertyTween : Tween
{
    public const int AllAxes = -1;

    private readonly Component _target;
    private readonly MotionProperty _property;
    private readonly Vector4 _end;
    private readonly int _axis;
    private Vector4 _start;

    public PropertyTween(Component target, MotionProperty property, Vector4 end, double seconds, int axis = AllAxes)
        : base(target.Host, seconds, EEase.OutQuad)
    {
        _target = target;
        _property = property;
        _end = end;
        _axis = axis;
    }

    /// <summary>
    /// A tween tied to no object gives null in the base, which counts as alive here, so the target
    /// decides.
    /// </summary>
    internal override bool? OwnerLives => !_target.IsDestroyed && base.OwnerLives != false;

    internal override void StopOn(SceneObject target)
    {
        base.StopOn(target);
        if (IsOf(_target, target)) Stop();
    }

    private protected override void Begin() => _start = _property.Read(_target);

    private protected override void ShowStart() => Write(_start);

    /// <summary>
    /// Incremental runs add up: halfway through the third run, Mix gets 2 + 0.5 = 2.5.
    /// </summary>
    private protected override void Show(long run, float progress, ELoop loop) =>
        Write(_property.Mix(_start, _end, loop == ELoop.Incremental ? run + progress : progress));

    // The other axes may have tweens of their own.
    private void Write(Vector4 value)
    {
        // Reads the present value again at each write, so only this axis changes.
        if (_axis != AllAxes) value = _property.Read(_target).WithElement(_axis, value[_axis]);
        _property.Write(_target, value);
    }
}
