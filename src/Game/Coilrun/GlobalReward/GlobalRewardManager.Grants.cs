using Coilrun.BoostItem;
using Coilrun.CurrencyHUD;
using Coilrun.FeedShop;
using Coilrun.SkinShop;
using Coilrun.SkinSlot;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.GlobalReward;

/// <summary>What each kind of reward does to the player's state.</summary>
public sealed partial class GlobalRewardManager
{
    /// <summary>Grants one reward without showing it first.</summary>
    /// <param name="doneCallback">Called once: now, or when the view that reveals a skin has gone.</param>
    public void GetReward(GlobalRewardInst inst, SourceInfo sourceInfo, Action? doneCallback = null)
    {
        switch (inst.RewardType)
        {
            case EGlobalRewardType.RandomSkin_Common:
                SkinShopManager.Instance.ShowSkinGachaView(ESkinGachaGrade.Common, sourceInfo, doneCallback);
                return;
            case EGlobalRewardType.RandomSkin_Rare:
                SkinShopManager.Instance.ShowSkinGachaView(ESkinGachaGrade.Rare, sourceInfo, doneCallback);
                return;
            case EGlobalRewardType.RandomSkin_Epic:
                SkinShopManager.Instance.ShowSkinGachaView(ESkinGachaGrade.Epic, sourceInfo, doneCallback);
                return;
            case EGlobalRewardType.Skin_Slot:
                // The track pays for the stage that was just left behind.
                int stage = UserDataManager.Stage.StageNumber - (sourceInfo.Source == ECurrencySource.Progress ? 1 : 0);
                SkinSlotManager.Show(stage, sourceInfo, doneCallback);
                return;
            case EGlobalRewardType.TargetSkin_Random:
                SkinShopManager.Instance.ShowSkinRewardView_Immediate(inst.Identifier, sourceInfo, doneCallback);
                return;
            case EGlobalRewardType.TargetFeed_Random:
                FeedShopManager.Instance.ShowFeedRewardView(inst.Identifier, sourceInfo, doneCallback);
                return;
        }

        GrantAtOnce(inst, sourceInfo);
        doneCallback?.Invoke();
    }

    /// <summary>The same for one that the player has earned: should the game end before he has it, the next start gives it.</summary>
    public void GetEarnedReward(GlobalRewardInst inst, SourceInfo sourceInfo, Action doneCallback) =>
        PrepareGrant([inst], sourceInfo, onGetEachReward: null)(inst, doneCallback);

    /// <summary>
    /// The player has earned one and gets it in a moment, from the one who calls this. Should the game end before, the next start
    /// gives it.
    /// </summary>
    /// <param name="inst">What he earned.</param>
    /// <param name="sourceInfo">What gives it.</param>
    /// <param name="grant">Gives it at once.</param>
    /// <returns>Call it when the moment has come.</returns>
    public Action Promise(GlobalRewardInst inst, SourceInfo sourceInfo, Action grant)
    {
        var owed = _owed.Add([inst], sourceInfo);
        return () =>
        {
            _owed.Begin(owed);
            grant();
            _owed.StrikeOut(owed);
        };
    }

    private static void GrantAtOnce(GlobalRewardInst inst, SourceInfo sourceInfo)
    {
        switch (inst.RewardType)
        {
            case EGlobalRewardType.Coin_Fixed:
                Payout.GiveCoins(inst.Value, sourceInfo, Payout.Centre);
                if (sourceInfo.Source != ECurrencySource.Shop) break;
                SensoryFeedbackManager.DoFeedback(
                    inst.Value >= 1 ? ESensoryFeedbackMoment.Shop_Buy_Gold : ESensoryFeedbackMoment.Shop_Buy_Other);
                break;
            case EGlobalRewardType.Coin_UpgradeBased or EGlobalRewardType.Coin_StageBased:
                Payout.GiveCoins(inst.Value, sourceInfo, Payout.Centre);
                break;
            case EGlobalRewardType.Gem:
                Payout.GiveGems(inst.Value, sourceInfo, Payout.Centre);
                break;
            case EGlobalRewardType.TargetSkin:
                SkinShopManager.Instance.PurchaseSkin(inst.Identifier, equip: false);
                AnalyticsHelper.Currency.SendEvent_Get_Skin(sourceInfo, EGainSkinType.SnakeSkin, inst.Identifier);
                break;
            case EGlobalRewardType.TargetFeed:
                FeedShopManager.Instance.PurchaseFeed(inst.Identifier, equip: false);
                AnalyticsHelper.Currency.SendEvent_Get_Skin(sourceInfo, EGainSkinType.FeedSkin, inst.Identifier);
                break;
            case EGlobalRewardType.BoostItem_Magnet:
                BoostItemManager.Instance.AddItemCount(EBoostType.Magnet, (int)inst.Value);
                break;
            case EGlobalRewardType.BoostItem_Speed:
                BoostItemManager.Instance.AddItemCount(EBoostType.Speed, (int)inst.Value);
                break;
            case EGlobalRewardType.BoostItem_Level:
                BoostItemManager.Instance.AddItemCount(EBoostType.Level, (int)inst.Value);
                break;
            case EGlobalRewardType.NoAds:
                AdsHelper.Banner.Hide();
                User.NoAds = true;
                User.Save();
                break;
            default:
                Host.Current.Log.Error($"고려되지 않은 보상 타입입니다. ({inst.RewardType})");
                break;
        }
    }
}
