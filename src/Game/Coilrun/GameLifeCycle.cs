/*
 * Waits for the loader, opens the game, then offers the attendance view whenever focus returns.
 */
using System.Collections;
using Coilrun.Lobby;
using Engine;
using Ostrel.Core;

namespace Coilrun;

/// <summary>Opens the game once the app is ready.</summary>
public sealed class GameLifeCycle : Component
{
    protected override IEnumerator Co_Start() => App.Co_Open(this, Co_Open());

    private IEnumerator Co_Open()
    {
        while (!Loader.IsDone) yield return null;
        // Comes first because AppOpen already reads remote values, which a developer's overrides
        // replace here.
        GameFlowManager.PreAppOpen();
        GameFlowManager.Instance.AppOpen();
        // Only now, as the handler needs the lobby that AppOpen sets up.
        Host.FocusChanged += OnFocusChanged;
    }

    protected override void OnDestroyed() => Host.FocusChanged -= OnFocusChanged;

    private static void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus) LobbyManager.Instance.TryShowAttendanceView();
    }
}
