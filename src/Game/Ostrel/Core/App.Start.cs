using System.Collections;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core.Audio;
using Ostrel.Localize;
using Ostrel.Statics;
using Services;

namespace Ostrel.Core;

/// <summary>What happens between the start of the program and the open game.</summary>
public sealed partial class App
{
    private const int RemoteConfigTimeout = 17; // seconds

    private OutsideServices _services = new();

    /// <summary>What the app calls outside itself.</summary>
    public static OutsideServices Services => Singleton?._services ?? new OutsideServices();

    // In this order: each may need what stands before it.
    private (string Name, Func<IEnumerator> Run)[] Steps =>
    [
        ("User", () => Do(static () => User.Init(dataClear: true))),
        ("Consent", () => WaitFor(_services.Consent.Ask)),
        ("Attribution", () => Do(AdjustVersionHelper.InitAdjust)),
        ("Statics", () => Do(LoadStatics)),
        ("Language", () => Do(FontManager.Instance.Init)),
        ("Audio", () => Do(static () => AudioManager.Init(64, 64, 32))),
        ("Notifications", () => Do(_services.Notifications.CancelAll)),
        ("RemoteConfig", Co_FetchRemoteConfig),
        ("Version", () => Do(CheckVersion)),
        ("Performance", () => Do(QvPerformance.PerformanceManager.Instance.StartMeasurement)),
    ];

    /// <summary>Brings everything up, one after the other.</summary>
    public void Open(OutsideServices services)
    {
        _services = services;
        Host.Log.Written += KeepErrors;
        Host.PauseChanged += OnPauseChanged;
        StartRoutine(Co_Open());
    }

    /// <summary>A version with another last number was never meant for players.</summary>
    public static bool IsReleaseVersion(string version) => version.Split('.') is [_, _, "0"];

    protected override void OnDestroyed()
    {
        Host.Log.Written -= KeepErrors;
        Host.PauseChanged -= OnPauseChanged;
    }

    private static IEnumerator Do(Action step)
    {
        step();
        yield break;
    }

    // Whoever is asked may take its time.
    private static IEnumerator WaitFor(Action<Action> ask)
    {
        bool isDone = false;
        ask(() => isDone = true);
        while (!isDone) yield return null;
    }

    private static void LoadStatics()
    {
        Helper.Init(new Parser());
        if (Helper.LoadFromResources()) DataBase.SetInitialized();
    }

    private static void Apply(IReadOnlyDictionary<string, string> values)
    {
        foreach (var (key, value) in values)
        {
            if (DataBase.Get<RemoteConfig>(key) is not { } row) continue;
            Host.Current.Log.Info($"Update Remote {key} : {value}");
            row.value = value;
        }
    }

    private static void OnPauseChanged(bool isPaused)
    {
        if (isPaused) QvPerformance.PerformanceManager.Instance.Pause();
        else QvPerformance.PerformanceManager.Instance.Resume();
    }

    private void CheckVersion()
    {
        if (BuildSetting.IS_DEV || IsReleaseVersion(BuildSetting.Version)) return;
        _services.Analytics.Send("invalid_ver", new Dictionary<string, object> { ["version"] = BuildSetting.Version });
        Host.Quit();
    }

    private void KeepErrors(ELogKind kind, string text)
    {
        if (kind == ELogKind.Error) _services.CrashLog?.Record(text);
    }

    private IEnumerator Co_Open()
    {
        foreach (var (name, run) in Steps)
        {
            Host.Log.Info($"[Ostrel.App.Start] Proc {name}. Begin");
            yield return run();
            Host.Log.Info($"[Ostrel.App.Start] Proc {name}. End");
        }

        // Without its tables there is no game to open.
        _isInitialized = DataBase.Initialized;
        HasFailed = !_isInitialized;
    }

    // A late answer still counts; only the start doesn't wait for it.
    private IEnumerator Co_FetchRemoteConfig()
    {
        bool isDone = false;
        _services.RemoteConfiguration.Fetch(values =>
        {
            Apply(values);
            isDone = true;
        });
        for (float elapsed = 0; elapsed < RemoteConfigTimeout && !isDone; elapsed += Host.Clock.DeltaTime) yield return null;
        _services.Analytics.SetUserProperty("version", BuildSetting.Version);
    }
}
