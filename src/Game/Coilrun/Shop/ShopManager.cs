using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>What the player has bought for good. The shop itself isn't open yet.</summary>
public sealed class ShopManager : SingletonBase<ShopManager>
{
    /// <summary>He bought the end of all ads. One that he won for a few days doesn't count.</summary>
    public bool CheckNoAds() => false;
}
