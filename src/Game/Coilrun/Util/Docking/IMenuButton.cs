using Engine.UI;

namespace Coilrun.Util;

/// <summary>A button of a <see cref="Dock"/>.</summary>
public interface IMenuButton
{
    RectTransform RTF { get; }

    int Index { get; set; }

    /// <summary>Shows whether it is the chosen one.</summary>
    void Focus(bool on);
}
