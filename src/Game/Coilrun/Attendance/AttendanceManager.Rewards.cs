/*
 * Turns one reward of the board into coins, gems, a skin, a roulette or the contents of a box.
 * ReceiveReward chooses by type, and a box comes back to it once for each reward inside. The
 * callback lets the claim sequence of the board go on, so each branch has to call it or hand it to
 * whatever shows the reward. Achievements are told at the end, whatever the branch.
 */
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Attendance;

/// <summary>What each kind of reward does to the player's state.</summary>
public sealed partial class AttendanceManager
{
    /// <summary>Pays a reward of the board.</summary>
    /// <param name="doneCallback">Called once: now, or when the view that reveals a skin has gone.</param>
    public void ReceiveReward(AttendanceReward reward, Action? doneCallback)
    {
        Printer.Log("ReceiveReward", $"보상타임 : {reward.Type}, 보상 값 : {reward.Value}");
        switch (reward.Type)
        {
            case EPublicRewardType.Coin_Fixed:
                // The starting point is set before the wallet changes, so that the coins fly from
                // this reward.
                CoinHUD.SetSpreadPoint(reward.CurrencyPos);
                PayTwice(reward, static (value, source) => UserDataManager.Wallet.UpdateCoin(value, source));
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Coin_Absorb_Icon);
                doneCallback?.Invoke();
                break;
            case EPublicRewardType.Gem:
                GemHUD.SetSpreadPoint(reward.CurrencyPos);
                PayTwice(reward, static (value, source) => UserDataManager.Wallet.UpdateGem(value, source));
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Gem_Absorb_Icon);
                doneCallback?.Invoke();
                break;
            case EPublicRewardType.RandomSkin_All:
                ReceiveSkin(ATDSkinRewardData.GetAllRandomSkinID(SkinShopManager.Instance.HasSkin));
                break;
            case EPublicRewardType.RandomSkin_Common:
                ReceiveSkin(DrawSkin(ESkinGrade.Common));
                break;
            case EPublicRewardType.RandomSkin_Rare:
                ReceiveSkin(DrawSkin(ESkinGrade.Rare));
                break;
            case EPublicRewardType.RandomSkin_Epic:
                ReceiveSkin(DrawSkin(ESkinGrade.Epic));
                break;
            case EPublicRewardType.TargetSkin_ID:
                ReceiveSkin((int)reward.Value);
                break;
            case EPublicRewardType.RandomSkin_All_Select_One:
                // The player takes his time to choose. Should he leave the game meanwhile, the next start asks him again.
                var roulette = GlobalRewardInst.CreateCommonReward(EGlobalRewardType.Skin_Slot, 1);
                // The callback may be null, so it is wrapped in an action that can be called in
                // any case.
                GlobalRewardManager.Instance.GetEarnedReward(roulette, reward.Source, () => doneCallback?.Invoke());
                break;
            case EPublicRewardType.Box:
                ReceiveBox(reward, doneCallback);
                break;
            default:
                Printer.Error("ReceiveReward", $"{reward.Source} {reward.Type} 타입의 보상은 지급할 수 없습니다.");
                // Nothing is paid, but the board waits for this call and would stand still without
                // it.
                doneCallback?.Invoke();
                break;
        }

        // A box of three rewards comes here four times: once for each of them, and once for
        // itself.
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.ReceiveAttendanceReward);

        void ReceiveSkin(int skinID) => SkinShopManager.Instance.ShowSkinRewardView_Immediate(skinID, reward.Source, doneCallback);
    }

    private static int DrawSkin(ESkinGrade grade) => ATDSkinRewardData.GetRandomGradeSkinID(grade, SkinShopManager.Instance.HasSkin);

    // Once for the day, and once for the video.
    private static void PayTwice(AttendanceReward reward, Action<long, SourceInfo> pay)
    {
        // A doubled 100 is paid as 100 from the row and 100 from the video, so each part keeps its
        // own source.
        pay(reward.Value, reward.Source);
        if (reward.IsDouble) pay(reward.Value, new SourceInfo(ECurrencySource.RVReward, reward.Placement.ToString()));
    }

    private void ReceiveBox(AttendanceReward box, Action? doneCallback)
    {
        // A box that the table lacks is told there.
        if (PublicBoxRewardData.GetRewards((int)box.Value) is not { Length: > 0 } rewards)
        {
            doneCallback?.Invoke();
            return;
        }

        for (int i = 0; i < rewards.Length; i++)
        {
            // The copy keeps source, position and placement, but a video doesn't double what is in
            // a box.
            var inner = box with { Type = rewards[i].RewardType, Value = rewards[i].RewardValue, IsDouble = false };
            // Only the last reward carries the callback, so it is called once: of three, the first
            // two get null.
            ReceiveReward(inner, i == rewards.Length - 1 ? doneCallback : null);
        }
    }
}
