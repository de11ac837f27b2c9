using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>What the player has bought for good. The shop itself isn't open yet.</summary>
public sealed class ShopManager : SingletonBase<ShopManager>
{
    /// <summary>He bought the end of all ads. One that he won for a few days doesn't count.</summary>
    public bool CheckNoAds() => false;

    /// <summary>He is a subscriber.</summary>
    public bool CheckVIP() => false;

    public bool IsPurchased(EProductName name) => false;

    /// <summary>Leafs to a pack in the open shop.</summary>
    public void PageByPackage(EProductName name)
    {
    }

    /// <summary>Offers the membership to whoever comes home.</summary>
    /// <param name="onDone">Called when the offer is closed, or at once when none is due.</param>
    public void ShowVipUnexpectedView(Action onDone) => onDone();

    /// <summary>Whether the small shop for a game without ads can open. Buttons that lead there hide without it.</summary>
    public bool HasMiniShop => false;

    /// <param name="onClose">Called at once when the shop can't open.</param>
    public void ShowMiniShop(Action onClose) => onClose();

    /// <summary>Whether the shop can open outside the lobby. Buttons that lead there hide without it.</summary>
    public bool HasStandaloneShop => false;

    /// <param name="type">Where it opens.</param>
    /// <param name="onClose">Called at once when the shop can't open.</param>
    public void ShowStandaloneShop(EShopScrollType type, Action onClose) => onClose();
}
