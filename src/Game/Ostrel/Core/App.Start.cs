using System.Collections;
using Ostrel.Core.Audio;
using Ostrel.Localize;
using Ostrel.Statics;
using Services.RemoteConfiguration;

namespace Ostrel.Core;

/// <summary>What happens between the start of the program and the open game.</summary>
public sealed partial class App
{
    private IRemoteConfiguration? _remoteConfiguration;

    private (string Name, Func<IEnumerator> Run)[] Steps =>
    [
        ("User", static () => Do(static () => User.Init(dataClear: true))),
        ("Statics", Co_LoadStatics),
        ("Language", static () => Do(FontManager.Instance.Init)),
        ("Audio", static () => Do(static () => AudioManager.Init(64, 64, 32))),
        ("RemoteConfig", Co_FetchRemoteConfig),
    ];

    /// <summary>Brings everything up, one after the other.</summary>
    /// <param name="remoteConfiguration">Answers what differs from the game's own values.</param>
    public void Open(IRemoteConfiguration remoteConfiguration)
    {
        _remoteConfiguration = remoteConfiguration;
        StartRoutine(Co_Open());
    }

    private static IEnumerator Do(Action step)
    {
        step();
        yield break;
    }

    private static IEnumerator Co_LoadStatics()
    {
        Helper.Init(new Parser());
        if (Helper.LoadFromResources()) DataBase.SetInitialized();
        yield break;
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
    }

    private IEnumerator Co_FetchRemoteConfig()
    {
        IReadOnlyDictionary<string, string>? values = null;
        _remoteConfiguration?.Fetch(answer => values = answer);
        while (values is null && _remoteConfiguration is not null) yield return null;
        foreach (var (key, value) in values ?? new Dictionary<string, string>())
        {
            if (DataBase.Get<RemoteConfig>(key) is not { } row) continue;
            Host.Log.Info($"Update Remote {key} : {value}");
            row.value = value;
        }
    }
}
