/*
 * Checks how a ranking moves with time and with the player's points, without any screen. The
 * constructor fills small tables whose minimum and maximum gains are equal, so the sums can be
 * foretold although rivals are picked by chance or not. Each test then feeds UpdateRanking with
 * times of its own, counted from Noon, and compares the rivals' total score.
 */
using Coilrun.LeaderBoard;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.LeaderBoard;

public sealed class LeaderBoardRankingInfoTests : IDisposable
{
    private static readonly DateTime Noon = new(2026, 6, 1, 12, 0, 0);

    private readonly Host _host = TestHost.Start();

    public LeaderBoardRankingInfoTests()
    {
        UserDataManager.Init();
        DataBase.Parse<NameData>("""[{"id": ""}, {"id": 1}, {"id": 2}, {"id": 3}, {"id": 4}, {"id": 5}]""");
        // In Bronze a rival above the player gains exactly 3 and one below him exactly 1. In
        // Silver one below him loses 9, which lets the last test push scores towards less than
        // zero.
        DataBase.Parse<LeaderBoardGradeData>(
            """
            [{"id": ""},
            {"id": 1, "grade": 1, "ranker_count": 5, "promotion_rank": -1, "over_score_min": 3, "over_score_max": 3, "under_score_min": 1, "under_score_max": 1},
            {"id": 2, "grade": 2, "ranker_count": 5, "promotion_rank": 2, "under_score_min": -9, "under_score_max": -9}]
            """);
        // One pass is due per 300 seconds, and at most five are made up at once. The first update
        // makes ten.
        DataBase.Parse<LeaderBoardConfig>(
            """
            [{"key": "", "value": 0}, {"key": "UPDATE_SCORE_INTERVAL", "value": 300}, {"key": "UPDATE_SCORE_MAX_COUNT", "value": 5},
            {"key": "UPDATE_SCORE_AMOUNT_INIT", "value": 10}, {"key": "UPDATE_SCORE_OVER_COUNT", "value": 50},
            {"key": "UPDATE_SCORE_UNDER_COUNT", "value": 25}]
            """);
    }

    public void Dispose() => _host.Dispose();

    /// <summary>Those above the player gain two times in a pass, three points each.</summary>
    [Theory]
    [InlineData(299, 0)]
    [InlineData(600, 2)]
    [InlineData(100_000, 5)]
    [InlineData(-600, 0)]
    public void Rivals_go_on_while_nobody_looks(int seconds, int passes)
    {
        var ranking = new LeaderBoardRankingInfo(ELeaderBoardGrade.Bronze, Noon.AddDays(1));
        Assert.Equal(5, ranking.PlayerRank);
        ranking.UpdateRanking(Noon);
        // Four rivals stand above the player and half as many gains fall in a pass: 2 gains of 3
        // points are 6, and ten first passes make 60.
        Assert.Equal(60, SumOfRivals(ranking));
        ranking.UpdateRanking(Noon.AddSeconds(seconds));
        // 299 s is short of a pass, 600 s gives two (72), 100000 s would give 333 but stops at
        // five (90), and a clock set back gives none.
        Assert.Equal(60 + (passes * 6), SumOfRivals(ranking));
        Assert.Equal(ranking.Ranking.OrderByDescending(static ranker => ranker.Score), ranking.Ranking);
    }

    [Fact]
    public void Rivals_go_on_for_who_looks_after_each_short_match()
    {
        var ranking = new LeaderBoardRankingInfo(ELeaderBoardGrade.Bronze, Noon.AddDays(1));
        // No step of 120 s reaches the interval of 300 s, so the time left over has to be carried
        // from call to call. Starting anew at each call would give no pass at all.
        for (int seconds = 0; seconds <= 600; seconds += 120) ranking.UpdateRanking(Noon.AddSeconds(seconds));
        Assert.Equal(60 + (2 * 6), SumOfRivals(ranking));
    }

    [Fact]
    public void The_player_climbs_by_what_he_has_earned_and_ahead_of_his_equals()
    {
        var ranking = new LeaderBoardRankingInfo(ELeaderBoardGrade.Bronze, Noon.AddDays(1));
        ranking.UpdateRanking(Noon);
        ranking.AddPlayerScore(ranking.Ranking[1].Score);
        // Added points don't count for the rank until the next UpdateRanking.
        Assert.False(ranking.IsEnablePromote());

        ranking.UpdateRanking(Noon);

        // He now equals the second rival and goes ahead of him. Rank 1 is possible too, if the
        // first two were equal.
        Assert.InRange(ranking.PlayerRank, 1, 2);
        Assert.True(ranking.IsEnablePromote());
        int points = ranking.Player.Score;
        ranking.UpdateRanking(Noon);
        // A second update at the same time must not add the earned points again.
        Assert.Equal(points, ranking.Player.Score);
        Assert.Equal(5, ranking.Ranking.Select(static ranker => ranker.NameID).Distinct().Count());
    }

    [Fact]
    public void Nobody_falls_below_nothing_and_nobody_leaves_the_last_grade_upwards()
    {
        var ranking = new LeaderBoardRankingInfo(ELeaderBoardGrade.Silver, Noon.AddDays(1));
        // One point puts him above all rivals, who are still at 0, so each change to them is a
        // loss of 9 that has to stop at 0.
        ranking.AddPlayerScore(1);
        ranking.UpdateRanking(Noon);
        ranking.UpdateRanking(Noon.AddDays(1));
        Assert.Equal((1, 0, false), (ranking.PlayerRank, SumOfRivals(ranking), ranking.IsEnablePromote()));
    }

    private static int SumOfRivals(LeaderBoardRankingInfo ranking) =>
        ranking.Ranking.Where(static ranker => !ranker.IsPlayer).Sum(static ranker => ranker.Score);
}
