using Coilrun.CoinReward;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>The piggy bank as it stands: its round, what is in it, and what its views show and call.</summary>
public sealed partial class PiggybankModel
{
    private static readonly LogClassPrinter _printer = new("PiggybankEventModel", "#FFFF22");
    private static readonly SaveFile<PiggybankState> Saved = new("model_pb");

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

    public long CurrAccumulateCoin => _state.AccrueCoin;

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

    /// <summary>Where it stood when the game ended.</summary>
    public static PiggybankState Load() => Saved.Load();

    /// <summary>How many piggies the round has.</summary>
    public int GetCurrRoundRewardCount() => _reward.MaxRewardOrder;

    /// <summary>What each of them holds.</summary>
    public List<long> GetCurrRoundRewards() => [.. _reward.DividePercents.Select(percent => Share(percent, CurrTargetCoin))];

    /// <summary>What the next one holds.</summary>
    public long GetRewardCoin() => Share(_reward.GetDividePercent(CurrRewardOrder), CurrTargetCoin);

    /// <summary>Of the next piggy.</summary>
    public ERewardGrade GetRewardGrade() => (GetCurrRoundRewardCount(), CurrRewardOrder) switch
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

    public void ChangeStateFlag(EStateType changeState)
    {
        if (ProgressState == changeState) return;
        _state.State = changeState;
        Save();
        _printer.Log("ChangeStateFlag", $"진행 상태 플래그 값 변경 : {changeState}");
    }

    /// <summary>Sets the goal of a round that has none, and with it how its piggies will be broken.</summary>
    /// <param name="purchaseType">That.</param>
    /// <param name="stage">The player's.</param>
    public void RefreshTargetCoin(EPiggybankPurchaseType purchaseType, int stage)
    {
        if (CurrTargetCoin != 0) return;
        (_state.PurchaseType, _state.TargetStage) = (purchaseType, stage);
        _reward = _findReward(purchaseType, CurrRound);
        SetTargetCoin();
        Save();
        _printer.Log("RefreshTargetCoin", $"{CurrRound} 차수 목표 코인 설정 완료, 목표 코인 : {CurrTargetCoin}");
    }

    /// <summary>The round begins to collect. What came in ahead of the first one stays in it.</summary>
    /// <param name="purchaseType">How its piggies will be broken.</param>
    /// <param name="stage">The player's.</param>
    /// <param name="now">By the game's clock.</param>
    public void StartRound(EPiggybankPurchaseType purchaseType, int stage, DateTime now)
    {
        if (IsCompletedTutorial)
        {
            _state.TargetStage = 0;
            _state.AccrueCoin = CurrTargetCoin = 0;
        }

        _state.RewardOrder = 1;
        _state.IsAutoCollectingOffer = _state.IsAutoPurchaseOffer = _state.IsAutoLastOffer = false;
        _state.TryCount = _state.StageClearCount = _state.BreakCount = _state.LastOfferCount = 0;
        _state.StartDateTime = now;
        _state.IsCompletedTutorial = true;
        _state.State = EStateType.Collecting;
        RefreshTargetCoin(purchaseType, stage);
        Save();
    }

    /// <summary>Puts a share of a match's coins in. What is more than it holds is dropped.</summary>
    /// <returns>The share.</returns>
    public long SetAccumulateCoin(long coin)
    {
        long share = GetAccumulateCoin(coin);
        Add(share);
        _printer.Log("SetAccumulateCoin", $"추가된 코인 : {share} / 적립 코인 : {CurrAccumulateCoin}");
        return share;
    }

    /// <param name="percent">Of the goal.</param>
    public void SetAccumulateCoin_ForCheat(int percent) => Add(Share(percent, CurrTargetCoin));

    public void MarkAutoCollectingOffer()
    {
        _state.IsAutoCollectingOffer = true;
        Save();
    }

    public void MarkAutoPurchaseOffer()
    {
        _state.IsAutoPurchaseOffer = true;
        Save();
    }

    public void MarkAutoLastOffer()
    {
        _state.IsAutoLastOffer = true;
        Save();
    }

    public void IncreaseTryCount()
    {
        _state.TryCount++;
        Save();
    }

    public void IncreaseStageClearCount()
    {
        _state.StageClearCount++;
        Save();
    }

    // In single precision: some shares lie a coin below the exact one, in saved games as in what players were shown.
    private static long Share(int percent, long coin) => (long)MathF.Floor(percent * 0.01f * coin);

    private void SetTargetCoin() => CurrTargetCoin = _state.TargetStage == 0
        ? 0
        : CoinRewardManager.Instance.GetValue(ECoinRewardType.StageBased, _state.TargetStage) * _reward.Multiple;

    private void Add(long coin)
    {
        _state.AccrueCoin = Math.Min(CurrAccumulateCoin + coin, CurrTargetCoin);
        Save();
    }

    private void Save() => Saved.Save(_state);
}
