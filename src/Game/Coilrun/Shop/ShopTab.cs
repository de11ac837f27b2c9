/*
 * Connects the lobby to the shop by passing its calls on to ShopManager.
 */
using Coilrun.Lobby;
using Engine.UI;

namespace Coilrun.Shop;

/// <summary>The shop as a tab of the lobby.</summary>
internal sealed class ShopTab : ILobbyTab
{
    public bool IsUnlocked => true;

    /// <summary>
    /// Reading this can begin a new day of gems and save it.
    /// </summary>
    public bool HasNews => ShopUserData.HasFreeGem;

    /// <summary>
    /// An identifier that is null or can't be parsed opens the shop with Unknown.
    /// </summary>
    public void Show(RectTransform screen, object? identifier) => ShopManager.Instance.ShowShopTab(
        screen, Enum.TryParse(identifier?.ToString(), out EShopScrollType scrollType) ? scrollType : EShopScrollType.Unknown);

    public void Hide() => ShopManager.Instance.HideShopTab();
}
