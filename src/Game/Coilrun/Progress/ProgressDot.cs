using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Progress;

/// <summary>A step on the way between two rewards.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class ProgressDot : Component
{
    /// <summary>Set by the template.</summary>
    public Image Dot { get; init; } = null!;

    public RectTransform Rect => (RectTransform)Transform;

    public void RefreshAlpha(float alpha) => Dot.Color = Color.White.WithAlpha(alpha);

    protected override void OnCreated() => RefreshAlpha(0);
}
