/*
 * Plays whole seasons of the league for several numbers of matches a day and prints one line for
 * each number. Play uses a fresh League for each season, but all seasons share one open game and
 * its source of chance, so the order of the runs affects the figures.
 */
using System.Globalization;
using Engine;
using Ostrel.Statics;

namespace Economy;

/// <summary>How far the league takes decent players who play more or less.</summary>
internal static class LeagueTable
{
    private const int Stage = 20;
    private const int SeasonDays = 7;

    private static readonly int[] MatchesADay = [3, 6, 12, 25];
    private static readonly DateTime FirstEvening = new(2026, 6, 1, 18, 0, 0, DateTimeKind.Utc);
    private static readonly TimeSpan MatchTime = TimeSpan.FromMinutes(3);

    public static void Print(int seasons)
    {
        using var game = ScreenlessGame.Open(seed: 1);
        Console.WriteLine("league: matches a day  last grade (seasons)            last rank  matches that moved up  days led");
        foreach (int matches in MatchesADay)
        {
            Season[] all = [.. Enumerable.Range(0, seasons).Select(_ => Play(matches))];
            string grades = string.Join(", ", all.CountBy(static season => season.Grade).OrderBy(static grade => grade.Key)
                .Select(static grade => $"{grade.Key} {grade.Value}"));
            // Sorted so that the quartiles can be read by index: of 20 seasons, the ranks at 5 and
            // 15 are printed. At least one season is needed, for the averages too.
            int[] ranks = [.. all.Select(static season => season.Rank).Order()];
            double climbs = all.Average(season => (double)season.Climbs / (SeasonDays * matches));
            double daysLed = all.Average(static season => season.DaysLed);
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{matches,21}  {grades,-30}  {ranks[seasons / 4],2} to {ranks[seasons * 3 / 4],2}  {climbs,21:P0}  {daysLed,8:F1}"));
        }
    }

    /// <summary>
    /// The league must be visited before the day's matches, since that closes the day before and
    /// opens the new ranking. The last day isn't closed, so Grade is the one he played in on it,
    /// without a promotion that he may have earned.
    /// </summary>
    private static Season Play(int matchesADay)
    {
        var league = new League();
        int climbs = 0, daysLed = 0;
        for (int day = 0; day < SeasonDays; day++)
        {
            var now = FirstEvening.AddDays(day);
            league.Visit(now);
            bool hasLed = false;
            for (int match = 0; match < matchesADay; match++)
            {
                int before = league.Rank;
                // The time moves on before it is passed, so the first match ends at 18:03 and the
                // 25th at 19:15.
                league.AddMatch(MatchFigures.Draw(ESkill.Decent, Stage, owned: 0, Host.Current.Chance).Place, now += MatchTime);
                // A smaller rank is a better one.
                if (league.Rank < before) climbs++;
                hasLed |= league.Rank == 1;
            }

            if (hasLed) daysLed++;
        }

        return new Season(league.Grade, league.Rank, climbs, daysLed);
    }

    /// <param name="Grade">On the last day.</param>
    /// <param name="Rank">On its evening.</param>
    /// <param name="Climbs">Matches after which he stood higher than before.</param>
    /// <param name="DaysLed">On which he was first at some time.</param>
    private sealed record Season(ELeaderBoardGrade Grade, int Rank, int Climbs, int DaysLed);
}
