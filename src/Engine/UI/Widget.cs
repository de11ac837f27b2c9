using System.Numerics;
using Engine.Content;
using Engine.Motion;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>Something that shows on the canvas, or orders what does.</summary>
[OwnPlace(typeof(RectTransform))]
public abstract class Widget : Component, IColored
{
    private bool? _isTouchable;

    /// <summary>Goes over all of its colours.</summary>
    public virtual Color Color { get; set; } = Color.White;

    /// <summary>Whether a press lands on it instead of on what lies below.</summary>
    [WrittenAs("touch")]
    public bool IsTouchable
    {
        get => _isTouchable ?? IsUsuallyTouchable;
        set => _isTouchable = value;
    }

    public RectTransform Place => (RectTransform)Transform;

    protected virtual bool IsUsuallyTouchable => false;

    /// <summary>A press on it or on something in it is its own, and doesn't go on to what holds it.</summary>
    protected internal virtual bool TakesPress => false;

    /// <summary>Keeps a press that moves, as a slider does. Otherwise a scroll view around it takes it over.</summary>
    protected internal virtual bool TakesDrag => false;

    protected internal virtual void Draw(in Pen pen)
    {
    }

    /// <summary>The length that its content asks for; 0 for the width, 1 for the height, by when the width is known.</summary>
    protected internal virtual float Measure(int axis) => 0;

    /// <summary>Gives the children their places along an axis. False leaves them where their anchors hold them.</summary>
    protected internal virtual bool Arrange(int axis) => false;

    protected internal virtual void OnPressed(Vector2 screen)
    {
    }

    protected internal virtual void OnDragged(Vector2 screen)
    {
    }

    /// <summary>The press ended.</summary>
    /// <param name="isClick">On the widget itself, without having become a drag of something else.</param>
    protected internal virtual void OnReleased(bool isClick)
    {
    }

    protected override void OnEnabled() => Place.Add(this);

    protected override void OnDisabled() => Place.Remove(this);

    /// <summary>To be called when its content may ask for another size.</summary>
    protected void MarkChanged()
    {
        if (IsActiveAndEnabled) Place.MarkChanged();
    }
}
