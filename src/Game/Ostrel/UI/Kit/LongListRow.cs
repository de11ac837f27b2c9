using Engine;
using Engine.UI;
using Ostrel.UI.Culling;

namespace Ostrel.UI;

/// <summary>The place of a row. What fills it is made when it first comes into view, and hidden while it is out of it.</summary>
public sealed class LongListRow : UICuller
{
    private RectTransform? _viewport;
    private Func<RectTransform, SceneObject?>? _make;
    private SceneObject? _body;

    protected override RectTransform? RTF => Transform as RectTransform;

    protected override RectTransform? Viewport => _viewport;

    /// <param name="make">Makes what fills the row, under the place that it is given.</param>
    public void Init(RectTransform viewport, Func<RectTransform, SceneObject?> make) => (_viewport, _make) = (viewport, make);

    protected override void OnChangeVisible(bool visible)
    {
        if (visible && _make is { } make && RTF is { } place)
        {
            _make = null;
            _body = make(place);
        }

        _body?.SetActive(visible);
    }
}
