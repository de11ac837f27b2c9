using System.Numerics;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Profile.UI;

/// <summary>Somebody's picture in its frame, at any size.</summary>
public sealed class ProfileBadge : ProfileBadge_Base
{
    private const float DEFAULT_SIZE = 165;
    private const float FEED_OFFSET_Y = -8; // at that size

    public void SetProfileData(ProfileInst profile)
    {
        var item = profile.ProfileItem;
        float offset = item?.GetItemType() == EProfileItemType.Feed ? FEED_OFFSET_Y : 0;
        IMG_Skin.Place.AnchoredPosition = new Vector2(0, ((RectTransform)Transform).Width / DEFAULT_SIZE * offset);
        IMG_BG.Picture = item is null ? null : ProfileUtil.GetBgSprite(item.GetGrade());
        IMG_Skin.Picture = item?.GetSkinSprite();
        IMG_Frame.Picture = profile.FrameItem?.FrameSprite;
    }
}
