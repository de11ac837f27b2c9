/*
 * Fills three images from a ProfileInst: a background picked by the item's grade, the picture
 * itself and the frame. It doesn't hold on to the profile, so a new choice shows only after
 * another call to SetProfileData.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Profile.UI;

/// <summary>Somebody's picture in its frame, at any size.</summary>
public sealed class ProfileBadge : ProfileBadge_Base
{
    private const float DEFAULT_SIZE = 165;
    private const float FEED_OFFSET_Y = -8; // at that size
    private const float PopFrom = 0.6f;
    private const float PopTime = 0.25f; // seconds

    public void SetProfileData(ProfileInst profile)
    {
        var item = profile.ProfileItem;
        float offset = item?.GetItemType() == EProfileItemType.Feed ? FEED_OFFSET_Y : 0;
        // The shift grows with the badge: a feed picture moves by -16 at a width of 330, a skin
        // stays at 0.
        IMG_Skin.Place.AnchoredPosition = new Vector2(0, ((RectTransform)Transform).Width / DEFAULT_SIZE * offset);
        IMG_BG.Picture = item is null ? null : ProfileUtil.GetBgSprite(item.GetGrade());
        IMG_Frame.Picture = profile.FrameItem?.FrameSprite;
        ShowSkin(item?.GetSkinSprite());
    }

    // One that takes another's place pops out.
    private void ShowSkin(Picture? picture)
    {
        var before = IMG_Skin.Picture;
        IMG_Skin.Picture = picture;
        // Neither the first picture nor a refresh with the same one pops.
        if (before is null || before == picture) return;
        IMG_Skin.StopTweens();
        IMG_Skin.Transform.LocalScale = new Vector3(PopFrom);
        IMG_Skin.ScaleTo(1, PopTime).Ease(EEase.OutBack);
    }
}
