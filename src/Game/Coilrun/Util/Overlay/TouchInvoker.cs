/*
 * Watches for the start of a press and looks up what lies under the pointer. A hit within the
 * target is ignored; any other press, or any at all once the target is gone, calls back and
 * destroys the object.
 */
using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>Calls once when a press lands anywhere but on its target, and goes.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class TouchInvoker : Component
{
    private SceneObject? _target;
    private Action? _onTouch;

    public void Init(SceneObject target, Action? onTouch) => (_target, _onTouch) = (target, onTouch);

    protected override void Update()
    {
        var pointer = Host.Pointer;
        if (!pointer.IsPressStart) return;
        if (!_target.IsGone() && Host.Canvases.FindAt(pointer.Position).Exists(hit => hit.Transform.IsWithin(_target.Transform)))
            return;
        _onTouch?.Invoke();
        SceneObject.Destroy();
    }
}
