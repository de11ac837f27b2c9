/*
 * Fills the time-attack reward view with a successful outcome, an event pass, a skin, a piggy bank
 * and a poster, so that many of its parts have data at once.
 */
using Coilrun.Field;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.Skin;
using Ostrel.Statics;
using Samples.Coilrun.SessionEvent.Piggybank;

namespace Samples.Coilrun.Field;

internal sealed class RewardView_TimeAttackSample() : Sample<RewardView_TimeAttack>("Field/UI/RewardView_TimeAttack")
{
    public override double TimeToSettle => 5;

    protected override void Fill(RewardView_TimeAttack view)
    {
        // The context below takes the first skin from the manager, so this comes first.
        SkinManager.Instance.Init();
        // ShownCoin equals Coin, 123,456, while VipCoin has its own 20,576; the callbacks do
        // nothing.
        view.Init(new RewardViewContext
        {
            Outcome = new MatchOutcome
            {
                Reason = EGameOverReason.Success, Coin = 123_456, VipCoin = 20_576, Gem = 25, Baubles = 10, ShownCoin = 123_456,
            },
            EventPassMult = 2,
            EventPassPrice = "$4.99",
            ShowPassView = static _ => { },
            Stage = 128,
            Skin = SkinManager.Instance.GetAllSkinItems()[0],
            HasPoster = true,
            PBData = SampleBanks.Of(PiggybankModel.EStateType.PurchaseTime),
            RVArrowCurveType = ERVArrowCurveType.InHighMultiplierDecelerating,
            OnClickNothanks = static _ => { },
            OnClickRV = static (_, _, _) => { },
        });
    }
}
