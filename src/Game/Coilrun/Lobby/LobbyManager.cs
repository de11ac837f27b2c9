using System.Collections;
using System.Numerics;
using Coilrun.Attendance;
using Coilrun.CurrencyHUD;
using Coilrun.InterstitialAds;
using Coilrun.Popup;
using Coilrun.Profile;
using Coilrun.Progress;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Shop;
using Coilrun.Social;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Coilrun.Util;
using Coilrun.WebIndexing;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>The home between two matches: tabs, the buttons of features, and what greets a player who arrives.</summary>
public sealed partial class LobbyManager : SingletonBase<LobbyManager>
{
    internal const string PATH_MENU_BUTTON_CONFIG = "Lobby/MenuButtonConfig";
    internal const string PATH_LOBBY_VIEW = "Lobby/LobbyView";
    internal const string PATH_HOME_VIEW = "Lobby/HomeView";

    // The banner covers the arena's lower edge: the snake moves up.
    private static readonly Vector3 ON_BANNER_CAMERA_OFFSET = new(0, 0, -5);

    private static readonly LogClassPrinter Printer = new("LobbyManager", "333331");

    private readonly Dictionary<ELobbyButtonType, ILobbyFeature> _features = [];
    private MenuButtonConfig? _menuButtonConfig;
    private LobbyView? _lobbyView;
    private HomeView? _homeView;
    private Routine? _coEnter;
    private Routine? _coNewDay;
    private bool _showIdleInterstitial;
    private bool _isEnterSequenceDone;

    /// <summary>The tab that is shown.</summary>
    public ELobbyButtonType FocusButtonType { get; private set; } = ELobbyButtonType.Unknown;

    /// <summary>The player is at home, and neither a guide nor another screen lies over it: what comes by itself may come now.</summary>
    public bool IsQuiet => IsQuietBelow(popups: 0);

    /// <summary>Where on the screen a match is started from home.</summary>
    public Vector2? StartPoint => _homeView?.StartPoint;

    /// <summary>Also a window that he has to close may come: he hasn't just closed as many as anybody likes.</summary>
    public bool MayOpenWindow => IsQuiet && _windows.HasRoom;

    /// <summary><see cref="IsQuiet"/> for a feature that has popups of its own open there.</summary>
    /// <param name="popups">How many it has.</param>
    public bool IsQuietBelow(int popups) => _isEnterSequenceDone && FocusButtonType == ELobbyButtonType.Home
        && _homeView is not { IsStarted: true } && !FocusOverlayHelper.IsActive && !AttendanceManager.Instance.IsOnView
        && PopupManager.Instance.Count == popups;

    /// <summary>While the lobby greets the player: whether one window may follow by itself on another one.</summary>
    public bool TryOpenNextWindow() => _windows.TryAddNext();

    /// <summary>Gives a feature its button. Called by its manager when the game opens, before the lobby does.</summary>
    public void Add(ELobbyButtonType type, ILobbyFeature feature) => _features[type] = feature;

    /// <summary>Whether a button leads anywhere.</summary>
    public bool IsAvailable(ELobbyButtonType type) => type == ELobbyButtonType.Home || _features.ContainsKey(type);

    /// <param name="startGame">Starts a match; answers false when the player went elsewhere instead.</param>
    public void Init(Action<Action<bool>> startGame)
    {
        LoadButtonState();
        LoadTalentRemind();
        _menuButtonConfig = Host.Current.Content.Get<MenuButtonConfig>(PATH_MENU_BUTTON_CONFIG);
        if (_menuButtonConfig is null)
        {
            Host.Current.Log.Error($"{PATH_MENU_BUTTON_CONFIG}에 프리팹이 없습니다.");
            return;
        }

        _lobbyView = ObjectUtil.OpenView<LobbyView>(PATH_LOBBY_VIEW);
        if (_lobbyView is null) return;
        _lobbyView.SceneObject.KeepAcrossScenes();
        _lobbyView.Init(
            [.. _menuButtonConfig.MenuButtonDataList.Select(static data => data.Type)],
            new LobbyViewContext(
                MayOpen, GetMatchesLeft, OnClickMenuButton, CheckRedDot, new MenuBalloonContext(ShopManager.Instance.IsPurchased, ShowPackage)));
        _homeView = ObjectUtil.OpenView<HomeView>(PATH_HOME_VIEW, _lobbyView.ScreenRTF);
        if (_homeView is null) return;
        _homeView.Init(new HomeViewContext(startGame, TryGetSideButton, SocialManager.Instance.IsActiveSNSButton));
        WebIndexingManager.Instance.SetButtonAction(_homeView.SetActiveWebIndexingButton);
        PlayerInfoManager.Instance.CreateButton(_homeView.ProfileTF);
        ProgressManager.Instance.Init(_homeView.ProgressTF);
        UserDataManager.Wallet.OnChangedCoinEvent += HideRemindTalent;
    }

    /// <param name="promoteField">Changes the ground from one stage to another and calls back.</param>
    /// <param name="onComplete">Called when the greeting is over. There is none before the first match, and no call.</param>
    public void Enter(Action<int, int, Action> promoteField, Action onComplete)
    {
        if (_lobbyView is null) return;
        _isEnterSequenceDone = false;
        FocusButtonType = ELobbyButtonType.Unknown;
        bool isFirstPlay = UserDataManager.Stage.TotalAttempt == 0;
        _lobbyView.SceneObject.SetActive(true);
        _lobbyView.SetActiveButtonLayout(!isFirstPlay);
        SetMenu(ELobbyButtonType.Home, isFirstPlay);
        if (isFirstPlay) return;
        ProgressManager.Instance.Prepare();
        if (_homeView is not null) UpgradeManager.Instance.CreateView(_homeView.UpgradeTF);
        RefreshButtonState();
        App.SwapCoroutine(
            ref _coEnter, Co_EnterSequence(_lobbyView, done => ProgressManager.Instance.Show(promoteField, done), onComplete));
        if (BannerHelper.IsBannerVisible) CameraManager.Instance.FollowOffset += ON_BANNER_CAMERA_OFFSET;
    }

    /// <summary>Clears the lobby away for a match.</summary>
    public void Exit()
    {
        TemporaryViewHelper.FadeImageOf(_lobbyView);
        if (FocusButtonType != ELobbyButtonType.Unknown) HideMenu(FocusButtonType);
        FocusButtonType = ELobbyButtonType.Unknown;
        _lobbyView?.ClearGuide();
        _lobbyView?.SceneObject.SetActive(false);
        LobbyInterstitalManager.Instance.StopTimer();
        RestaurantEventManager.Instance.StopLiveTimeCheck();
        UpgradeManager.Instance.HideGuide();
    }

    /// <summary>From the next visit on, an ad comes to whoever leaves the lobby alone.</summary>
    public void ShowIdleInterstitial() => _showIdleInterstitial = true;

    /// <summary>The player is back at the window: a new day may have begun meanwhile. Its board comes once he is at home.</summary>
    public void TryShowAttendanceView()
    {
        // Whoever is in a match is greeted with it afterwards.
        if (_lobbyView is { IsActiveAndEnabled: true } view) view.SwapCoroutine(ref _coNewDay, Co_ShowNewDay());
    }

    /// <summary>Points at a tab.</summary>
    /// <param name="type">The tab.</param>
    /// <param name="useDim">Darkens all else until the player follows.</param>
    public void ShowGuide(ELobbyButtonType type, bool useDim) => _lobbyView?.ShowGuide(type, useDim);

    /// <summary>Points at home when no other tab opens before the player has been there.</summary>
    public void GuideHome()
    {
        if (_isEnterSequenceDone || FocusButtonType == ELobbyButtonType.Home || _lobbyView is not { HasForcedGuide: false } view) return;
        view.ShowGuide(ELobbyButtonType.Home, useDim: false);
    }

    /// <summary>Goes to a tab.</summary>
    /// <param name="type">The tab.</param>
    /// <param name="identifier">What it shows first: an enum of the feature or its name. At home, whether he hasn't played yet.</param>
    /// <param name="doneCallback">Called only when another tab was shown before.</param>
    public void SetMenu(ELobbyButtonType type, object? identifier = null, Action? doneCallback = null)
    {
        if (!IsAvailable(type) || _lobbyView is null)
        {
            Printer.Log("SetMenu", $"{type} 버튼 클릭 요청으로 갱신을 취소합니다.");
            return;
        }

        // Before he leaves where he is, or he would stand in an empty room.
        if (type != ELobbyButtonType.Home && FindTab(type) is null)
            throw new ArgumentOutOfRangeException(nameof(type), $"{type}의 Show가 없습니다.");

        PopupManager.Instance.Clear();
        if (type == FocusButtonType)
        {
            bool isScroll = type == ELobbyButtonType.Shop && Enum.TryParse<EShopScrollType>(identifier?.ToString(), out _);
            if (isScroll) FindTab(type)?.Show(_lobbyView.ScreenRTF, identifier);
            else Printer.Log("SetMenu", $"{type} 같은 타입의 버튼 클릭 요청으로 갱신을 취소합니다.");
            return;
        }

        var left = FocusButtonType;
        if (left != ELobbyButtonType.Unknown)
        {
            _lobbyView.TurnPage();
            HideMenu(left);
        }

        FocusButtonType = type;
        ShowMenu(type, identifier, _lobbyView);
        if ((left, type) == (ELobbyButtonType.Shop, ELobbyButtonType.Home))
            WebIndexingManager.Instance.Show(isOpenFromShop: true, null);
        _lobbyView.FocusButton(type);
        _buttonStateDict[type] = ELobbyButtonState.Unlocked;
        doneCallback?.Invoke();
    }

    public bool CheckRedDot(ELobbyButtonType type) => FindTab(type) is { HasNews: true };

    private ILobbyTab? FindTab(ELobbyButtonType type) => _features.GetValueOrDefault(type) as ILobbyTab;

    private void ShowMenu(ELobbyButtonType type, object? identifier, LobbyView view)
    {
        var state = EHUDState.Show_Shortcut_On_Setting_Off;
        if (type == ELobbyButtonType.Home)
        {
            _homeView?.SceneObject.SetActive(true);
            if (identifier is bool isFirstPlay)
            {
                _homeView?.Refresh(isFirstPlay);
                WebIndexingManager.Instance.RefreshButton();
            }

            state = identifier is true ? EHUDState.Hide : EHUDState.Show_Shortcut_On_Setting_On;
        }

        CurrencyHUDManager.Instance.Apply(state, nameof(LobbyManager));
        FindTab(type)?.Show(view.ScreenRTF, identifier);
    }

    private void HideMenu(ELobbyButtonType type)
    {
        CurrencyHUDManager.Instance.Revert(nameof(LobbyManager));
        if (type == ELobbyButtonType.Home) _homeView?.SceneObject.SetActive(false);
        else FindTab(type)?.Hide();
    }

    // A guide may have led the player away while the lobby still greets him: he must be able to come back.
    private bool MayOpen(ELobbyButtonType type)
    {
        bool mayOpen = _isEnterSequenceDone || _lobbyView?.IsForceGuided(type) == true
            || (type == ELobbyButtonType.Home && _isWaitingForHome);
        if (!mayOpen) GuideHome();
        return mayOpen;
    }

    private IEnumerator Co_ShowNewDay()
    {
        yield return CoroutineUtil.WaitUntil(() => MayOpenWindow);
        AttendanceManager.Instance.TryShow(null);
    }

    private void OnClickMenuButton(ELobbyButtonType type) =>
        SetMenu(type, null, () => AnalyticsHelper.SendCustomEvent_Bottom_UI(type));

    private void ShowPackage(EProductName name)
    {
        SetMenu(ELobbyButtonType.Shop, EShopScrollType.Package);
        ShopManager.Instance.PageByPackage(name);
    }

    private IOpenButton? TryGetSideButton(ELobbyButtonType type, Transform parent) =>
        (_features.GetValueOrDefault(type) as ILobbyOffer)?.TryGetButton(parent, () => _isEnterSequenceDone);
}
