using Coilrun.CustomShop;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.SkinShop;
using Ostrel.Statics;

namespace Balance;

/// <summary>Puts on what helps a player most in a match, of all that he owns.</summary>
internal static class Wardrobe
{
    public static void Dress()
    {
        var (skins, feeds) = (SkinShopManager.Instance, FeedShopManager.Instance);
        skins.EquipSkin(skins.HasSkins.MaxBy(static skin => WorthOf(SkinAbilityData.GetData(skin))));
        feeds.EquipFeed(feeds.HasFeeds.MaxBy(static feed => WorthOf(FeedManager.Instance.GetAbilityData(feed))));
    }

    // Weighed so that the best skins of each kind are worth about the same.
    private static float WorthOf(IAbilityData? ability) => ability is null ? 0 : ability.Value * ability.Type switch
    {
        EAbilityType.ExpUp or EAbilityType.MoveSpeed => 3,
        EAbilityType.FeedArea => 2,
        EAbilityType.StartLevel or EAbilityType.BoostBuff => 1,
        _ => 0,
    };
}
