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
    private long _raisedAt;

    public void Init(SceneObject target, Action? onTouch) => (_target, _onTouch, _raisedAt) = (target, onTouch, Host.Clock.Frame);

    protected override void Update()
    {
        var pointer = Host.Pointer;
        // In a long frame the press that raised it may have begun only now.
        if (!pointer.IsPressStart || Host.Clock.Frame == _raisedAt) return;
        if (!_target.IsGone() && Host.Canvases.FindAt(pointer.Position).Exists(hit => hit.Transform.IsWithin(_target.Transform)))
            return;
        _onTouch?.Invoke();
        SceneObject.Destroy();
    }
}
