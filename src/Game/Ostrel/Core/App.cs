using System.Collections;
using Engine;

namespace Ostrel.Core;

/// <summary>The root of the running app. There is one, and it lives for the whole run.</summary>
public sealed partial class App : Component
{
    private bool _isInitialized;

    /// <summary>Everything that the game needs to open is there.</summary>
    public static bool IsInitialized => Singleton is { _isInitialized: true };

    /// <summary>The game can't be opened: something that it can't do without is missing.</summary>
    public static bool HasFailed
    {
        get => Host.Current.Get<Holder>().HasFailed;
        private set => Host.Current.Get<Holder>().HasFailed = value;
    }

    /// <summary>A test changed values that the game may have read already.</summary>
    public static event Action? OnChangedRemoteConfig
    {
        add => Host.Current.Get<Holder>().RemoteConfigChanged += value;
        remove => Host.Current.Get<Holder>().RemoteConfigChanged -= value;
    }

    private static App? Singleton => Host.Current.Get<Holder>().App;

    /// <summary>
    /// Runs a part of the way to the open game. What breaks it off ends the start: nobody would come to take away the screen that
    /// shows meanwhile.
    /// </summary>
    public static IEnumerator Co_Open(Component owner, IEnumerator part)
    {
        var routine = owner.StartRoutine(part);
        yield return routine;
        if (routine is { HasFailed: true }) Fail();
    }

    /// <summary>Ends the start. What the player has saved stays as it was, and of a game that is open by half he sees and hears nothing.</summary>
    internal static void Fail()
    {
        var host = Host.Current;
        host.Log.Error("[Ostrel.App.Start] The game can't open");
        host.Files.CloseUnchanged();
        HasFailed = true;
        Singleton?.StopRoutines();
        host.ClearScene();
        foreach (var loader in host.FindAll<Loader>()) loader.TellFailure();
    }

    /// <summary>Runs a routine that outlives views, matches and scenes. None when no app runs.</summary>
    public static Routine? Coroutine(IEnumerator routine) => Singleton?.StartRoutine(routine);

    public static void CancelCoroutine(Routine? coroutine) => coroutine?.Stop();

    /// <summary>Stops the routine of the handle and puts a new one, or none, in its place.</summary>
    public static void SwapCoroutine(ref Routine? handle, IEnumerator? routine)
    {
        handle?.Stop();
        handle = routine is null ? null : Coroutine(routine);
    }

    public static void ReleaseCoroutine(ref Routine? handle) => SwapCoroutine(ref handle, null);

    protected override void OnCreated()
    {
        var holder = Host.Get<Holder>();
        if (holder.App.IsGone())
        {
            holder.App = this;
            SceneObject.KeepAcrossScenes();
        }
        else
        {
            SceneObject.Destroy();
        }
    }

    private sealed class Holder
    {
        public event Action? RemoteConfigChanged;

        public App? App { get; set; }

        public bool HasFailed { get; set; }

        public void TellRemoteConfig() => RemoteConfigChanged?.Invoke();
    }
}
