using Coilrun.LeaderBoard;
using Engine;
using Ostrel.Statics;

namespace Economy;

/// <summary>A week in the league of somebody who plays his matches in the evening and closes each day when he comes back.</summary>
/// <param name="Grade">On the last day.</param>
/// <param name="Rank">At its end.</param>
/// <param name="Climbs">The share of his matches after which he stood higher than before.</param>
/// <param name="First">The match of each day after which he first led, 0 on days on which he never did.</param>
internal sealed record LeagueSeason(ELeaderBoardGrade Grade, int Rank, double Climbs, int[] First)
{
    private const int Days = 7;

    private static readonly DateTime Begin = new(2026, 6, 1);
    private static readonly TimeSpan Evening = TimeSpan.FromHours(18);
    private static readonly TimeSpan MatchTime = TimeSpan.FromMinutes(3);

    // Where a decent player came in the arena, in matches that Balance played in the stages 12 and 25.
    private static readonly int[] Places =
        [2, 1, 38, 3, 2, 1, 2, 2, 2, 1, 24, 3, 2, 2, 2, 2, 4, 4, 2, 7, 4, 4, 2, 2, 2, 4, 3, 6, 4, 3, 3, 4];

    public static LeagueSeason Play(int matchesADay, int seed)
    {
        Host.Current.Chance.Seed(seed);
        var grade = ELeaderBoardGrade.Bronze;
        int climbs = 0;
        int[] first = new int[Days];
        for (int day = 0; ; day++)
        {
            var today = Begin.AddDays(day);
            var ranking = new LeaderBoardRankingInfo(grade, today.AddDays(1));
            for (int match = 1; match <= matchesADay; match++)
            {
                int before = ranking.PlayerRank;
                ranking.AddPlayerScore(DrawScore());
                ranking.UpdateRanking(today + Evening + (match * MatchTime));
                if (ranking.PlayerRank < before) climbs++;
                if (ranking.PlayerRank == 1 && first[day] == 0) first[day] = match;
            }

            ranking.UpdateRanking(today.AddDays(1) + Evening);
            if (day == Days - 1) return new LeagueSeason(grade, ranking.PlayerRank, (double)climbs / (Days * matchesADay), first);
            if (ranking.IsEnablePromote()) grade++;
        }
    }

    private static int DrawScore()
    {
        var row = LeaderBoardScoreData.GetScoreData(DrawPlace())!;
        return Host.Current.Chance.Range(row.min_score, row.max_score + 1);
    }

    private static int DrawPlace() => Places[Host.Current.Chance.Range(0, Places.Length)];
}
