using Engine.Motion;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>
/// Lets what another element showed at one moment fade away, whatever becomes of that element. It takes no press, and costs no more
/// than a copy of what was drawn.
/// </summary>
public sealed class Afterimage : Widget
{
    private readonly OverlayList _picture = new();
    private double _start;
    private float _seconds;

    /// <summary>Begins with what an element shows now. What faded here before is gone.</summary>
    public void Take(RectTransform element, float seconds)
    {
        _picture.Clear();
        if (Host.IsDrawn) Canvases.Draw(element, _picture);
        (_start, _seconds) = (Host.Clock.UnscaledTime, seconds);
    }

    protected internal override void Draw(in Pen pen)
    {
        float gone = (float)(Host.Clock.UnscaledTime - _start) / _seconds;
        // Slowly at first: what comes in its place isn't there yet.
        if (gone < 1) pen.List.Add(_picture, pen.Alpha * (1 - EEase.InOutSine.Evaluate(gone)));
        else _picture.Clear();
    }

    protected override void OnDisabled()
    {
        _picture.Clear();
        base.OnDisabled();
    }
}
