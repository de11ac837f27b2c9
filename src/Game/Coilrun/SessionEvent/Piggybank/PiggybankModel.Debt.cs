using Coilrun.CoinReward;
using Coilrun.GlobalReward;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>
/// Piggies that were paid for. Their coins are the player's from the video or the purchase on, but he gets them when the hammer has
/// fallen. Should the game end before, the next start shows them.
/// </summary>
public sealed partial class PiggybankModel
{
    private const string BOUGHT = "IAP";

    private OwedReward? _owed;

    // Should the save have forgotten what was in it: nobody pays for nothing.
    private static long LeastBought => CoinRewardManager.Instance.GetValue(ECoinRewardType.StageBased);

    /// <summary>What the piggy under the hammer brings; 0 without one.</summary>
    public long OwedCoin => _owed?.Rewards[0].Value ?? 0;

    /// <summary>What the reports name as the source of those coins.</summary>
    public SourceInfo OwedSource => _owed?.Source ?? default;

    /// <summary>Where it stood when the game ended. A piggy that was paid for then counts as broken.</summary>
    public static PiggybankState Load()
    {
        var state = Saved.Load();
        // Other versions of the game save less: a round without a kind takes the configured one, and one without a stage the player's.
        if (state.PurchaseType == EPiggybankPurchaseType.None)
            state.PurchaseType = (EPiggybankPurchaseType)RemoteConfig.PB_TYPE.RemoteConfigAsInt();
        if (state.TargetStage == 0 && (state.AccrueCoin > 0 || state.State is EStateType.Collecting or EStateType.PurchaseTime or EStateType.BreakTime))
            state.TargetStage = UserDataManager.Stage.StageNumber;
        if (state.OwedOrder == 0 && state.OwedCoin == 0) return state;
        HandOver(state);
        StrikeOut(state);
        Saved.Save(state);
        return state;
    }

    /// <summary>The player has watched for the next piggy.</summary>
    /// <param name="source">The name of the video's placement.</param>
    public void Owe(string source)
    {
        _owed = GlobalRewardManager.Instance.Promise(Coins(GetRewardCoin()), SourceOf(source));
        BeginBreaking();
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
    /// <param name="isUnderHammer">He has just bought it, and sees it break. Otherwise it is broken, and he is shown the coins.</param>
    /// <returns>Whether it breaks a piggy of this round.</returns>
    public bool OweOrdered(string purchaseId, bool isUnderHammer)
    {
        if (_state.LastPurchase == purchaseId) return false;
        _state.LastPurchase = purchaseId;
        bool isOfThisRound = _state.OrderedRound == CurrRound && _state.OwedOrder == 0 && !IsAllRewardClaimed()
            && ProgressState is EStateType.PurchaseTime or EStateType.BreakTime;
        var coins = Coins(isOfThisRound ? GetRewardCoin() : Math.Max(_state.OrderedCoin, LeastBought));
        if (isUnderHammer) _owed = GlobalRewardManager.Instance.Promise(coins, SourceOf(BOUGHT));
        else GlobalRewardManager.Instance.PromiseForLater(coins, SourceOf(BOUGHT));
        if (isOfThisRound) BeginBreaking();
        if (!isUnderHammer) StrikeOut(_state);
        Save();
        return isOfThisRound;
    }

    /// <summary>The player has got them in this frame, and the piggy is broken.</summary>
    public void EndPayment()
    {
        if (_owed is not null) GlobalRewardManager.Instance.OnGranted(_owed);
        _owed = null;
        StrikeOut(_state);
        Save();
    }

    private static GlobalRewardInst Coins(long amount) => GlobalRewardInst.CreateRawReward(EGlobalRewardType.Coin_Fixed, amount, 0);

    private static SourceInfo SourceOf(string paidBy) =>
        new(paidBy == BOUGHT ? ECurrencySource.Piggybank : ECurrencySource.RVReward, paidBy);

    // An older version kept these coins here, and noted what the player had earned before it paid them.
    private static void HandOver(PiggybankState state)
    {
        bool isPaid = state.EarnedBefore >= 0 && UserDataManager.Wallet.Total_Coin_Get > state.EarnedBefore;
        if (state.OwedCoin > 0 && !isPaid) GlobalRewardManager.Instance.PromiseForLater(Coins(state.OwedCoin), SourceOf(state.OwedSource));
        (state.OwedCoin, state.EarnedBefore) = (0, -1);
    }

    private static void StrikeOut(PiggybankState state)
    {
        if (state.OwedOrder > 0) state.RewardOrder = state.OwedOrder + 1;
        state.OwedOrder = 0;
    }

    private void BeginBreaking()
    {
        _state.OwedOrder = CurrRewardOrder;
        _state.BreakCount++;
        if (ProgressState == EStateType.BreakTime) _state.LastOfferCount++;
    }
}
