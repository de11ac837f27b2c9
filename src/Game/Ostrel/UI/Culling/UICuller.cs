using Engine;
using Engine.UI;

namespace Ostrel.UI.Culling;

/// <summary>A row of a long list that hears when it comes into view and when it leaves.</summary>
public abstract class UICuller : Component
{
    private readonly Action<bool> _changeVisible;
    private bool _isVisible;

    protected UICuller() => _changeVisible = ChangeVisible;

    /// <summary>The place of the row.</summary>
    protected abstract RectTransform? RTF { get; }

    /// <summary>The part of the screen in which the list shows.</summary>
    protected abstract RectTransform? Viewport { get; }

    protected abstract void OnChangeVisible(bool visible);

    protected virtual void OnLateUpdate()
    {
    }

    protected override void LateUpdate()
    {
        UICullingHelper.CheckVisibility(RTF, Viewport, _changeVisible);
        OnLateUpdate();
    }

    private void ChangeVisible(bool visible)
    {
        if (visible == _isVisible) return;
        _isVisible = visible;
        OnChangeVisible(visible);
    }
}
