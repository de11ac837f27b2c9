using Coilrun.GlobalReward;
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.SkinShop;

/// <summary>Skins that the player wins. Each is his before he sees it.</summary>
public sealed partial class SkinShopManager
{
    /// <summary>Grants a skin and reveals it, also one that he had already.</summary>
    /// <param name="skinID">The skin.</param>
    /// <param name="sourceInfo">What he has it from.</param>
    /// <param name="doneCallback">Called when he has seen it.</param>
    /// <param name="isForceEquip">He may put it on, however fine the one is that he wears.</param>
    public void ShowSkinRewardView_Immediate(int skinID, SourceInfo sourceInfo, Action? doneCallback, bool isForceEquip = false)
    {
        PurchaseSkin(skinID, equip: false);
        AnalyticsHelper.Currency.SendEvent_Get_Skin(sourceInfo, EGainSkinType.SnakeSkin, skinID);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Skin_Reward_Open);
        GlobalRewardManager.Instance.ShowRewardView(
            [GlobalRewardInst.CreateSkinReward(1, skinID)], sourceInfo, doneCallback, ignoreReward: true, hideValue: true);
    }

    /// <summary>The same with a skin of a grade, drawn from those that he doesn't own yet.</summary>
    public void ShowSkinGachaView(ESkinGachaGrade grade, SourceInfo sourceInfo, Action? doneCallback)
    {
        if (DrawSkin(grade) is { } skinID) ShowSkinRewardView_Immediate(skinID, sourceInfo, doneCallback);
        else doneCallback?.Invoke();
    }

    private int? DrawSkin(ESkinGachaGrade grade)
    {
        if (SkinGachaData.GetList(SkinGachaGroupData.GetRewardGroupID(grade)) is not { Count: > 0 } rows)
        {
            _printer.Error("GetSkinGachaID", $"Grade:{grade}의 가차데이터가 없습니다");
            return null;
        }

        var missing = rows.FindAll(row => !HasSkin(row.skin_id));
        var picker = new WeightedRandomPicker<SkinGachaData>();
        foreach (var row in missing.Count > 0 ? missing : rows) picker.Add(row, row.prob);
        return picker.RandomPick()?.skin_id;
    }
}
