/*
 * Fills a reward slot from a RewardUIModel: SetView chooses the pictures by reward type and hands
 * each to Show, which also switches the image off when there is no picture.
 */
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>What a place in the race wins.</summary>
public sealed class RankRewardUI : RankRewardUI_Base
{
    public void SetView(RewardUIModel model)
    {
        SceneObject.SetActive(true);
        bool isSkin = model.RewardType == EPublicRewardType.TargetSkin_ID;
        // Null for other rewards, so a frame left by an earlier skin disappears when the slot is
        // filled again.
        Show(IMG_SkinFrame, isSkin ? model.GetSkinFrame() : null);
        Show(IMG_Icon, model.RewardType switch
        {
            EPublicRewardType.TargetSkin_ID => model.GetSkinThumbnail(),
            EPublicRewardType.Box => model.GetBoxRewardIcon(),
            _ => model.GetComRewardIcon(),
        });
        TMP_Value.Value = model.GetValueText();
        TMP_Value.SceneObject.SetActive(TMP_Value.Value != "");
    }

    private static void Show(Image image, Picture? picture)
    {
        image.SceneObject.SetActive(picture is not null);
        image.Picture = picture;
    }
}
