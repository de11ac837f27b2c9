/*
 * Runs the breaks of a match on a routine that waits for the next time in the schedule, lets the
 * alarm count down, pauses the match and opens the screen. The screen answers through
 * OnClickContinue or OnClickVideo, which lead to Leave: it closes the screen, starts the wait for
 * the next break, resumes the match and lets the subclass give its reward. OnClickNoADS only opens
 * the shop and keeps the break open. Init and SetIntervals have to come before OnStartGame, which
 * checks the one and starts waiting by the other right away.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Coilrun.Shop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Ads.Intervals;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.AdBreak;

/// <summary>
/// The course of every break: an alarm counts down, the match stands still, a screen offers something, and however the player
/// leaves it, the match goes on.
/// </summary>
/// <typeparam name="TView">The screen.</typeparam>
public abstract class AdBreakBase<TView> : IAdBreak
    where TView : Component, IAdBreakView
{
    private const float ALARM_TIME_COUNT = 5; // seconds
    private const float ALARM_APPEAR_DURATION = 0.5f;
    private const float ALARM_DISAPPEAR_DURATION = 0.8f;
    /// <summary>
    /// Hide moves the clock for 0.8 seconds, then clock and sign shrink for 0.3. Together that is
    /// 1.1, so the screen opens when the alarm is gone. Change these times together.
    /// </summary>
    private const float BeforeScreen = 1.1f;
    private const float LeastLeftTime = 10; // with less it isn't worth a break

    private static readonly Vector3 LevelUpOffset = new(0, 1.5f, 0);

    private readonly AdBreakSchedule _schedule = new();
    private bool _isInited;
    private bool _comesWithoutAds;
    private int _tryCountRemote;
    private int _totalRound = -1;
    private int _sessionRound = -1;
    private int _rewardID;
    private AlarmView? _alarmView;
    private Routine? _coSchedule;
    private TView? _view;

    /// <summary>
    /// The limit is 0 until Init has read it, so CanEnable asks for _isInited first.
    /// </summary>
    public bool IsLive => UserDataManager.Stage.TotalAttempt >= _tryCountRemote;

    protected abstract EAdBreakType Type { get; }

    protected abstract EInterstitialPlacement ContinuePlacement { get; }

    protected abstract ERewardedPlacement VideoPlacement { get; }

    protected abstract LogClassPrinter Printer { get; }

    /// <summary>None outside a match.</summary>
    protected AdBreakMatch? Match { get; private set; }

    /// <summary>What a watched video adds, by the level at which the match stands still.</summary>
    protected int AddedLevels { get; private set; }

    protected static bool HasNoAdsOffer => !ShopManager.Instance.CheckNoAds();

    public virtual void Init()
    {
        if (_isInited) return;
        _comesWithoutAds = RemoteConfig.ADBREAK_NOADS_V2.RemoteConfigAsInt() != 0;
        _tryCountRemote = RemoteConfig.ADBREAK_ATTEMPT_V2.RemoteConfigAsInt();
        _sessionRound = 0;
        _totalRound = AdBreakCount.Load();
        _isInited = true;
    }

    /// <summary>
    /// The lead is 5 + 0.5 = 5.5 seconds: an interval of 60 starts the alarm at 54.5, and the count
    /// ends at about 60. One of 5 or less becomes 0, at which GetNext gives no time and the wait
    /// ends.
    /// </summary>
    public void SetIntervals(string intervals) =>
        _schedule.SetTimes(AdBreakRules.ParseIntervals(intervals, ALARM_TIME_COUNT + ALARM_APPEAR_DURATION));

    public void OnStartGame(AdBreakMatch match, AlarmView? alarm)
    {
        (Match, _alarmView) = (match, alarm);
        _schedule.Begin();
        _sessionRound = 0;
        StartAdBreak();
    }

    /// <summary>
    /// With Match gone, a late answer from the screen still runs through Leave, but it reports
    /// nothing, resumes nothing and starts no new wait.
    /// </summary>
    public virtual void OnEndGame()
    {
        _coSchedule?.Stop();
        (Match, _coSchedule, _alarmView) = (null, null, null);
    }

    /// <summary>
    /// Pauses by itself, since ShowView leaves that to its caller. Outside a match the player
    /// counts as level 1.
    /// </summary>
    public void ShowForCheat(Transform viewParent)
    {
        Match?.Pause();
        ShowView(viewParent);
    }

    /// <summary>Draws what the player gets.</summary>
    /// <param name="round">How many breaks he has seen, with this one.</param>
    /// <returns>The row's id, none when there is nothing to draw.</returns>
    protected abstract int? PickReward(int round);

    protected abstract int GetAddedLevels(int level);

    protected abstract TView? OpenView(Transform parent);

    /// <summary>The player left, and the match runs again.</summary>
    /// <param name="isWatched">He watched the video.</param>
    protected abstract void ApplyReward(bool isWatched);

    /// <summary>
    /// Without an ad to show, the break ends at once. Otherwise it ends in the ad's callback, and
    /// the hold on the screen is released last, after Leave has run.
    /// </summary>
    protected void OnClickContinue()
    {
        if (!CanShowInterstitial())
        {
            Leave(isWatched: false);
            return;
        }

        var release = TemporaryViewHelper.HoldScreen();
        AdsHelper.Interstitial.Show(ContinuePlacement, () =>
        {
            DynamicIntervalManager.Instance.MoveNextInterval();
            Leave(isWatched: false);
            release();
        });
    }

    /// <summary>
    /// A video that wasn't earned keeps the break open, so the buttons that AdBreakButtons.Press
    /// locked are freed for another answer.
    /// </summary>
    protected void OnClickVideo() => VideoOffer.Watch(VideoPlacement, isEarned =>
    {
        if (isEarned) Leave(isWatched: true);
        else if (!_view.IsGone()) _view.SetAllButtonInteractable(true);
    });

    /// <summary>
    /// The source of the shop is set back even if the view has gone meanwhile. A view that is still
    /// there asks for the offer anew, as the player may just have bought it.
    /// </summary>
    protected void OnClickNoADS()
    {
        _view?.EnableContinueButton(false);
        AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.IngameAdbreak);
        ShopManager.Instance.ShowMiniShop(() =>
        {
            AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.Shop);
            if (_view.IsGone()) return;
            _view.EnableContinueButton(true);
            _view.Refresh(HasNoAdsOffer);
        });
    }

    /// <summary>Levels that were given, with their effect.</summary>
    protected void AddLevels()
    {
        // AddedLevels was fixed when the screen opened. Call this after Resume, which puts the
        // level back to that of the pause and would undo levels given earlier.
        if (Match is not { Player: var player }) return;
        Printer.Log("AddLevels", $"BaseStat.Level before level up : {player.BaseStat.Level}");
        for (int i = 0; i < AddedLevels; i++) player.TryAddBodyWithOutEXP();
        Printer.Log("AddLevels", $"BaseStat.Level after level up : {player.BaseStat.Level}");
        FieldFXPool.Instance.TrySpawnFX(
            EFieldFXType.LevelUp, force: true, player.HeadPosition + LevelUpOffset, player.BaseStat.Scale * 4,
            Space.FromEuler(-90, 0, 0));
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostChance_Level_Up);
    }

    private static bool CanShowInterstitial() =>
        !ShopManager.Instance.CheckNoAds()
        && UserDataManager.Stage.TotalAttempt >= RemoteConfig.IS_ATTEMPT.RemoteConfigAsInt()
        && AdsHelper.Interstitial.IsAdReady
        && DynamicIntervalManager.Instance.IsIntervalOver;

    /// <summary>
    /// Logs the first reason that speaks against a break. A player without ads still gets breaks if
    /// the remote setting allows it.
    /// </summary>
    private bool CanEnable()
    {
        string? refusal = !_isInited ? "isn't ready"
            : !_comesWithoutAds && ShopManager.Instance.CheckNoAds() ? "the player bought a game without ads"
            : !IsLive ? "the player hasn't tried often enough"
            : null;
        if (refusal is not null) Printer.Log("CanEnable", refusal);
        return refusal is null;
    }

    private void StartAdBreak()
    {
        if (Match is { } match && CanEnable() && !_schedule.IsOver) _coSchedule = match.Owner.StartRoutine(Co_WaitForBreak(match));
    }

    /// <summary>
    /// Every early end here also ends the breaks of this match, as the next wait is started from
    /// Leave. With exactly 10 seconds left, no alarm begins.
    /// </summary>
    private IEnumerator Co_WaitForBreak(AdBreakMatch match)
    {
        if (_schedule.GetNext() is not { } time) yield break;
        Printer.Log("Co_WaitForBreak", $"다음 등장시간 : {time} 초");
        while (match.GetElapsedTime() < time) yield return null;
        if (match.GetLeftTime() <= LeastLeftTime) yield break;
        yield return Co_Alarm(match);
    }

    private IEnumerator Co_Alarm(AdBreakMatch match)
    {
        while (match.IsPaused()) yield return null;
        _alarmView?.SetLeftTimeText(ALARM_TIME_COUNT);
        _alarmView?.Show(Type, ALARM_APPEAR_DURATION, ALARM_TIME_COUNT);
        yield return CoroutineUtil.WaitForSeconds(ALARM_APPEAR_DURATION);
        for (float left = ALARM_TIME_COUNT; left >= 0;)
        {
            // Stands before the check, so that a paused match or a dead player still gives up the
            // frame. Otherwise the loop would spin without end.
            yield return null;
            if (match.IsPaused() || match.Player.IsDead) continue;
            left -= match.Owner.Host.Clock.DeltaTime;
            _alarmView?.SetLeftTimeText(Math.Max(left, 0));
        }

        match.Pause();
        // A dead player gets no screen. The wait is repeated after the alarm has gone, for a death
        // that shows only in between.
        yield return CoroutineUtil.WaitWhile(() => match.Player.IsDead);
        _alarmView?.Hide(ALARM_DISAPPEAR_DURATION);
        yield return CoroutineUtil.WaitForSeconds(BeforeScreen);
        yield return CoroutineUtil.WaitWhile(() => match.Player.IsDead);
        ShowView(match.Owner.Transform);
    }

    private void ShowView(Transform parent)
    {
        if (!_view.IsGone())
        {
            Printer.Error("ShowView", "뷰가 이미 열려있습니다.");
            return;
        }

        // The total is counted and saved before the screen opens, so a break counts even if the
        // player quits in it or no reward was drawn.
        _totalRound++;
        _sessionRound++;
        AddedLevels = GetAddedLevels(Match?.Player.BaseStat.Level ?? 1);
        int? reward = PickReward(_totalRound);
        _rewardID = reward ?? 0;
        AdBreakCount.Save(_totalRound);
        Report(AnalyticsHelper.AdBreak.SendEvent_Start);
        _view = reward is null ? null : OpenView(parent);
        Match?.ShowNumbers(false);
        // The match waits for the player's answer, and nobody could give one.
        if (_view is null) Leave(isWatched: false);
    }

    private void Leave(bool isWatched)
    {
        TemporaryViewHelper.FadeAway(_view);
        _view = null;
        Report(round => AnalyticsHelper.AdBreak.SendEvent_End(round, isWatched, _rewardID));
        Match?.ShowNumbers(true);
        // Has to come before StartAdBreak, or the same time, already past, would bring the same
        // break again.
        _schedule.MoveOn();
        StartAdBreak();
        // First, as it gives the player back the level at which he stood still.
        Match?.Resume();
        ApplyReward(isWatched);
    }

    /// <summary>
    /// Sends nothing outside a match. Seconds are cut to whole ones, so 59.9 is sent as 59.
    /// </summary>
    private void Report(Action<AdBreakRound> send)
    {
        if (Match is { } match)
            send(new AdBreakRound(Type, _sessionRound, (int)match.Stage.play_time, (int)match.GetElapsedTime()));
    }
}
