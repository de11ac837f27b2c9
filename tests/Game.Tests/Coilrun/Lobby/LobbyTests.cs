using Coilrun;
using Coilrun.Lobby;
using Coilrun.UserData;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.Lobby;

public sealed class LobbyTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void A_new_player_is_in_a_match_after_one_press()
    {
        Assert.Single(Buttons());
        _run.Press("BTN_TapToStart");
        _run.Run(0.5);
        Assert.True(_run.Match!.Player.IsActiveAndEnabled);
    }

    [Fact]
    public void Whoever_comes_home_can_start_again_within_1_2_seconds()
    {
        ComeHome(matches: 3);
        double start = _run.Host.Clock.Time;
        _run.RunUntil(() => CanPress("BTN_TapToStart"), 5);
        Assert.InRange(_run.Host.Clock.Time - start, 0, 1.2);
        Assert.Empty(_run.Errors);
    }

    private static void ComeHome(int matches)
    {
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(matches);
        GameFlowManager.Instance.EnterLobby();
    }

    private IEnumerable<Button> Buttons() => _run.Host.FindAll<Button>().Where(static button => button.IsActiveAndEnabled);

    // Visible, switched on, and on top.
    private bool CanPress(string name) => Buttons().FirstOrDefault(button => button.Name == name) is { IsUsable: true } button
        && _run.Host.Canvases.FindAt(button.Place.ToScreen(button.Place.Rect.Center)).FirstOrDefault()?.Transform.IsWithin(button.Transform) == true;
}
