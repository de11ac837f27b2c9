namespace Engine.UI;

/// <summary>The place of a view or of a plain object on the canvas: it fills its parent unless it is given a size.</summary>
public sealed class AreaTransform : RectTransform
{
    public AreaTransform() => Stretch = EStretch.All;
}
