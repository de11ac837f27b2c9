using Coilrun.Mission;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Mission;

public sealed class MissionRoadTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("missions-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>All chapters of the table, and each bonus chapter once, until the first of them comes again.</summary>
    [Fact]
    public void The_road_of_chapters_never_ends()
    {
        using var run = Home();
        int chapters = MissionChapterData.LastChapter + MissionBonusChapterData.GetDataList().Count + 1;
        for (int finished = 0; finished < chapters; finished++)
        {
            Assert.Equal(finished, MissionManager.Instance.CompletedChapterCount);
            MissionPlayer.FinishChapter(run);
            // What its reward has finished at once can be taken at once.
            Assert.Equal(MissionManager.Instance.IsClaimMission, run.Host.FindAll<MissionPanel>().Exists(static panel => panel.IsClickable));
        }

        Assert.Empty(run.Errors);
    }

    /// <summary>Whoever closes the game before he has seen his reward finds the chapter as he left it.</summary>
    [Fact]
    public void A_finished_chapter_waits_for_the_next_start()
    {
        using (var run = Home())
        {
            while (!run.Host.FindAll<MissionChapterView>().Any())
            {
                MissionPlayer.FinishMissions(run);
                run.Press("BTN_GetAll");
                run.Run(1);
            }

            run.Host.Quit();
        }

        using var next = Home();
        Assert.Equal(0, MissionManager.Instance.CompletedChapterCount);
        MissionPlayer.FinishChapter(next);
        Assert.Equal(1, MissionManager.Instance.CompletedChapterCount);
    }

    private GameRun Home()
    {
        var run = new GameRun(dataFolder: _folder);
        GameRun.EnterLobbyAfter(matches: 3);
        run.Run(3);
        return run;
    }
}
