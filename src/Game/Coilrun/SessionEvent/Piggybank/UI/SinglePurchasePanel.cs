/*
 * Shows the one piggy of a full bank and lets it be smashed. Show sets everything back to whole
 * and hands the order of appearance to SmashOffer; StartBreakPiggy then swaps the piggy's reward
 * for the broken look.
 */
using System.Numerics;
using Coilrun.CurrencyHUD;
using Engine.Motion;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>A full bank of one piggy.</summary>
public sealed class SinglePurchasePanel : SinglePurchasePanel_Base, IPurchasePanel
{
    public SmashOffer Offer { get; init; } = null!;

    public Piggy Piggy { get; init; } = null!;

    public BrokenPiggyUI BrokenPiggyUI { get; init; } = null!;

    public void Show(PiggybankModel model, Action doneCallback)
    {
        SceneObject.SetActive(true);
        // Must come before Offer.Open, which lets only those head parts pop up that Refresh has
        // left active.
        Offer.Refresh(model);
        BrokenPiggyUI.Hide();
        TMP_Reward.Value = CurrencyHUDManager.GetCurrencyUnit(model.CurrTargetCoin);
        Piggy.Show(PiggybankModel.ERewardGrade.Gold, isNext: true);
        SetWhole(true);
        PiggyMotion.Fold(TF_Reward_BG, TF_Reward, TF_RewardInfo);
        Offer.Open(
            new Sequence().Append(PiggyMotion.Pop(TF_Reward_BG)).Append(PiggyMotion.Pop(TF_Reward)),
            () =>
            {
                PiggyMotion.Pop(TF_RewardInfo);
                Piggy.Wait();
            },
            doneCallback);
    }

    public void StartBreakPiggy(Action doneCallback)
    {
        // Takes the purchase buttons away while the piggy breaks. They come back with the next
        // Refresh of the offer.
        Offer.SetUsable(false);
        Piggy.ShutEyes();
        BrokenPiggyUI.Show(PiggybankModel.ERewardGrade.Gold, () =>
        {
            SetWhole(false);
            doneCallback();
        });
    }

    public Vector3 GetSpreadPoint() => Piggy.Middle;

    /// <summary>
    /// No other piggy is left to move up, so the caller goes on at once.
    /// </summary>
    public void MoveToNextReward(Action doneCallback) => doneCallback();

    private void SetWhole(bool isWhole)
    {
        TF_Reward.SceneObject.SetActive(isWhole);
        TF_RewardInfo.SceneObject.SetActive(isWhole);
    }
}
