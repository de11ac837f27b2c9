using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>What moves it on. Each step is saved at once.</summary>
public sealed partial class PiggybankModel
{
    private static readonly SaveFile<PiggybankState> Saved = new("model_pb");

    public void ChangeStateFlag(EStateType changeState)
    {
        if (ProgressState == changeState) return;
        _state.State = changeState;
        Save();
        Printer.Log("ChangeStateFlag", $"진행 상태 플래그 값 변경 : {changeState}");
    }

    /// <summary>Sets the goal of a round that has none, and with it how its piggies will be broken.</summary>
    /// <param name="purchaseType">That.</param>
    /// <param name="stage">The player's.</param>
    /// <param name="now">By the game's clock.</param>
    public void RefreshTargetCoin(EPiggybankPurchaseType purchaseType, int stage, DateTime now)
    {
        if (CurrTargetCoin != 0) return;
        (_state.PurchaseType, _state.TargetStage, _state.StartDateTime) = (purchaseType, stage, now);
        _reward = _findReward(purchaseType, CurrRound);
        SetTargetCoin();
        Save();
        Printer.Log("RefreshTargetCoin", $"{CurrRound} 차수 목표 코인 설정 완료, 목표 코인 : {CurrTargetCoin}");
    }

    /// <summary>The round begins to collect. What came in ahead of the first one stays in it.</summary>
    /// <param name="purchaseType">How its piggies will be broken.</param>
    /// <param name="stage">The player's.</param>
    /// <param name="now">By the game's clock.</param>
    public void StartRound(EPiggybankPurchaseType purchaseType, int stage, DateTime now)
    {
        _state.RewardOrder = 1;
        _state.IsAutoCollectingOffer = _state.IsAutoPurchaseOffer = _state.IsAutoLastOffer = false;
        _state.TryCount = _state.StageClearCount = _state.BreakCount = _state.LastOfferCount = 0;
        _state.StartDateTime = now;
        _state.IsCompletedTutorial = true;
        _state.State = EStateType.Collecting;
        RefreshTargetCoin(purchaseType, stage, now);
        Save();
    }

    /// <summary>The break is over. The next round, if there is one, begins when the player comes home.</summary>
    public void FinishRound()
    {
        _state.Round++;
        _state.TargetStage = 0;
        _state.AccrueCoin = CurrTargetCoin = 0;
        _state.IsCompletedTutorial = true;
        _state.State = IsAllRoundCompleted() ? EStateType.Completed : EStateType.ReadyToStart;
        Save();
    }

    /// <summary>Puts a share of a match's coins in. What is more than it holds is dropped.</summary>
    /// <returns>The share.</returns>
    public long SetAccumulateCoin(long coin)
    {
        long share = GetAccumulateCoin(coin);
        Add(share);
        Printer.Log("SetAccumulateCoin", $"추가된 코인 : {share} / 적립 코인 : {CurrAccumulateCoin}");
        return share;
    }

    /// <param name="percent">Percent of the goal.</param>
    public void SetAccumulateCoin_ForCheat(int percent) => Add(Share(percent, CurrTargetCoin));

    /// <summary>The first round was filled before it began, and now the player sees it.</summary>
    public void MarkCompletedTutorial()
    {
        _state.IsCompletedTutorial = true;
        Save();
    }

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

    private void Add(long coin)
    {
        _state.AccrueCoin = Math.Min(CurrAccumulateCoin + coin, CurrTargetCoin);
        Save();
    }

    private void Save() => Saved.Save(_state);
}
