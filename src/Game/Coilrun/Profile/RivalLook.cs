using Coilrun.FeedShop;
using Coilrun.SkinShop;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Profile;

/// <summary>The profile picture of a rival who exists only in a ranking.</summary>
internal static class RivalLook
{
    /// <summary>Draws what the picture lacks and keeps the rest.</summary>
    public static (EProfileItemType Type, int ItemID, int FrameID) Complete(EProfileItemType type, int itemID, int frameID)
    {
        if (type is not (EProfileItemType.Skin or EProfileItemType.Feed))
            type = Host.Current.Chance.Range(0, 2) == 0 ? EProfileItemType.Skin : EProfileItemType.Feed;
        if (itemID <= 0)
            itemID = type == EProfileItemType.Feed ? FeedShopManager.Instance.GetRandomFeedID() : SkinShopManager.Instance.GetRandomSkinID();
        if (frameID <= 0) frameID = FrameData.GetRandomFrameID();
        return (type, itemID, frameID);
    }
}
