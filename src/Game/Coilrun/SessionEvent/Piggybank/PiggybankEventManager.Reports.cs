/*
 * Builds the reports of a round's start, charges, breaks and end from what the model holds when
 * they are sent, so callers change the model first and report after.
 */
using Ostrel.Core;
using Reports = Ostrel.LaunchOps.Analytics.AnalyticsHelper.Piggybank;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>What the diary tells of the banks.</summary>
public sealed partial class PiggybankEventManager
{
    private Reports.BaseContext Round =>
        new(_model.PurchaseType, _model.CurrRound, _model.CurrTargetCoin, _model.GetCurrRoundRewardCount());

    private Reports.ChargeContext Charge =>
        new((User.LocalNow - _model.StartDateTime).Days, _model.TryCount, _model.StageClearCount);

    private void ReportStart() => Reports.SendCustomEvent_PiggyBank_Start(Round);

    /// <summary>
    /// The share is reported uncut: 30 put into 90 of 100 gives a ChargeCoin of 30, but a
    /// ChargeAmount of 100.
    /// </summary>
    private void ReportCharge(long share) => Reports.SendCustomEvent_PiggyBank_Charge(Round, Charge with
    {
        ChargeCoin = share, ChargeAmount = _model.CurrAccumulateCoin, ChargeRate = _model.GetCurrAccumulatePercent(),
    });

    /// <summary>
    /// The caller passes the order, as the model may have moved on to the next piggy by now.
    /// </summary>
    private void ReportBreak(int order)
    {
        bool isLastOffer = _model.ProgressState == PiggybankModel.EStateType.BreakTime;
        Reports.SendCustomEvent_PiggyBank_Break(
            Round, Charge, new Reports.PurchaseContext(order, isLastOffer, _model.BreakCount, _model.LastOfferCount));
    }

    private void ReportEnd() => Reports.SendCustomEvent_PiggyBank_End(
        Round, Charge, new Reports.PurchaseContext(_model.CurrRewardOrder, true, _model.BreakCount, _model.LastOfferCount));
}
