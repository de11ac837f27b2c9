/*
 * Brings the app up and follows its pauses and its end. Open stores the services, hooks the host's
 * events and starts Co_RunSteps, which runs the Steps in turn and sets _isInitialized after the
 * last. Steps made with WaitFor hold up the start until they are answered, while the A/B test and
 * the remote config give up after a time limit. Missing tables or content, or a routine that
 * breaks off, end in Fail. OnDestroyed unhooks the events.
 */
using System.Collections;
using Engine;
using Engine.UI;
using Ostrel.Ads;
using Ostrel.Analytics.DeviceInfo;
using Ostrel.Analytics.Session;
using Ostrel.BuildTools;
using Ostrel.Core.ABTestHelper;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Core.Audio;
using Ostrel.Core.DevTester;
using Ostrel.Core.Performance;
using Ostrel.Localize;
using Ostrel.Statics;
using Ostrel.Util;
using Services;

namespace Ostrel.Core;

/// <summary>What happens between the start of the program and the open game.</summary>
public sealed partial class App
{
    private const string TraceABTest = "QV_RemoteConfig_b";
    private const float ABTestTimeout = 5; // seconds
    /// <summary>
    /// In seconds, and to be exceeded: after a pause of exactly 90 no ad is considered, after 91
    /// one is.
    /// </summary>
    private const float LongPause = 90;

    private OutsideServices _services = new();
    /// <summary>
    /// Empty unless Open is given content; the loading step then reads only the tables.
    /// </summary>
    private IEnumerable<bool> _content = [];
    private DateTime _pausedTime;

    /// <summary>What the app calls outside itself.</summary>
    public static OutsideServices Services => Singleton?._services ?? new OutsideServices();

    /// <summary>The analytics service takes events.</summary>
    public static bool IsInitedAnalyticsService => Services.Analytics.IsReady;

    // In this order: each may need what stands before it.
    private (string Name, Func<IEnumerator> Run)[] Steps =>
    [
        // Before anything of the player's changes: without them there is no game to open.
        ("Statics", Co_LoadContent),
        ("User", () => Do(static () => User.Init(dataClear: true))),
        ("Consent", () => WaitFor(ConsentHelper.RunConsentProc)),
        ("Session", () => Do(TrackSession)),
        ("Attribution", () => Do(AdjustVersionHelper.InitAdjust)),
        ("Language", () => Do(FontManager.Instance.Init)),
        ("Audio", () => Do(static () => AudioManager.Init())),
        ("Analytics", () => Do(AnalyticsManager.Instance.Init)),
        ("Ads", () => WaitFor(AdManager.Init)),
        ("ABTest", Co_StartABTest),
        ("Notifications", () => Do(RegisterNotifications)),
        ("AppOpenAd", () => Do(AppOpenAdManager.Instance.LoadAd)),
        ("RemoteConfig", Co_FetchRemoteConfig),
        ("Version", () => Do(CheckVersion)),
        ("Performance", () => Do(QvPerformance.PerformanceManager.Instance.StartMeasurement)),
    ];

    /// <summary>Brings everything up, one after the other.</summary>
    /// <param name="services">What the app calls outside itself.</param>
    /// <param name="content">
    /// Reads what the game can't do without beside its tables, a piece a frame. Each says whether that worked, and if not, has
    /// logged why.
    /// </param>
    public void Open(OutsideServices services, IEnumerable<bool>? content = null)
    {
        // Stored first, because KeepError and the steps reach the services through this field.
        _services = services;
        _content = content ?? _content;
        if (BuildSetting.IS_DEV) LogViewer.Instance.Init();
        Host.Log.ErrorWritten += KeepError;
        Host.PauseChanged += OnPauseChanged;
        Host.Quitting += SessionTimeTracker.Quit;
        Host.Quitting += AnalyticsEventHelper.Flush;
        if (BuildSetting.IS_DEV)
        {
            Host.Pointer.KeyPressed += OpenTools;
            DevTesterManager.Init(() => Host.Log.ErrorWritten += LogMessageReceiver);
        }

        HookManager.Init();
        // Started last, when the handlers are in place, so that errors logged by a step reach
        // KeepError too.
        StartRoutine(Co_Open(this, Co_RunSteps()));
    }

    /// <summary>A version with another last number was never meant for players.</summary>
    public static bool IsReleaseVersion(string version) => version.Split('.') is [_, _, "0"];

    /// <summary>
    /// Mirrors Open. Removing a handler that was never added does nothing, so the ones for
    /// developers need no check here.
    /// </summary>
    protected override void OnDestroyed()
    {
        Host.Log.ErrorWritten -= KeepError;
        Host.Log.ErrorWritten -= LogMessageReceiver;
        Host.PauseChanged -= OnPauseChanged;
        Host.Quitting -= SessionTimeTracker.Quit;
        Host.Quitting -= AnalyticsEventHelper.Flush;
        Host.Pointer.KeyPressed -= OpenTools;
    }

    /// <summary>
    /// Makes a step of a plain call. The action runs when the routine is first advanced, not when
    /// Do is called, and the routine ends in the same go.
    /// </summary>
    private static IEnumerator Do(Action step)
    {
        step();
        yield break;
    }

    // Whoever is asked may take its time.
    private static IEnumerator WaitFor(Action<Action> ask)
    {
        // The answer may come before ask returns; the flag is then set already and the loop
        // doesn't wait a frame.
        bool isDone = false;
        ask(() => isDone = true);
        while (!isDone) yield return null;
    }

    private static void TrackSession()
    {
        SessionTimeTracker.Initialize();
        DeviceInstallationInfo.RecordAccessDate();
        // The step ends without waiting for this callback, so later steps can't count on the
        // device's data being there.
        DeviceInfoManager.Initialize(static () =>
        {
            if (BuildSetting.IS_DEV) TellSession(Host.Current.Log);
        });
    }

    /// <summary>
    /// The Korean labels stand for installation date, country code, acquisition channel, days since
    /// installation, active days, sessions, and play time: total, today's and the user's total.
    /// </summary>
    private static void TellSession(Log log)
    {
        log.Info($"설치 날짜: {DeviceInstallationInfo.InstallationDate}");
        log.Info($"국가 코드: {DeviceInfoManager.CountryCode}");
        log.Info($"유입 채널: {DeviceInstallationInfo.UserAcquisitionChannel}");
        log.Info($"설치 후 경과 일수: {DeviceInstallationInfo.GetDaysSinceInstallation()}");
        log.Info($"활성 일수: {DeviceInstallationInfo.GetActiveDaysCount()}");
        log.Info($"세션 수: {SessionTimeTracker.GetSessionCount()}");
        log.Info($"총 플레이 시간: {SessionTimeTracker.GetTotalPlayTimeSeconds()}");
        log.Info($"오늘 플레이 시간: {SessionTimeTracker.GetTodayPlayTimeSeconds()}");
        log.Info($"유저 총 플레이 시간: {SessionTimeTracker.GetUserTotalPlayTimeSeconds()}");
    }

    private static IEnumerator Co_StartABTest()
    {
        PerformanceTraces.StartTrace(TraceABTest);
        CustomEventABTestHelper.Init();
        var clock = Host.Current.Clock;
        // Both waits share this one end: if Init takes 3 of the 5 seconds, the update has 2 left.
        // If Init uses them all up, no update is requested.
        double end = clock.Time + ABTestTimeout;
        while (!CustomEventABTestHelper.IsInited && clock.Time < end) yield return null;
        bool isDone = false;
        // An update that answers after the end still runs this callback, so listeners of
        // OnChangedRemoteConfig hear of a change even when the start has moved on.
        if (CustomEventABTestHelper.IsInited) CustomEventABTestHelper.UpdateRemoveConfig(isChanged =>
        {
            isDone = true;
            if (isChanged) Host.Current.Get<Holder>().TellRemoteConfig();
        });
        while (!isDone && clock.Time < end) yield return null;
        if (!isDone) Host.Current.Log.Info("[Ostrel.App.Start] Proc ABTest. Timeout");
        PerformanceTraces.StopTrace(TraceABTest);
    }

    /// <summary>Reads the tables.</summary>
    /// <returns>Whether all of them are there.</returns>
    internal static bool LoadStatics()
    {
        Helper.Init(new Parser());
        // A failed load returns before SetInitialized, so DataBase isn't marked as ready with
        // tables missing.
        if (!Helper.LoadFromResources()) return false;
        DataBase.SetInitialized();
        return true;
    }

    private static void RegisterNotifications()
    {
        MobileNotificationRegister.Initilize();
        MobileNotificationRegister.RegistMobileNotification();
    }

    private static void OpenTools(EKey key)
    {
        if (key == EKey.F1) AdTestUI.Create();
    }

    // The lines below the first are the calls that led to an exception.
    private static void LogMessageReceiver(string text)
    {
        // At most two parts, so the list of calls stays in one piece: a text of three lines gives
        // the first, and the other two together. A single line gives an empty second part.
        string[] parts = text.Split('\n', 2);
        SlackLogger.Send(ELogKind.Error, parts[0], parts.ElementAtOrDefault(1) ?? "");
    }

    /// <summary>
    /// Pauses the session and performance measurements and notes the time; on return it resumes
    /// them before it decides about an ad.
    /// </summary>
    private void OnPauseChanged(bool isPaused)
    {
        if (isPaused)
        {
            SessionTimeTracker.Pause();
            QvPerformance.PerformanceManager.Instance.Pause();
            _pausedTime = Host.Clock.UtcNow;
            return;
        }

        SessionTimeTracker.Resume();
        QvPerformance.PerformanceManager.Instance.Resume();
        bool wasLong = (Host.Clock.UtcNow - _pausedTime).TotalSeconds > LongPause;
        // The first check keeps ads out of a start that is still running, however long the pause
        // was.
        if (_isInitialized && wasLong && AdManager.EnablePauseAd) AdManager.ShowInterstitialByCondition(static _ => { }, "paused");
    }

    private void CheckVersion()
    {
        // "1.4.0" passes; "1.4.2" and "1.4" don't, since three parts with a last "0" are needed.
        // Developer builds are exempt.
        if (BuildSetting.IS_DEV || IsReleaseVersion(BuildSetting.Version)) return;
        Host.Log.Error($"[Ostrel.App.Start] Version {BuildSetting.Version} isn't for players: the last of its three numbers has to be 0");
        var version = new AnalyticsStringParamList();
        version.Add("version", BuildSetting.Version);
        AnalyticsManager.Instance.VerboseEvent?.Send("invalid_ver", version, null, null);
        Host.Quit();
        // With the game goes its loading screen.
        AnalyticsManager.Instance.VerboseEvent?.Send("last_promo_fail", version, null, null);
    }

    // All of it, so that each fault is told at once.
    private IEnumerator Co_LoadContent()
    {
        bool isWhole = LoadStatics();
        foreach (bool isSound in _content)
        {
            // One false stays to the end, while the loop still reads the remaining pieces.
            isWhole &= isSound;
            yield return null;
        }

        // Fail stops the app's routines, which keeps the next step, User, from being reached.
        if (!isWhole) Fail();
    }

    /// <summary>
    /// Without a crash log the text is dropped here.
    /// </summary>
    private void KeepError(string text) => _services.CrashLog?.Record(text);

    private IEnumerator Co_RunSteps()
    {
        // The logo shows first.
        yield return null;
        foreach (var (name, run) in Steps)
        {
            // One in a frame: meanwhile the logo moves.
            yield return null;
            Host.Log.Info($"[Ostrel.App.Start] Proc {name}. Begin");
            // Waits until the step's routine has ended. A step that throws breaks off the start
            // here, and _isInitialized stays false.
            yield return run();
            Host.Log.Info($"[Ostrel.App.Start] Proc {name}. End");
        }

        // Only now does IsInitialized turn true; until then, code that asks it has to treat the
        // game as not yet open.
        _isInitialized = true;
        if (BuildSetting.IS_DEV && !BuildSetting.IS_DeployAll) StartRoutine(PlaytimeReport.Co_Send());
    }
}
