using Coilrun.GlobalEvent;
using Coilrun.Lobby;
using Coilrun.Mission;
using Ostrel.Statics;

namespace Players;

/// <summary>Finishes missions at home. What they count just happens, without a match.</summary>
public static class MissionPlayer
{
    private const long Plenty = 10_000_000;

    /// <summary>Takes the reward of each mission until the chapter is done, and then that of the chapter.</summary>
    public static void FinishChapter(GameRun run)
    {
        int chapters = MissionManager.Instance.CompletedChapterCount;
        while (!run.Host.FindAll<MissionChapterView>().Any())
        {
            FinishMissions(run);
            run.Press("BTN_GetAll");
            run.Run(1);
        }

        run.RunUntil(() => MissionManager.Instance.CompletedChapterCount > chapters, 20);
        run.RunUntil(
            () =>
            {
                run.AutoPlay();
                run.Run(0.2);
                return !run.Host.FindAll<MissionChapterView>().Any();
            },
            60);
    }

    /// <summary>Everything that missions ask for is done, and the rewards wait in their tab.</summary>
    public static void FinishMissions(GameRun run)
    {
        // Those that only count from now on must have begun.
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Mission);
        foreach (var type in Enum.GetValues<EGlobalEventType>().Where(static type => type != EGlobalEventType.Unknown))
            GlobalEventManager.AddValue(type, Plenty);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Mission);
        run.Run(1);
    }
}
