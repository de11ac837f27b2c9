using Engine.UI;

namespace Coilrun.Util;

/// <summary>A button of a <see cref="Dock"/>.</summary>
public interface IMenuButton
{
    RectTransform RTF { get; }

    int Index { get; set; }

    /// <summary>Shows how far it is the chosen one, 0 to 1.</summary>
    void Focus(float share);
}
