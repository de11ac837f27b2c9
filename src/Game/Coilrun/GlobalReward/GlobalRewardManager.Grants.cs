using Coilrun.BoostItem;
using Coilrun.CurrencyHUD;
using Coilrun.FeedShop;
using Coilrun.InterstitialAds;
using Coilrun.SkinShop;
using Coilrun.SkinSlot;
using Coilrun.Upgrade;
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
    /// <param name="draw">Keeps what is drawn for it, where the player may come back to it.</param>
    public void GetReward(GlobalRewardInst inst, SourceInfo sourceInfo, Action? doneCallback = null, SkinDraw? draw = null)
    {
        switch (inst.RewardType)
        {
            case EGlobalRewardType.RandomSkin_Common:
                SkinShopManager.Instance.ShowSkinGachaView(ESkinGachaGrade.Common, sourceInfo, doneCallback, draw);
                return;
            case EGlobalRewardType.RandomSkin_Rare:
                SkinShopManager.Instance.ShowSkinGachaView(ESkinGachaGrade.Rare, sourceInfo, doneCallback, draw);
                return;
            case EGlobalRewardType.RandomSkin_Epic:
                SkinShopManager.Instance.ShowSkinGachaView(ESkinGachaGrade.Epic, sourceInfo, doneCallback, draw);
                return;
            case EGlobalRewardType.Skin_Slot:
                // The track pays for the stage that was just left behind.
                int stage = UserDataManager.Stage.StageNumber - (sourceInfo.Source == ECurrencySource.Progress ? 1 : 0);
                SkinSlotManager.Show(stage, sourceInfo, doneCallback, draw);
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
        GrantOwed(_owed.Add([inst], sourceInfo), doneCallback);

    /// <summary>
    /// The player has earned one and gets it in a moment, by <see cref="GrantOwed"/> or from the one who calls this. Should the game
    /// end before, the next start gives it.
    /// </summary>
    public OwedReward Promise(GlobalRewardInst inst, SourceInfo sourceInfo) => _owed.Add([inst], sourceInfo);

    /// <summary>The player has earned one and gets it when he next comes home.</summary>
    public void PromiseForLater(GlobalRewardInst inst, SourceInfo sourceInfo) => _owed.Add([inst], sourceInfo, isForLater: true);

    /// <summary>Whoever promised a reward has given it. Call it in the same frame: then both are saved, or neither.</summary>
    public void OnGranted(OwedReward owed) => _owed.StrikeOut(owed);

    /// <summary>Grants the next of the rewards that were promised together.</summary>
    /// <param name="owed">All of them.</param>
    /// <param name="granted">Called when he has it and has seen it.</param>
    public void GrantOwed(OwedReward owed, Action granted) => GetReward(
        owed.Rewards[0],
        owed.Source,
        () =>
        {
            _owed.StrikeOut(owed);
            granted();
        },
        new SkinDraw(owed.Drawn, _owed.Save));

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
            case EGlobalRewardType.Upgrade_Level:
                Upgrade(EUpgradeType.Level);
                break;
            case EGlobalRewardType.Upgrade_Speed:
                Upgrade(EUpgradeType.Speed);
                break;
            case EGlobalRewardType.Upgrade_Item:
                Upgrade(EUpgradeType.Item);
                break;
            case EGlobalRewardType.NoAds_Days:
                TemporaryNoAdsManager.Instance.Apply(Host.Current.Clock.LocalNow.AddDays(inst.Value));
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

        void Upgrade(EUpgradeType type)
        {
            for (long left = inst.Value; left > 0; left--) UpgradeManager.Instance.Upgrade(type);
        }
    }
}
