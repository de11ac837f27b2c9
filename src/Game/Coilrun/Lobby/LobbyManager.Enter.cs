/*
 * Runs the greeting that Enter starts: progress and newly opened buttons first, then the windows
 * that come unasked, last the guides. Between the first two it waits until the player is at home,
 * because a forced guide may have sent him to another tab. Each part runs through Co_Greet, and
 * _windows keeps account of the windows from Begin to End. Only after the last part is
 * _isEnterSequenceDone set, which frees all open tabs and lets IsQuiet become true.
 */
using System.Collections;
using Coilrun.Attendance;
using Coilrun.CurrencyHUD;
using Coilrun.CustomShop;
using Coilrun.GlobalReward;
using Coilrun.InterstitialAds;
using Coilrun.Profile;
using Coilrun.Progress;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Shop;
using Coilrun.Social;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>What greets a player who comes home, one thing after the other.</summary>
public sealed partial class LobbyManager
{
    private const float UncoverTime = 0.2f; // seconds

    // What the player opens next, from home.
    private static readonly string[] NextTemplates = ["Field/UI", "SkinShop", "CustomShop", "Preview", "Shop", "LeaderBoard", "Talent"];

    /// <summary>
    /// Shared with TryOpenNextWindow and MayOpenWindow, through which other features ask for room.
    /// </summary>
    private readonly UnaskedWindows _windows = new();
    /// <summary>
    /// Added to the lobby view on the first visit, afterwards only switched on and off.
    /// </summary>
    private FastForward? _fastForward;
    private Routine? _coGreet;
    /// <summary>
    /// Lets MayOpen accept a tap on Home although the greeting isn't over. Without it the wait for
    /// Home could not end by that tap.
    /// </summary>
    private bool _isWaitingForHome;

    private IEnumerator Co_EnterSequence(LobbyView view, Action<Action> showProgress, Action onComplete)
    {
        Printer.Log("Co_EnterSequence", "Begin");
        _windows.Begin();
        CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_Off_Setting_On, nameof(LobbyManager));
        view.ActiveInteract(false);
        var fastForward = _fastForward ??= view.SceneObject.Add<FastForward>();
        fastForward.Enabled = true;
        _homeView?.SetActiveStartButton(false);
        yield return Co_Greet(Co_ShowProgress(showProgress));
        CurrencyHUDManager.Instance.Revert(nameof(LobbyManager));
        view.ActiveInteract(true);
        fastForward.Enabled = false;
        // A forced guide from Co_OpenButtons keeps its overlay until the player taps the button.
        // Only then is it known which tab he is on.
        yield return CoroutineUtil.WaitWhile(static () => FocusOverlayHelper.IsActive);
        _isWaitingForHome = true;
        yield return CoroutineUtil.WaitUntil(() => FocusButtonType == ELobbyButtonType.Home);
        _isWaitingForHome = false;
        fastForward.Enabled = true;
        yield return Co_Greet(Co_ShowWindows());
        yield return CoroutineUtil.WaitWhile(static () => FocusOverlayHelper.IsActive);
        fastForward.Enabled = false;
        _homeView?.SetActiveStartButton(true);
        yield return Co_Greet(Co_HandOver(view));
        // Set after the guides are chosen, since from here on MayOpen accepts any tab.
        _isEnterSequenceDone = true;
        // Started but not waited for, so that onComplete needn't wait for the templates.
        view.StartRoutine(Co_ReadAhead());
        _windows.End();
        onComplete();
        Printer.Log("Co_EnterSequence", "Done");
    }

    // By itself: a greeting that fails is cut short, and the player still gets his home.
    private IEnumerator Co_Greet(IEnumerator part)
    {
        App.SwapCoroutine(ref _coGreet, part);
        yield return _coGreet;
    }

    private IEnumerator Co_ShowProgress(Action<Action> showProgress)
    {
        // The loading screen uncovers it by itself.
        if (!Loader.IsShown) yield return CoroutineWaiter.Call(static done => TemporaryViewHelper.ShowFade(false, UncoverTime, done));
        // Prizes take up room too, so they are counted before the other windows ask for it.
        if (ProgressManager.Instance.HasPrizes) _windows.Add();
        yield return CoroutineWaiter.Call(showProgress);
        yield return Co_OpenButtons();
    }

    /// <summary>
    /// One at a time, and the order is a priority: what comes early can use up the room for what
    /// follows. The deliveries are shown directly, without asking _windows.
    /// </summary>
    private IEnumerator Co_ShowWindows()
    {
        yield return CoroutineWaiter.Call(ShopManager.Instance.ShowDeliveries);
        yield return _windows.Co_Show(GlobalRewardManager.Instance.ShowPending);
        yield return _windows.Co_Show(AttendanceManager.Instance.TryShow);
        yield return _windows.Co_Show(PiggybankEventManager.Instance.AutoOffer);
        // Whoever wants to sell or to be followed comes alone.
        yield return _windows.Co_Show(ShopManager.Instance.ShowVipUnexpectedView, UnaskedWindows.Most);
        // Asked only when its turn comes, after the windows above are closed.
        yield return _windows.Co_Show(RestaurantEventManager.Instance.CheckEndLive, RestaurantEventManager.Instance.IsWindowDue ? 1 : 0);
        yield return _windows.Co_Show(
            static done => SocialManager.Instance.TryShowSocialOfferView(ESocialPlatform.Youtube, done), UnaskedWindows.Most);
        yield return _windows.Co_Show(PlayerInfoManager.Instance.TryShowAchievementOnboarding);
    }

    // One template a frame while he looks around: all that a tab needs would make its first opening jerk.
    private static IEnumerator Co_ReadAhead()
    {
        var content = Host.Current.Content;
        foreach (string path in NextTemplates.SelectMany(folder => content.PathsOf(typeof(SceneObject), folder)))
        {
            content.Get<SceneObject>(path);
            yield return null;
        }
    }

    private IEnumerator Co_OpenButtons()
    {
        // Guides and balloons wait in this list until the last button has opened, so that they
        // don't mix with the opening of another.
        var opened = new List<ELobbyButtonType>();
        foreach (var row in FindOpenable())
        {
            var type = row.ButtonType;
            // Its feature may have nothing to enter right now. Its great moment waits for that.
            if (!HasButton(type)) continue;
            yield return CoroutineWaiter.Call(done => OpenButton(type, !row.show_open_ani, done));
            // State and save follow each single opening. If the greeting breaks off after two of
            // three buttons, those two stay open and the third, still Locked, gets its turn on the
            // next visit.
            _buttonStateDict[type] = ELobbyButtonState.Onboarding;
            SaveButtonState();
            opened.Add(type);
        }

        foreach (var type in opened)
        {
            ShowMenuGuide(type);
            ShowMenuBalloon(type);
        }

        // A forced guide demands a tap like a window does, so it counts as one.
        if (_lobbyView is not { HasForcedGuide: true }) yield break;
        _windows.Add();
        // Two hands that point at once would confuse him.
        ProgressManager.Instance.SuspendGuide();
    }

    /// <summary>
    /// Not a mere query: it also starts the two events, so call it once a visit. The list is
    /// complete before they are asked, because AddEvent appends to it.
    /// </summary>
    private IEnumerable<LobbyButtonData> FindOpenable()
    {
        var rows = AllTypes
            .Where(type => IsAvailable(type) && _buttonStateDict[type] == ELobbyButtonState.Locked)
            .Where(static type => !LobbyButtonData.CUSTOM_HANDLED_TYPES.Contains(type))
            .Select(LobbyButtonData.GetData).OfType<LobbyButtonData>()
            .Where(IsOpenable).ToList();
        // An event that starts now is added without regard to its state or to IsOpenable; it only
        // needs a row.
        if (RestaurantEventManager.Instance.TryStartLive()) AddEvent(ELobbyButtonType.Restaurant);
        if (PiggybankEventManager.Instance.TryStartEvent()) AddEvent(ELobbyButtonType.Piggybank);
        return rows.Order();

        void AddEvent(ELobbyButtonType type)
        {
            if (LobbyButtonData.GetData(type) is { } row) rows.Add(row);
        }
    }

    private IEnumerator Co_HandOver(LobbyView view)
    {
        TryShowFeedShopUnlockGuide(view);
        if (_showIdleInterstitial) LobbyInterstitalManager.Instance.PlayTimer();
        ShowGuides(view);
        // Makes the method an iterator, as Co_Greet needs one.
        yield return null;
    }

    private void ShowGuides(LobbyView view)
    {
        // Comes before the early returns because it also counts this visit, whichever guide wins
        // in the end.
        bool isReminded = TryRemindTalent(view);
        if (view.HasForcedGuide) return;
        // One guide at a time. The first reward of the track pays for the first upgrade.
        if (ProgressManager.Instance.IsGuideShown)
        {
            view.ClearGuide();
            return;
        }

        UpgradeManager.Instance.TryShowFirstGuide();
        UpgradeManager.Instance.TryShowRemindGuide();
        // Both can't stay. The talent reminder goes before the upgrade guide, and that before the
        // guide of a tab.
        if (isReminded) UpgradeManager.Instance.HideGuide();
        // That of a tab comes again with the next visit.
        else if (UpgradeManager.Instance.IsGuideShown) view.ClearGuide();
    }

    private void TryShowFeedShopUnlockGuide(LobbyView view)
    {
        if (!IsAvailable(ELobbyButtonType.CustomShop) || !CustomShopManager.Instance.NeedFeedGuide) return;
        // If the config says 10, a player with 9 attempts gets no guide and one with 10 does.
        if (UserDataManager.Stage.TotalAttempt < RemoteConfig.FS_ATTEMPT.RemoteConfigAsInt()) return;
        // Not forced, so he may ignore it. The unlocking waits for his tap on the tab.
        view.GetButton(ELobbyButtonType.CustomShop)?.ShowGuide(false, static () =>
        {
            // Meanwhile a pack from the shop may have opened it.
            if (!CustomShopManager.Instance.IsUnlocked(ECustomType.Feed)) CustomShopManager.Instance.UnlockButton(ECustomType.Feed);
        });
    }
}
