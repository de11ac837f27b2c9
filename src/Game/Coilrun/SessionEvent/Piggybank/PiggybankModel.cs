using Coilrun.CoinReward;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>The piggy bank as it stands: its round, what is in it, and what its views show and call.</summary>
public sealed partial class PiggybankModel
{
    private static readonly LogClassPrinter Printer = new("PiggybankEventModel", "#FFFF22");
    private readonly PiggybankState _state;
    private readonly Func<EPiggybankPurchaseType, int, PiggybankRoundReward> _findReward;
    private readonly int _totalRoundCount;
    private PiggybankRoundReward _reward;

    /// <param name="state">Where it stands.</param>
    /// <param name="findReward">The numbers of a round.</param>
    /// <param name="totalRoundCount">After so many it is over.</param>
    public PiggybankModel(
        PiggybankState state, Func<EPiggybankPurchaseType, int, PiggybankRoundReward> findReward, int totalRoundCount)
    {
        (_state, _findReward, _totalRoundCount) = (state, findReward, totalRoundCount);
        _reward = findReward(state.PurchaseType, state.Round);
        SetTargetCoin();
    }

    public EPiggybankPurchaseType PurchaseType => _state.PurchaseType;

    public EStateType ProgressState => _state.State;

    public int CurrRound => _state.Round;

    /// <summary>The next piggy, from 1.</summary>
    public int CurrRewardOrder => _state.RewardOrder;

    public long CurrAccumulateCoin => Math.Min(_state.AccrueCoin, CurrTargetCoin);

    /// <summary>The round's goal; 0 while it isn't set.</summary>
    public long CurrTargetCoin { get; private set; }

    public bool IsAutoCollectingOffer => _state.IsAutoCollectingOffer;

    public bool IsAutoPurchaseOffer => _state.IsAutoPurchaseOffer;

    /// <summary>The last offer is over.</summary>
    public bool IsAutoLastOffer => _state.IsAutoLastOffer;

    /// <summary>The first round has begun.</summary>
    public bool IsCompletedTutorial => _state.IsCompletedTutorial;

    public DateTime StartDateTime => _state.StartDateTime;

    public int TryCount => _state.TryCount;

    public int StageClearCount => _state.StageClearCount;

    public int BreakCount => _state.BreakCount;

    public int LastOfferCount => _state.LastOfferCount;

    public Func<TimeSpan> GetLeftPurchaseTime { get; init; } = static () => TimeSpan.Zero;

    /// <summary>The player wants the next piggy.</summary>
    public Action OnClickPurchase { get; init; } = static () => { };

    /// <summary>Fills it by so many percent, for developers.</summary>
    public Action<int> AddCoinForCheat { get; init; } = static _ => { };

    /// <summary>The player has come far enough.</summary>
    public Func<bool> CanStartEvent { get; init; } = static () => true;

    /// <summary>The price of a bank that is bought, as the store writes it; empty while that isn't known.</summary>
    public Func<string> GetIAPPrice { get; init; } = static () => "";

    /// <summary>The player can still have what he missed, until he closes the offer.</summary>
    public bool IsLastOffer => ProgressState == EStateType.BreakTime && !IsAutoLastOffer;

    /// <summary>How many piggies the round has.</summary>
    public int GetCurrRoundRewardCount() => _reward.MaxRewardOrder;

    /// <summary>What each piggy of the round holds.</summary>
    public List<long> GetCurrRoundRewards() => [.. _reward.DividePercents.Select(percent => Share(percent, CurrTargetCoin))];

    /// <summary>What the next piggy holds.</summary>
    public long GetRewardCoin() => Share(_reward.GetDividePercent(CurrRewardOrder), CurrTargetCoin);

    /// <summary>The grade of the next piggy.</summary>
    public ERewardGrade GetRewardGrade() => GetRewardGrade(CurrRewardOrder);

    /// <param name="order">The place of the piggy, from 1.</param>
    public ERewardGrade GetRewardGrade(int order) => (GetCurrRoundRewardCount(), order) switch
    {
        (3, 1) => ERewardGrade.Bronze,
        (3, 2) or (2, 1) => ERewardGrade.Silver,
        _ => ERewardGrade.Gold,
    };

    /// <summary>The text on the button that breaks it.</summary>
    public string GetRewardGradeText() => GetRewardGrade() switch
    {
        ERewardGrade.Bronze => LocaleKey.PIGGY_BANK_BUY_BTN_BRONZE,
        ERewardGrade.Silver => LocaleKey.PIGGY_BANK_BUY_BTN_SILVER,
        _ => LocaleKey.PIGGY_BANK_BUY_BTN_GOLD,
    };

    public ERewardedPlacement GetRVPlacement() => GetRewardGrade() switch
    {
        ERewardGrade.Bronze => ERewardedPlacement.PiggyBank_Bronze,
        ERewardGrade.Silver => ERewardedPlacement.PiggyBank_Silver,
        _ => ERewardedPlacement.PiggyBank_Gold,
    };

    /// <summary>How full it is, rounded down.</summary>
    public int GetCurrAccumulatePercent() => CurrTargetCoin <= 0 ? 0 : (int)(CurrAccumulateCoin * 100 / CurrTargetCoin);

    /// <summary>What goes in when a match pays so many coins.</summary>
    public long GetAccumulateCoin(long coin) => Share(_reward.AccruePercent, coin);

    public bool IsAccumulateCoinEnough() => CurrTargetCoin > 0 && CurrAccumulateCoin >= CurrTargetCoin;

    public bool IsAllRewardClaimed() => CurrRewardOrder > _reward.MaxRewardOrder;

    public bool IsAllRoundCompleted() => CurrRound > _totalRoundCount;

    /// <summary>Whether the end of a match shows it.</summary>
    public bool CanActivePiggybankUI() =>
        CanAddTutorialCoin() || (CanStartEvent() && ProgressState is EStateType.Collecting or EStateType.PurchaseTime);

    /// <summary>The first match after which there is a bank already pays into it.</summary>
    public bool CanAddTutorialCoin() => CanStartEvent() && ProgressState == EStateType.ReadyToStart && !IsCompletedTutorial;

    // In single precision: some shares lie a coin below the exact one, in saved games as in what players were shown.
    private static long Share(int percent, long coin) => (long)MathF.Floor(percent * 0.01f * coin);

    private void SetTargetCoin() => CurrTargetCoin = _state.TargetStage == 0
        ? 0
        : CoinRewardManager.Instance.GetValue(ECoinRewardType.StageBased, _state.TargetStage) * _reward.Multiple;
}
