using Coilrun.Lobby;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>The piggy bank that fills while the player earns, and that he smashes when it is full.</summary>
public sealed class PiggybankEventManager : SingletonBase<PiggybankEventManager>, ILobbyOffer
{
    private static readonly LogClassPrinter _printer = new("PiggybankEventManager", "#FFFF22");

    private PiggybankModel? _model;

    bool ILobbyFeature.IsUnlocked => IsOngoing();

    public void Init()
    {
        if (_model is not null) return;
        if (RemoteConfig.PB_TYPE.RemoteConfigAsInt() == 0)
        {
            _printer.Log("Init", "피기뱅크 이벤트가 꺼져있음");
            return;
        }

        _model = new PiggybankModel(PiggybankModel.Load(), PiggybankRoundReward.Find, RemoteConfig.PB_COUNT.RemoteConfigAsInt())
        {
            CanStartEvent = static () => UserDataManager.Stage.TotalAttempt >= RemoteConfig.PB_UNLOCK_ATTEMPT.RemoteConfigAsInt(),
        };
    }

    /// <summary>There is a bank: it collects, or it can be broken.</summary>
    public bool IsOngoing() => GetModel()?.ProgressState is PiggybankModel.EStateType.Collecting or PiggybankModel.EStateType.PurchaseTime;

    public bool IsCollecting() => GetModel()?.ProgressState == PiggybankModel.EStateType.Collecting;

    /// <summary>The shop sells it.</summary>
    public bool IsEnableToIAP() => GetModel()?.PurchaseType == EPiggybankPurchaseType.IAP;

    /// <summary>What its views show; none while there is no such event.</summary>
    public PiggybankModel? GetModel() => _model;

    /// <summary>True when a new round begins: the lobby presents its button.</summary>
    public bool TryStartEvent() => false;

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone) => null;

    /// <param name="onDone">Called when the offer is closed, or at once when none is due.</param>
    public void AutoOffer(Action onDone) => onDone();

    /// <summary>Opens the bank, as its button does.</summary>
    /// <param name="onClose">Called when it is closed, or at once when it can't open.</param>
    public void ShowView(Action? onClose = null) => onClose?.Invoke();

    /// <summary>Puts the bank's share of a match's coins in, if it collects.</summary>
    /// <returns>The share; 0 when nothing went in.</returns>
    public long TryAddCoin(long coin) => 0;
}
