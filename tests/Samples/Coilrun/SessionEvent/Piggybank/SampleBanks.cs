using Coilrun.SessionEvent.Piggybank;
using Ostrel.Statics;

namespace Samples.Coilrun.SessionEvent.Piggybank;

/// <summary>Piggy banks with large amounts, in whatever state a view shows.</summary>
public static class SampleBanks
{
    private static readonly int[][] Parts = [[100], [40, 60], [20, 30, 50]];

    /// <param name="state">Where its round is.</param>
    /// <param name="piggies">How many it has.</param>
    /// <param name="purchaseType">What they are smashed for.</param>
    /// <param name="coins">In it.</param>
    public static PiggybankModel Of(
        PiggybankModel.EStateType state,
        int piggies = 3,
        EPiggybankPurchaseType purchaseType = EPiggybankPurchaseType.RV,
        long coins = 123_456)
    {
        var saved = new PiggybankState
        {
            State = state, PurchaseType = purchaseType, TargetStage = 600, AccrueCoin = coins, IsCompletedTutorial = true,
        };
        return new PiggybankModel(saved, (_, _) => new PiggybankRoundReward(50, 1, Parts[piggies - 1]), 14)
        {
            GetLeftPurchaseTime = static () => new TimeSpan(23, 59, 58),
            GetIAPPrice = static () => "US$ 2.99",
        };
    }
}
