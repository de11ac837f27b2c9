/*
 * Passes the lobby's calls on to CustomShopManager and holds no state itself.
 */
using Coilrun.Lobby;
using Engine.UI;

namespace Coilrun.CustomShop;

/// <summary>Both shops as a tab of the lobby.</summary>
internal sealed class CustomShopTab : ILobbyTab
{
    public bool IsUnlocked => true;

    public bool HasNews => CustomShopManager.Instance.IsAnyNew();

    /// <summary>
    /// The identifier is read as text: "Feed" opens the feed shop, null or text that doesn't parse
    /// the skin shop.
    /// </summary>
    public void Show(RectTransform screen, object? identifier) => CustomShopManager.Instance.Show(
        screen, Enum.TryParse(identifier?.ToString(), out ECustomType type) ? type : ECustomType.Skin);

    public void Hide() => CustomShopManager.Instance.Hide();
}
