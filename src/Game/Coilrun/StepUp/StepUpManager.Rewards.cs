/*
 * Pays out what the ladder promises and moves the saved progress with it. The large gift and the
 * steps both change _state first, then go through GetReward, which picks the payout by type and
 * sees that RefreshView is called, and then save. A step for a video comes in through
 * ShowSubStepUpRV, a free one straight through GetSubStepUp. Boxes take a longer way: one filling
 * is drawn, and all its rows are given. ShowRewardInfo reads the same tables, but only for a
 * preview.
 */
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.Overlay;
using Engine.UI;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.StepUp;

/// <summary>Gives the gifts. Each is the player's from the moment in which its step is, whatever he sees of it.</summary>
public sealed partial class StepUpManager
{
    /// <summary>Takes the large gift, once enough videos count for it.</summary>
    /// <param name="inst">The gift.</param>
    /// <param name="buttonPos">From where it flies.</param>
    public void GetMainStepUpReward(StepUpRewardInst inst, Vector3 buttonPos)
    {
        // Set before GetReward, because coins, gems and upgrades call RefreshView from inside that
        // call, and it must already see 0. Videos beyond the needed number aren't carried over: 7
        // of 5 also becomes 0.
        _state.MainProgression = 0;
        GetReward(inst, buttonPos, () => RefreshView(immediate: true));
        Save();
    }

    /// <summary>Takes the next step for a video.</summary>
    /// <param name="inst">Its gift.</param>
    /// <param name="buttonPos">From where it flies.</param>
    /// <param name="refused">Called when none was watched.</param>
    public void ShowSubStepUpRV(StepUpRewardInst inst, Vector3 buttonPos, Action refused) =>
        VideoOffer.Watch(ERewardedPlacement.StepUp, isEarned =>
        {
            // Without the video nothing is counted or saved. The callback lets the panel offer the
            // step again.
            if (!isEarned)
            {
                refused();
                return;
            }

            UserDataManager.Analytics.OnGetSubStepUp();
            AnalyticsHelper.SendCustomEvent_StepupCompleteStatus();
            GetSubStepUp(inst, buttonPos);
        });

    /// <summary>Takes the next step, which is paid for or free.</summary>
    public void GetSubStepUp(StepUpRewardInst inst, Vector3 buttonPos)
    {
        // From the next ladder on, GetSteps gives the first step its normal price. Save also takes
        // the red dot off the lobby button.
        _state.GuideDone = true;
        // Each step counts for the large gift too, free or not. OnSuccessRV doesn't listen while
        // the ladder is open, so a step's video is counted once, here.
        _state.MainProgression++;
        _state.SubProgression++;
        GetReward(inst, buttonPos, () => RefreshView(immediate: false));
        Save();
    }

    private void GetReward(StepUpRewardInst inst, Vector3 buttonPos, Action doneCallback)
    {
        Printer.Log("GetReward", $"GetReward RewardType :{inst.RewardType}");
        // Drawn once as a float, then cut to a whole number. Coins, gems and upgrades use it; a
        // skin is always one, and a box draws its own amounts.
        long value = (long)Host.Current.Chance.Range((float)inst.RewardValueMin, inst.RewardValueMax);
        // A free gift is booked under its own source, so that it doesn't pass for a video reward.
        var source = inst.RVCount <= 0
            ? new SourceInfo(ECurrencySource.StepUp, "Free", inst.ID)
            : new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.StepUp), inst.ID);
        switch (inst.RewardType)
        {
            case EStepUpRewardType.Coin_Fixed or EStepUpRewardType.Coin_UpgradeBased or EStepUpRewardType.Coin_StageBased:
                Payout.GiveCoins(value, source, buttonPos);
                doneCallback();
                break;
            case EStepUpRewardType.Gem:
                Payout.GiveGems(value, source, buttonPos);
                doneCallback();
                break;
            case EStepUpRewardType.RandomSkin_Common:
                GetSkin(EGlobalRewardType.RandomSkin_Common);
                break;
            case EStepUpRewardType.RandomSkin_Rare:
                GetSkin(EGlobalRewardType.RandomSkin_Rare);
                break;
            case EStepUpRewardType.RandomSkin_Epic:
                GetSkin(EGlobalRewardType.RandomSkin_Epic);
                break;
            case EStepUpRewardType.Upgrade_Level:
                Upgrade(EUpgradeType.Level, LocaleKey.STEPUP_LEVEL_UPGRADED);
                break;
            case EStepUpRewardType.Upgrade_Speed:
                Upgrade(EUpgradeType.Speed, LocaleKey.STEPUP_SPEED_UPGRADED);
                break;
            case EStepUpRewardType.Upgrade_Item:
                Upgrade(EUpgradeType.Item, LocaleKey.STEPUP_ITEM_UPGRADED);
                break;
            // Whatever has no case of its own is taken for a box. If it is none, FindFillings logs
            // it, and TryGacha still calls doneCallback.
            default:
                TryGacha(ToBox(inst.RewardType), source, doneCallback);
                break;
        }

        // Here doneCallback is handed on rather than called, so the ladder refreshes when
        // GlobalRewardManager reports back.
        void GetSkin(EGlobalRewardType type) => GlobalRewardManager.Instance.GetEarnedReward(
            GlobalRewardInst.CreateCommonReward(type, 1), source, doneCallback);

        void Upgrade(EUpgradeType type, string notice)
        {
            // One level for each pass, so a value of 3 upgrades three times. The notice names the
            // same number.
            for (long left = value; left > 0; left--) UpgradeManager.Instance.Upgrade(type);
            doneCallback();
            TemporaryViewHelper.ShowSimpleNotifyView(
                Host.Current.Content.Get<Picture>(GlobalRewardUtil.PATH_REWARD_ICON + inst.RewardType), notice.Locale(value), null);
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Toast_Message_Show);
        }
    }

    /// <summary>
    /// BigBox becomes 1, and the type right after it 2. This holds only while both enums list the
    /// boxes in the same order without gaps.
    /// </summary>
    private static EStepUpBoxType ToBox(EStepUpRewardType type) => (EStepUpBoxType)(type - EStepUpRewardType.BigBox + 1);

    /// <summary>
    /// Null means that there is nothing to draw from, and the reason is already logged. TryGacha
    /// treats it as an empty list, ShowRewardInfo shows nothing.
    /// </summary>
    private static List<StepUpBoxProbData>? FindFillings(EStepUpBoxType boxType)
    {
        if (boxType is < EStepUpBoxType.BigBox or > EStepUpBoxType.MegaBox)
        {
            Printer.Error("TryGacha", $"{boxType}을 글로벌 박스 타입으로 변환할 수 없습니다.");
            return null;
        }

        var rows = StepUpBoxProbData.GetGroupData(boxType);
        if (rows is null) Printer.Error("TryGacha", $"타입:{boxType} 박스 그룹 데이터가 없습니다.");
        return rows;
    }

    private static void TryGacha(EStepUpBoxType boxType, SourceInfo sourceInfo, Action doneCallback)
    {
        // Two stages: the weights pick one filling, then every row of its reward group goes into
        // the box view together.
        var picker = new WeightedRandomPicker<StepUpBoxProbData>();
        foreach (var row in FindFillings(boxType) ?? []) picker.Add(row, row.prob);
        if (picker.RandomPick() is { } filling && StepUpBoxRewardData.GetDataList(filling.reward_group) is { Count: > 0 } rows)
        {
            GlobalRewardManager.Instance.ShowBoxOpenView(
                ERewardBoxType.Mega,
                [.. rows.Select(static row => CreateReward(row.RewardType, row.Value_Min, row.Value_Max))],
                sourceInfo,
                doneCallback);
        }
        else
        {
            // No filling or an empty group ends here. The callback still has to run, or the ladder
            // would keep showing the state before the step.
            doneCallback();
        }
    }

    private static GlobalRewardInst CreateReward(EGlobalRewardType type, int least, int most)
    {
        var reward = GlobalRewardInst.CreateRangeReward(type, least, most);
        Printer.Log("CreateReward", $"RewardType : {type}, ValueMin : {least}, ValueMax : {most}, Value : {reward.Value}");
        return reward;
    }

    // Only a box doesn't show what is in it.
    private void ShowRewardInfo(StepUpRewardInst rewardInst, RectTransform rtf, RectTransform parentTF)
    {
        // Checked before ToBox, which would turn any other type into a number outside the boxes.
        if (rewardInst.RewardType is < EStepUpRewardType.BigBox or > EStepUpRewardType.MegaBox)
        {
            Printer.Log("ShowRewardInfo", $"{rewardInst.RewardType}을 박스 타입으로 변환할 수 없습니다.");
            return;
        }

        if (FindFillings(ToBox(rewardInst.RewardType)) is not { } fillings) return;
        // OfType drops groups without data, on which the merge would throw. A dropped group also
        // doesn't count as a filling that lacks a kind, so it doesn't pull a minimum down to 0.
        var preview = StepUpRules.CreateRewardPreviewData(
            [.. fillings.Select(static row => StepUpBoxRewardData.GetDataList(row.reward_group)).OfType<List<StepUpBoxRewardData>>()]);
        GlobalRewardManager.Instance.ShowInfoPopup(
            [.. preview.Select(static data => CreateReward(data.RewardType, data.Value_Min, data.Value_Max))], rtf, parentTF);
    }
}
