using Engine.UI;

namespace Coilrun.CustomShop;

/// <summary>A shop that has room for the menu by which the player changes to the other one.</summary>
public interface ICustomMenuHolder
{
    /// <param name="menuRTF">The menu, which moves in.</param>
    /// <param name="identifier">The skin or feed look to begin with.</param>
    void Show(RectTransform menuRTF, int? identifier);
}
