using Coilrun.CoinReward;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>
/// Coins that were paid for and aren't the player's yet. They stand in the save from the video or the purchase until the hammer has
/// fallen, because the game can end in between.
/// </summary>
public sealed partial class PiggybankModel
{
    private const string BOUGHT = "IAP";

    // Should the save have forgotten what was in it: nobody pays for nothing.
    private static long LeastBought => CoinRewardManager.Instance.GetValue(ECoinRewardType.StageBased);

    public long OwedCoin => _state.OwedCoin;

    /// <summary>What gives them.</summary>
    public SourceInfo OwedSource =>
        new(_state.OwedSource == BOUGHT ? ECurrencySource.Piggybank : ECurrencySource.RVReward, _state.OwedSource);

    /// <summary>
    /// Where it stood when the game ended. A piggy that was paid for then counts as broken. Call it before the player can earn
    /// more: only until then what he has tells whether he got its coins.
    /// </summary>
    public static PiggybankState Load()
    {
        var state = Saved.Load();
        if (state.OwedCoin == 0) return state;
        bool isPaid = state.EarnedBefore >= 0 && UserDataManager.Wallet.Total_Coin_Get > state.EarnedBefore;
        if (isPaid) state.OwedCoin = 0;
        StrikeOut(state);
        Saved.Save(state);
        return state;
    }

    /// <summary>The player has watched for the next piggy.</summary>
    /// <param name="source">The name of the video's placement.</param>
    public void Owe(string source)
    {
        OwePiggy(source);
        Save();
    }

    /// <summary>The player wants to buy what is in the bank.</summary>
    public void Order()
    {
        (_state.OrderedRound, _state.OrderedCoin) = (CurrRound, GetRewardCoin());
        Save();
    }

    /// <summary>The store was paid for it, perhaps long ago: then its round may be over, and the player gets only the coins.</summary>
    /// <param name="purchaseId">Each is booked once, however often the store tells of it.</param>
    /// <returns>Whether it breaks a piggy of this round.</returns>
    public bool OweOrdered(string purchaseId)
    {
        if (_state.LastPurchase == purchaseId) return false;
        _state.LastPurchase = purchaseId;
        bool isOfThisRound = _state.OrderedRound == CurrRound && _state.OwedOrder == 0 && !IsAllRewardClaimed()
            && ProgressState is EStateType.PurchaseTime or EStateType.BreakTime;
        if (isOfThisRound) OwePiggy(BOUGHT);
        else (_state.OwedCoin, _state.OwedSource) = (OwedCoin + Math.Max(_state.OrderedCoin, LeastBought), BOUGHT);
        Save();
        return isOfThisRound;
    }

    /// <summary>Call it before they are granted. Should the game end in the middle of that, the next start sees what came of it.</summary>
    public void BeginPayment()
    {
        _state.EarnedBefore = UserDataManager.Wallet.Total_Coin_Get;
        Save();
    }

    /// <summary>The player has them, and the piggy is broken.</summary>
    public void EndPayment()
    {
        _state.OwedCoin = 0;
        StrikeOut(_state);
        Save();
    }

    private static void StrikeOut(PiggybankState state)
    {
        if (state.OwedOrder > 0) state.RewardOrder = state.OwedOrder + 1;
        (state.OwedOrder, state.EarnedBefore) = (0, -1);
    }

    private void OwePiggy(string source)
    {
        (_state.OwedOrder, _state.OwedSource) = (CurrRewardOrder, source);
        _state.OwedCoin += GetRewardCoin();
        _state.BreakCount++;
        if (ProgressState == EStateType.BreakTime) _state.LastOfferCount++;
    }
}
