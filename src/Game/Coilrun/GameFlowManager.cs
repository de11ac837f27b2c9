using Coilrun.BoostItem;
using Coilrun.CurrencyHUD;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Field;
using Coilrun.GlobalEvent;
using Coilrun.Lobby;
using Coilrun.Mission;
using Coilrun.Progress;
using Coilrun.Shop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Ads.Native;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun;

/// <summary>The course of the game: once it is open, lobby and match take turns.</summary>
public sealed partial class GameFlowManager : SingletonBase<GameFlowManager>
{
    internal const string PATH_FIELD_MANAGER = "Field/FieldManager";

    private const string PATH_LOBBY_FIELD = "Field/LobbyField";

    private const string PATH_LOBBY_SCENERY = "Field/LobbyScenery";

    private FieldManager? _fieldManager;
    private LobbyField? _lobbyField;
    private LobbyScenery? _lobbyScenery;

    public FieldManager? FieldManager => _fieldManager;

    private static FeedItem? EquippedFeed => FeedManager.Instance.GetFeedItem(FeedShopManager.Instance.EquipFeedID);

    /// <summary>The screen takes no press: something is on its way.</summary>
    public static bool IsScreenHeld() =>
        SimpleLoading.IsVisibleFullOfScreen || SimpleLoading.IsVisiblePartsOfScreen || TouchBlocker.IsActive;

    /// <param name="skipProgressReward">Whoever was put on another stage for a test gets nothing for those before it.</param>
    public void EnterLobby(bool skipProgressReward = false)
    {
        CurrencyHUDManager.Instance.Clear();
        Host.Current.Tweens.StopAll();
        FlowEvents.Invoke(EFlowType.Enter_Lobby);
        // Even if the game should be killed: what a match counted is as safe as what it paid.
        GlobalEventManager.Save();
        MissionManager.Instance.Save();
        if (skipProgressReward) ProgressManager.Instance.SkipReward();
        ResetFieldManager();
        LobbyManager.Instance.Enter(PromoteFieldGround, static () => FlowEvents.Invoke(EFlowType.Entered_Lobby));
    }

    /// <summary>Shows the lobby as it is after a developer has changed what the player has.</summary>
    public void ResetLobby_Cheat()
    {
        ExitLobby();
        EnterLobby(skipProgressReward: true);
    }

    /// <summary>
    /// Starts a match. The very first one comes at once; before the others the player may choose his boosts, and they come behind
    /// a closing circle.
    /// </summary>
    /// <param name="onSuccess">Told true once it is certain that the match comes, and false when he stays in the lobby.</param>
    public void StartGame(Action<bool> onSuccess)
    {
        if (UserDataManager.Stage.TotalAttempt == 0)
        {
            FlowEvents.Invoke(EFlowType.Game_Start);
            ReadyGame();
            _fieldManager?.StartGame();
            onSuccess(true);
            return;
        }

        ShopManager.Instance.TryShowIsNoticeView(ChooseBoosts, GoToShop);

        void ChooseBoosts() => BoostItemManager.Instance.ShowItemView(isStarted =>
        {
            if (isStarted) FadeToGame(() => onSuccess(true));
            else onSuccess(false);
        }, LobbyManager.Instance.StartPoint);

        void GoToShop()
        {
            LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop);
            onSuccess(false);
        }
    }

    private static void OnShowResult()
    {
        MultiTouchHelper.DisableMultiTouch();
        FlowEvents.Invoke(EFlowType.Game_Result);
    }

    private void OnGameOver()
    {
        FlowEvents.Invoke(EFlowType.Game_Over);
        EnterLobby();
    }

    // The match itself goes on as before.
    private static void OnNativeAdsEvent(string eventName) => Host.Current.Log.Warning($"[NativeAdsCallback] {eventName}");

    private void PromoteFieldGround(int preStage, int nextStage, Action doneCallback)
    {
        if (_fieldManager.IsGone()) doneCallback();
        else _fieldManager.PromoteFieldGround(preStage, nextStage, doneCallback);
    }

    private void FadeToGame(Action onReady)
    {
        FlowEvents.Invoke(EFlowType.Game_Start);
        TemporaryViewHelper.ShowFadeInOut(
            () =>
            {
                ReadyGame();
                onReady();
            },
            () => _fieldManager?.StartGame());
    }

    private void ReadyGame()
    {
        ExitLobby();
        MultiTouchHelper.EnableMultiTouch();
        GlobalEventManager.AddValue(EGlobalEventType.Game_Start, 1);
        _fieldManager?.ReadyGame();
    }

    private void ExitLobby()
    {
        if (!_lobbyField.IsGone()) _lobbyField.Clear();
        if (!_lobbyScenery.IsGone()) _lobbyScenery.Leave(isSeen: UserDataManager.Stage.TotalAttempt == 0);
        LobbyManager.Instance.Exit();
    }

    private void ResetFieldManager()
    {
        if (!_lobbyScenery.IsGone()) _lobbyScenery.Leave(isSeen: false);
        if (!_fieldManager.IsGone())
        {
            NativeAdsCallback.Instance.UnregisterNativeEvent(OnNativeAdsEvent);
            _fieldManager.Release();
            _fieldManager.SceneObject.Destroy();
        }

        _fieldManager = ObjectUtil.OpenView<FieldManager>(PATH_FIELD_MANAGER);
        _fieldManager?.Init(OnShowResult, OnGameOver);
        if (_fieldManager is null) return;
        NativeAdsCallback.Instance.RegisterNativeEvent(OnNativeAdsEvent);
        bool isNewPlayer = UserDataManager.Stage.TotalAttempt == 0;
        _lobbyScenery = ObjectUtil.LoadAndInstantiate<LobbyScenery>(PATH_LOBBY_SCENERY, _fieldManager.Transform);
        _lobbyScenery?.Init(_fieldManager.Player, EquippedFeed, isNewPlayer);
        // Before his first match a new player finds a quiet arena.
        if (isNewPlayer) return;
        if (_lobbyField.IsGone()) _lobbyField = ObjectUtil.LoadAndInstantiate<LobbyField>(PATH_LOBBY_FIELD, null);
        _lobbyField?.Init(_fieldManager.Player, _fieldManager.GetMapScale);
    }
}
