using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Piggy banks, from round to round.</summary>
    public static class Piggybank
    {
        /// <summary>A round begins to collect.</summary>
        public static void SendCustomEvent_PiggyBank_Start(BaseContext round) => Send("PiggyBank_Start", Describe(round));

        /// <summary>Coins came in.</summary>
        public static void SendCustomEvent_PiggyBank_Charge(BaseContext round, ChargeContext charge) => Send(
            "PiggyBank_Charge",
            [
                .. Describe(round),
                .. Describe(charge),
                ("PBChargeCoin", charge.ChargeCoin),
                ("PBChargeAmount", charge.ChargeAmount),
                ("PBChargeRate", charge.ChargeRate),
            ]);

        /// <summary>The player broke one.</summary>
        public static void SendCustomEvent_PiggyBank_Break(BaseContext round, ChargeContext charge, PurchaseContext purchase) => Send(
            "PiggyBank_Break",
            [
                .. Describe(round),
                .. Describe(charge),
                ("PBBreakRound", purchase.BreakRound),
                ("PBFinalOffer", purchase.IsLastOffer),
            ]);

        /// <summary>The time of the last offer is over.</summary>
        public static void SendCustomEvent_PiggyBank_End(BaseContext round, ChargeContext charge, PurchaseContext purchase) => Send(
            "PiggyBank_End",
            [
                .. Describe(round),
                .. Describe(charge),
                ("PBBreakCount", purchase.BreakCount),
                ("PBFinalOfferCount", purchase.LastOfferCount),
            ]);

        private static (string Key, EventValue Value)[] Describe(BaseContext round) =>
        [
            ("PBCurrentRound", round.CurrRound),
            ("PBGoalAmount", round.TargetCoin),
            ("PBPurchaseType", (int)round.PurchaseType),
            ("PBPiggyCount", round.RewardCount),
        ];

        private static (string Key, EventValue Value)[] Describe(ChargeContext charge) =>
            [("PBPlayDay", charge.PlayDay), ("PBTryCount", charge.TryCount), ("PBClearCount", charge.ClearCount)];

        /// <summary>The round.</summary>
        /// <param name="PurchaseType">How its banks are broken.</param>
        /// <param name="CurrRound">Its number.</param>
        /// <param name="TargetCoin">When it is full.</param>
        /// <param name="RewardCount">Banks of this round.</param>
        public sealed record BaseContext(EPiggybankPurchaseType PurchaseType, int CurrRound, long TargetCoin, int RewardCount);

        /// <summary>What went into it.</summary>
        /// <param name="PlayDay">Whole days since the first bank.</param>
        /// <param name="TryCount">Matches since then.</param>
        /// <param name="ClearCount">Stages cleared since then.</param>
        /// <param name="ChargeCoin">Coins that came in now.</param>
        /// <param name="ChargeAmount">Coins in it.</param>
        /// <param name="ChargeRate">How full it is, in percent.</param>
        public sealed record ChargeContext(
            int PlayDay, int TryCount, int ClearCount, long ChargeCoin = 0, long ChargeAmount = 0, int ChargeRate = 0);

        /// <summary>How it was broken.</summary>
        /// <param name="BreakRound">Which of the round's banks.</param>
        /// <param name="IsLastOffer">In the time of the last offer.</param>
        /// <param name="BreakCount">Banks broken so far.</param>
        /// <param name="LastOfferCount">Those among them that were a last offer.</param>
        public sealed record PurchaseContext(int BreakRound, bool IsLastOffer, int BreakCount, int LastOfferCount);
    }
}
