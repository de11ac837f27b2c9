/*
 * Checks how a league state is read back from its file, with texts written past SaveFile through
 * FileSaveUtil. A file whose days or ranking can't be used has to give way to the save before it,
 * while one that only lacks newer fields is kept and filled with usual values.
 */
using Coilrun.LeaderBoard;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.LeaderBoard;

public sealed class LeaderBoardStateTests : IDisposable
{
    private const string Name = "league";

    private static readonly SaveFile<LeaderBoardState> Saved = new(Name);

    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// In turn: nothing at all, an empty ranking, no ranking, an unreadable start and no due date.
    /// </summary>
    [Theory]
    [InlineData("""{}""")]
    [InlineData("""{"k_lb_s_da":"2026/06/01 05:00:00", "k_lb_da_du_da":"2026/06/02 05:00:00", "k_lb_ra":[ ]}""")]
    [InlineData("""{"k_lb_s_da":"2026/06/01 05:00:00", "k_lb_da_du_da":"2026/06/02 05:00:00"}""")]
    [InlineData("""{"k_lb_s_da":"yesterday", "k_lb_da_du_da":"2026/06/02 05:00:00", "k_lb_ra":[ {"l_r_k_s":"4"} ]}""")]
    [InlineData("""{"k_lb_s_da":"2026/06/01 05:00:00", "k_lb_ra":[ {"l_r_k_s":"4"} ]}""")]
    public void A_file_without_a_usable_day_gives_way_to_the_version_before(string text)
    {
        // The good version has to be saved first. Its ResetCount of 5 differs from the usual 1, so
        // a fresh state can't pass for it.
        Saved.Save(new LeaderBoardState
        {
            StartDate = new DateTime(2026, 6, 1), DueDate = new DateTime(2026, 6, 2), ResetCount = 5, Ranking = [new LeaderBoardRanker()],
        });
        FileSaveUtil.Save(Name, text, true, true);
        Assert.Equal(5, Saved.Load().ResetCount);
    }

    [Fact]
    public void What_an_older_file_lacks_has_its_usual_value()
    {
        FileSaveUtil.Save(
            Name,
            """{"k_lb_s_da":"2026/06/01 05:00:00", "k_lb_da_du_da":"2026/06/02 05:00:00", "k_lb_ra":[ {"l_r_k_s":"4"}, {"l_r_k_s":"9"} ]}""",
            true,
            true);
        var state = Saved.Load();
        Assert.Equal((true, 1, 1, ELeaderBoardGrade.Bronze), (state.IsJoined, state.Day, state.ResetCount, state.Grade));
        var ranking = new LeaderBoardRankingInfo(state);
        // Neither entry says who the player is. He comes out with the 9, at rank 1, though it
        // stands second in the file.
        Assert.Equal((1, 9), (ranking.PlayerRank, ranking.Player.Score));
        Assert.All(ranking.Ranking, static ranker => Assert.NotEqual(EProfileItemType.Unknown, ranker.SkinType));
    }
}
