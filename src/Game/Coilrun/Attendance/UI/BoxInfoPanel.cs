/*
 * Fills the reward slots of a bubble from a list and pops it open; RewardUI.ShowInfoPopup opens it
 * with what its reward holds.
 */
using Engine.Motion;
using Ostrel.Statics;

namespace Coilrun.Attendance.UI;

/// <summary>A small bubble with a reward, or with the two of a box.</summary>
public sealed class BoxInfoPanel : BoxInfoPanel_Base
{
    private const float PopTime = 0.1f; // seconds

    public void Show(IReadOnlyList<RewardUIModel> datas)
    {
        // Slots past the end of the list are hidden; rewards past the last slot are left out.
        for (int i = 0; i < LIST_CLS_Reward.Count; i++)
        {
            var entry = LIST_CLS_Reward[i];
            entry.GO_Self.SetActive(i < datas.Count);
            if (i >= datas.Count) continue;
            bool isSkin = datas[i].RewardType == EPublicRewardType.TargetSkin_ID;
            entry.IMG_Icon.Picture = isSkin ? datas[i].GetSkinThumbnail() : datas[i].GetComRewardIcon();
            entry.TMP_Value.Value = datas[i].GetValueText();
        }

        // Starts from zero scale, so that each call pops anew.
        RTF_Contents.LocalScale = default;
        RTF_Contents.ScaleTo(1, PopTime).Ease(EEase.OutBack);
    }
}
