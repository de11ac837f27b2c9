using System.Globalization;
using Ostrel.Statics;

namespace Economy;

/// <summary>How far the league takes players who play more or less.</summary>
internal static class LeagueTable
{
    private static readonly int[] MatchesADay = [3, 6, 12, 25];

    public static void Print(int seasons)
    {
        using var game = ScreenlessGame.Open(seed: 1);
        Console.WriteLine("league: matches a day  last grade (seasons)            last rank  matches that moved up  days led");
        foreach (int matches in MatchesADay)
        {
            LeagueSeason[] all = [.. Enumerable.Range(1, seasons).Select(seed => LeagueSeason.Play(matches, seed))];
            string grades = string.Join(", ", all.CountBy(static season => season.Grade).OrderBy(static grade => grade.Key)
                .Select(static grade => $"{grade.Key} {grade.Value}"));
            int[] ranks = [.. all.Select(static season => season.Rank).Order()];
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{matches,21}  {grades,-30}  {ranks[seasons / 4],2} to {ranks[seasons * 3 / 4],2}  {all.Average(static season => season.Climbs),21:P0}  {all.Average(static season => season.First.Count(static match => match > 0)),8:F1}"));
        }
    }
}
