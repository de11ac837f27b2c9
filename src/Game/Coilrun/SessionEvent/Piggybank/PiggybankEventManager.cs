using System.Collections;
using Coilrun.Lobby;
using Coilrun.UserData;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;
using static Coilrun.SessionEvent.Piggybank.PiggybankModel;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>
/// The piggy bank that fills while the player earns. Full, it waits some time for his hammer; after a last offer and a break comes
/// the next one.
/// </summary>
public sealed partial class PiggybankEventManager : SingletonBase<PiggybankEventManager>, ILobbyOffer
{
    private static readonly LogClassPrinter Printer = new("PiggybankEventManager", "#FFFF22");

    private readonly PiggybankEventViewController _viewController = new();
    private readonly PiggybankTimeController _timeController = new();
    private readonly PiggybankModel _model;
    private EPiggybankPurchaseType _type;

    public PiggybankEventManager()
    {
        int rounds = PiggybankRoundReward.CountRounds(RemoteConfig.PB_COUNT.RemoteConfigAsInt());
        _model = new PiggybankModel(Load(), PiggybankRoundReward.Find, rounds)
        {
            GetLeftPurchaseTime = _timeController.GetLeftPurchaseTime,
            OnClickPurchase = OnClickPurchase,
            AddCoinForCheat = AddCoinForCheat,
            CanStartEvent = CanStartEvent,
            GetIAPPrice = GetPrice,
        };
    }

    // The player is at home, and nothing else is open.
    private bool IsQuiet => LobbyManager.Instance.IsQuietBelow(popups: _viewController.IsViewOpen ? 1 : 0);

    // The table has times for both kinds.
    private PiggybankTimeData Times => PiggybankTimeData.GetData(_model.PurchaseType) ?? new PiggybankTimeData();

    // One that the first match has filled already waits for the show of its button.
    bool ILobbyFeature.IsUnlocked => IsOngoing() && _model.IsCompletedTutorial;

    public void Init()
    {
        if (IsEnable()) return;
        _type = (EPiggybankPurchaseType)RemoteConfig.PB_TYPE.RemoteConfigAsInt();
        if (!IsEnable())
        {
            Printer.Log("Init", "피기뱅크 이벤트가 꺼져있음");
            return;
        }

        LobbyManager.Instance.Add(ELobbyButtonType.Piggybank, this);
        App.Coroutine(Co_WatchTime());
    }

    /// <summary>There are piggy banks.</summary>
    public bool IsEnable() => _type is EPiggybankPurchaseType.RV or EPiggybankPurchaseType.IAP;

    /// <summary>There is one now: it collects, or it can be broken.</summary>
    public bool IsOngoing() => IsEnable() && _model.ProgressState is EStateType.Collecting or EStateType.PurchaseTime;

    public bool IsCollecting() => IsEnable() && _model.ProgressState == EStateType.Collecting;

    /// <summary>The shop has a place for it: this one is bought, or the next one will be.</summary>
    public bool IsEnableToIAP() =>
        IsEnable() && (_type == EPiggybankPurchaseType.IAP || _model.PurchaseType == EPiggybankPurchaseType.IAP);

    /// <summary>What its views show; none while there are no piggy banks.</summary>
    public PiggybankModel? GetModel() => IsEnable() ? _model : null;

    public void IncreaseTryCount()
    {
        if (IsCollecting()) _model.IncreaseTryCount();
    }

    public void IncreaseStageClearCount()
    {
        if (IsCollecting()) _model.IncreaseStageClearCount();
    }

    /// <summary>Puts the bank's share of a match's coins in, if it collects.</summary>
    /// <returns>The share; 0 when nothing went in.</returns>
    public long TryAddCoin(long coin)
    {
        if (!IsEnable()) return 0;
        if (_model.CanAddTutorialCoin()) _model.RefreshTargetCoin(_type, UserDataManager.Stage.StageNumber, User.LocalNow);
        else if (!IsCollecting()) return 0;
        long share = _model.SetAccumulateCoin(coin);
        TryOpen();
        ReportCharge(share);
        return share;
    }

    /// <summary>Moves on what the clock has ended since the player left, and begins a round if one is due.</summary>
    /// <returns>True when there is a new bank: the lobby presents its button.</returns>
    public bool TryStartEvent()
    {
        if (!IsEnable()) return false;
        if (!CanStartEvent())
        {
            Printer.Log("TryStartEvent", $"피기뱅크 이벤트 시작 조건 불충족, TotalAttempt : {UserDataManager.Stage.TotalAttempt}");
            return false;
        }

        TryOpen();
        Settle();
        bool isReady = _model.ProgressState == EStateType.ReadyToStart;
        if (!isReady && !(IsOngoing() && !_model.IsCompletedTutorial)) return false;
        if (isReady) _model.StartRound(_type, UserDataManager.Stage.StageNumber, User.LocalNow);
        else _model.MarkCompletedTutorial();
        ReportStart();
        return true;
    }

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone)
    {
        if (!IsEnable() || !CanStartEvent()) return null;
        Settle();
        if (IsOngoing()) return _viewController.ShowButton(_model, parent, () => ShowView());
        Printer.Log(
            "TryGetButton", _model.ProgressState == EStateType.Completed ? "완료 상태에서는 버튼 표시 X" : "휴식 시간 중에는 버튼 표시 X");
        return null;
    }

    /// <summary>Shows the bank by itself: once while it collects, once when it is full, and for the last offer.</summary>
    /// <param name="onDone">Called when it is closed, or at once when nothing is due.</param>
    public void AutoOffer(Action onDone)
    {
        if (IsCollecting() && !_model.IsAutoCollectingOffer)
        {
            ShowView(onDone);
            _model.MarkAutoCollectingOffer();
        }
        else if (IsEnable() && _model is { ProgressState: EStateType.PurchaseTime, IsAutoPurchaseOffer: false })
        {
            ShowView(onDone);
            _model.MarkAutoPurchaseOffer();
        }
        else if (IsEnable() && _model.IsLastOffer)
        {
            ShowLastOffer(onDone);
        }
        else
        {
            onDone();
        }
    }

    /// <summary>Opens the bank, as its button does.</summary>
    /// <param name="onClose">Called when it is closed, or at once when it can't open.</param>
    public void ShowView(Action? onClose = null) => _viewController.ShowView(_model, onClose);

    private static bool CanStartEvent() => UserDataManager.Stage.TotalAttempt >= RemoteConfig.PB_UNLOCK_ATTEMPT.RemoteConfigAsInt();

    private void ShowLastOffer(Action? onClose) => ShowView(() =>
    {
        EndLastOffer();
        onClose?.Invoke();
    });

    // A full one can be broken from now on.
    private void TryOpen()
    {
        if (_model.ProgressState is not (EStateType.ReadyToStart or EStateType.Collecting) || !_model.IsAccumulateCoinEnough()) return;
        // Its times first: without them it would be over at the next start.
        _timeController.OnChargeComplete(Times);
        _model.ChangeStateFlag(EStateType.PurchaseTime);
        _viewController.RefreshButton();
    }

    // Whoever is in a match, buys, swings the hammer or reads something else isn't disturbed: it counts when he is at home.
    private IEnumerator Co_WatchTime()
    {
        while (true)
        {
            yield return null;
            if (_isBuying || !IsQuiet) continue;
            bool wasFull = _model.ProgressState == EStateType.PurchaseTime;
            Settle();
            // Without room for it, it comes with the next visit.
            if (wasFull && _model.IsLastOffer && LobbyManager.Instance.MayOpenWindow) ShowLastOffer(null);
        }
    }

    /// <summary>Ends what is broken or over.</summary>
    private void Settle()
    {
        bool isFull = _model.ProgressState == EStateType.PurchaseTime;
        if (isFull && IsFromWrongClock(_timeController.GetLeftPurchaseTime(), Times.PurchaseTime)) _timeController.OnChargeComplete(Times);
        if ((isFull || _model.IsLastOffer) && _model.IsAllRewardClaimed())
        {
            BeginBreak();
            // It counts from the last blow.
            _timeController.OnPurchaseComplete(Times);
            EndLastOffer();
        }
        else if (isFull && _timeController.GetLeftPurchaseTime() == TimeSpan.Zero)
        {
            BeginBreak();
        }

        if (_model.IsLastOffer && _timeController.GetLeftLastOfferTime() == TimeSpan.Zero)
        {
            _viewController.HideView();
            EndLastOffer();
        }

        if (_model is not { ProgressState: EStateType.BreakTime, IsAutoLastOffer: true }) return;
        var left = _timeController.GetLeftBreakTime();
        if (left == TimeSpan.Zero || IsFromWrongClock(left, Times.BreakTime)) _model.FinishRound();
    }

    // What is longer than any by a day began while the clock was wrong.
    private static bool IsFromWrongClock(TimeSpan left, TimeSpan longest) => left > longest + TimeSpan.FromDays(1);

    private void BeginBreak()
    {
        _viewController.HideView();
        _viewController.HideButton();
        _model.ChangeStateFlag(EStateType.BreakTime);
    }

    private void EndLastOffer()
    {
        if (!_model.IsLastOffer) return;
        _model.MarkAutoLastOffer();
        ReportEnd();
    }

    private void AddCoinForCheat(int percent)
    {
        if (!BuildSetting.IS_DEV) return;
        _model.SetAccumulateCoin_ForCheat(percent);
        TryOpen();
        if (_model.ProgressState == EStateType.PurchaseTime)
        {
            _viewController.HideView();
            ShowView();
            _model.MarkAutoPurchaseOffer();
        }

        _viewController.RefreshButton();
    }
}
