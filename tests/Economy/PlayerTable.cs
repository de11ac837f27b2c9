/*
 * Simulates many players of each skill, with and without videos, and prints their averages,
 * followed by a line for each kind that measures the goals. Live plays one player to the end and
 * reduces him to a Life, from which Row and Goals take all their figures. The lines of goals are
 * collected first and printed below the table, so that it stays in one piece.
 */
using System.Globalization;
using Coilrun.SkinShop;
using Coilrun.UserData;

namespace Economy;

/// <summary>How players of different skill get on, and whether the goals for all of them hold.</summary>
internal static class PlayerTable
{
    public const int Matches = 200;
    private const int FirstHour = 24; // matches
    /// <summary>
    /// Compared with &gt;, as LongWait is: five lost tries still pass, six don't.
    /// </summary>
    private const int LongRow = 5; // lost tries
    private const int LongWait = 5; // matches

    /// <param name="players">Of each kind.</param>
    /// <param name="together">How many at the same time.</param>
    public static void Print(int players, ParallelOptions together)
    {
        Console.WriteLine($"after {Matches} matches      stage upgrades talents skins chapters points  longest wait  lost in a row  coins from and into, in thousands");
        var goals = new List<string>();
        foreach (var skill in Enum.GetValues<ESkill>())
        {
            foreach (var videos in new[] { EVideos.None, EVideos.All })
            {
                var lives = new Life[players];
                // Each run writes only its own slot, so no lock is needed, and the seed depends on
                // the index alone, so the order in which runs finish doesn't matter. All kinds get
                // the same seeds.
                Parallel.For(0, players, together, i => lives[i] = Live(skill, videos, seed: i + 1));
                string name = $"{skill}{(videos == EVideos.All ? " with videos" : "")}";
                Console.WriteLine(Row(name, lives));
                goals.Add(Goals(name, lives));
            }
        }

        Console.WriteLine();
        foreach (string line in goals) Console.WriteLine(line);
    }

    private static Life Live(ESkill skill, EVideos videos, int seed)
    {
        using var evenings = new Evenings(skill, videos, seed);
        for (int i = 0; i < Matches; i++) evenings.PlayMatch();
        var player = evenings.Player;
        // Stage and skins come from the managers of the running game, so they are read as plain
        // numbers before evenings is disposed.
        return new Life(player, UserDataManager.Stage.StageNumber, player.UpgradeCount, SkinShopManager.Instance.HasSkinCount);
    }

    private static string Row(string name, Life[] lives)
    {
        // The first player's keys decide which coins are listed. Whoever lacks one of them counts
        // as 0 in its average.
        string coins = string.Join(", ", lives[0].Player.Coins.Keys.Select(what =>
            string.Create(CultureInfo.InvariantCulture, $"{what} {lives.Average(life => life.Player.Coins.GetValueOrDefault(what)) / 1000:F0}")));
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{name,-21} {Mean(static life => life.Stage),5:F0} {Mean(static life => life.Upgrades),8:F0} {Mean(static life => life.Player.TalentCount),7:F0} {Mean(static life => life.Skins),5:F0} {Mean(static life => life.Player.Chapters),8:F0} {Mean(static life => life.Player.AchievementPoints),6:F0}  {Mean(static life => life.LongestWait(FirstHour)),12:F1}  {Mean(static life => life.LongestRow),13:F1}  {coins}");

        double Mean(Func<Life, double> value) => lives.Average(value);
    }

    /// <summary>
    /// For the row of losses, each player gives one visit for each stage up to his last, and stages
    /// 1 to 10, 11 to 20 and so on form groups. A group counts from five visits a player on
    /// average: with 20 players a full one has 200, and 100 are enough. The group with the greatest
    /// share of unlucky visits is reported by its first stage.
    /// </summary>
    private static string Goals(string name, Life[] lives)
    {
        // Each player's share of early matches that brought news, in ascending order, so first[0]
        // is the unluckiest.
        var first = lives.Select(static life => life.Player.News.Take(FirstHour).Average(static news => news.Length > 0 ? 1.0 : 0)).Order().ToArray();
        // Of ten stages together, or a handful of players would tell nothing.
        var (stage, unlucky) = Enumerable.Range(1, lives.Max(static life => life.Stage))
            .SelectMany(stage => lives.Where(life => life.Stage >= stage).Select(life => (stage, isUnlucky: life.RowOn(stage) > LongRow)))
            .GroupBy(static visit => (visit.stage - 1) / 10)
            .Where(visits => visits.Count() >= lives.Length * 5)
            .Select(static visits => ((visits.Key * 10) + 1, visits.Average(static visit => visit.isUnlucky ? 1.0 : 0)))
            .MaxBy(static visits => visits.Item2);
        double longWaits = lives.Average(static life => life.LongestWait(FirstHour) > LongWait ? 1.0 : 0);
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{name,-21} first hour: something new after {first.Average():P0} of the matches, {first[0]:P0} for the unluckiest; more than {LongRow} lost in a row: {unlucky:P0} on stages from {stage} on; later ever waited more than {LongWait} matches: {longWaits:P0}");
    }

    private sealed record Life(SimulatedPlayer Player, int Stage, int Upgrades, int Skins)
    {
        /// <summary>
        /// Losses has 0 for a won match, which is left out here. The stages 3, 3, 0, 4 give 2, and
        /// a player who never lost gives 0.
        /// </summary>
        public int LongestRow => Player.Losses.Distinct().Where(static stage => stage > 0).Select(RowOn).DefaultIfEmpty().Max();

        public int RowOn(int stage) => Player.Losses.Count(lost => lost == stage);

        /// <summary>
        /// The longest run of matches without news, leaving out the first ones. News counts of 1,
        /// 0, 0, 2, 0 make the wait 0, 1, 2, 0, 1, so the result is 2.
        /// </summary>
        public int LongestWait(int after)
        {
            int longest = 0, wait = 0;
            foreach (var news in Player.News.Skip(after)) longest = Math.Max(longest, wait = news.Length > 0 ? 0 : wait + 1);
            return longest;
        }
    }
}
