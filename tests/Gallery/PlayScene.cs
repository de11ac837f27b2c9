using Coilrun;
using Coilrun.UserData;
using Engine.Device;
using Players;

namespace Gallery;

/// <summary>A moment of a real match, played up to there by a simulated player.</summary>
internal static class PlayScene
{
    /// <param name="stage">From 1.</param>
    /// <param name="seconds">Since the start button was pressed; 0 stays in the lobby.</param>
    /// <param name="remote">Values that differ from the game's own.</param>
    /// <param name="thenPress">Buttons that are pressed after that, one by one.</param>
    public static GameRun Open(
        int stage, double seconds, IReadOnlyDictionary<string, string> remote, IMachine machine, IEnumerable<string> thenPress)
    {
        var run = new GameRun(seed: stage, remote: remote, machine: machine);
        if (stage > 1)
        {
            UserDataManager.Stage.SetStage_Cheat(stage);
            GameFlowManager.Instance.EnterLobby();
        }

        run.Run(2);
        if (seconds <= 0) return run;
        run.Press("BTN_Start");
        var pilot = Pilot.Good(stage);
        for (double end = run.Host.Clock.Time + seconds; run.Host.Clock.Time < end;)
        {
            pilot.Steer(run);
            run.Host.Step(1 / 60.0);
        }

        foreach (string button in thenPress) run.Press(button);
        return run;
    }
}
