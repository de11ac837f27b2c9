/*
 * Simulates players of each skill and prints, for each skill, mean daily gains and uses by source,
 * then a line of averages for the end of each phase. Print cuts the season into phases and runs
 * two groups of lives in parallel. Live plays one player's evenings up to the last day and returns
 * his ledger with a snapshot per phase end. Describe reads the game's managers, so it has to run
 * while that player's game is still open; the printing works from the finished lives alone.
 */
using System.Globalization;
using Coilrun.BoostItem;
using Coilrun.FeedShop;
using Coilrun.SkinShop;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Ostrel.Statics;

namespace Economy;

/// <summary>
/// What players of each skill got from where in their first weeks, what they spent it on, and how far it took them: first those who
/// watch no videos, then those who watch a few.
/// </summary>
internal static class SeasonTable
{
    private const int CellWidth = 6;

    private static readonly int[] Phases = [7, 30]; // their last days; the last phase ends with the season

    /// <param name="days">Half an hour each.</param>
    /// <param name="players">Of each kind.</param>
    public static void Print(int days, int players)
    {
        // Drops the phases that the season doesn't outlast: 60 days give ends at 7, 30 and 60, 30
        // days at 7 and 30, and 5 days only at 5.
        int[] ends = [.. Phases.Where(end => end < days), days];
        foreach (var skill in Enum.GetValues<ESkill>())
        {
            var lives = new Life[2 * players];
            // Each run writes only its own slot, so it doesn't matter which ends first. With 3
            // players, slots 0 to 2 get seeds 1 to 3 without videos, and slots 3 to 5 the same
            // seeds with them.
            Parallel.For(0, lives.Length, i => lives[i] = Live(skill, i >= players, ends, seed: (i % players) + 1));
            Print(skill, ends, [.. lives.Take(players)], [.. lives.Skip(players)]);
        }
    }

    private static Life Live(ESkill skill, bool watchesVideos, int[] ends, int seed)
    {
        using var evenings = new Evenings(skill, watchesVideos, seed);
        var moments = new List<Dictionary<string, double>>();
        while (true)
        {
            for (int i = 0; i < Evenings.MatchesADay; i++) evenings.PlayMatch();
            // Checked after the day's matches and before Sleep, so that a snapshot includes the
            // whole day it is named after.
            if (ends.Contains(evenings.Ledger.Day)) moments.Add(Describe(evenings));
            if (evenings.Ledger.Day == ends[^1]) return new Life(evenings.Ledger, moments);
            evenings.Sleep();
        }
    }

    private static Dictionary<string, double> Describe(Evenings evenings)
    {
        var (player, ledger) = (evenings.Player, evenings.Ledger);
        // Coins per match on this day alone. An upgrade for 3000 at 500 a match is 6 matches away.
        double match = ledger.Gains.MeanOf(ECurrencySource.GameReward, ledger.Day, ledger.Day).Coins / Evenings.MatchesADay;
        // A place of 0 means that no race has ended yet. The losses are counted by stage and the
        // worst stage is shown: 0, 2, 2, 0, 3 gives 2.
        return new()
        {
            ["stage"] = UserDataManager.Stage.StageNumber,
            ["upgrades"] = player.UpgradeCount,
            ["matches for the next"] = UpgradeManager.Instance.GetPrice(EUpgradeType.Level) / match,
            ["talents"] = player.TalentCount,
            ["skins"] = SkinShopManager.Instance.HasSkinCount,
            ["feeds"] = FeedShopManager.Instance.HasFeedCount,
            ["chapters"] = player.Chapters,
            ["points"] = player.AchievementPoints,
            ["league"] = (int)player.League.Highest,
            ["place in races"] = player.Races.Places.DefaultIfEmpty().Average(),
            ["coins"] = UserDataManager.Wallet.Coin,
            ["gems"] = UserDataManager.Wallet.Gem,
            ["lost in a row"] = player.Losses.Where(static stage => stage > 0).CountBy(static stage => stage).Max(static stage => stage.Value),
            ["boosts if none is used"] = Enum.GetValues<EBoostType>().Max(BoostItemManager.Instance.GetItemCount),
            ["videos a day"] = (double)evenings.VideosWatched / ledger.Day,
        };
    }

    private static void Print(ESkill skill, int[] ends, params Life[][] kinds)
    {
        // Each phase begins on the day after the one before it: 7, 30, 60 become 1-7, 8-30, 31-60.
        var phases = ends.Select((end, i) => (First: i == 0 ? 1 : ends[i - 1] + 1, Last: end)).ToArray();
        int width = phases.Length * CellWidth;
        PrintRow($"{skill} players,", kinds.Select(_ => "1000 coins".PadRight(width + 1) + "gems".PadRight(width + 1) + "skins".PadRight(width)));
        string days = string.Concat(phases.Select(static phase => $"{phase.First}-{phase.Last}".PadLeft(CellWidth)));
        PrintRow("each day of", kinds.Select(_ => $"{days} {days} {days}"));
        PrintBooks("", static life => life.Ledger.Gains);
        PrintBooks("- ", static life => life.Ledger.Uses);
        foreach (var lives in kinds)
            for (int i = 0; i < ends.Length; i++) Console.WriteLine($"day {ends[i]}: {Describe([.. lives.Select(life => life.Moments[i])])}");
        Console.WriteLine();

        void PrintBooks(string sign, Func<Life, Book> choose)
        {
            var books = Array.ConvertAll(kinds, lives => Array.ConvertAll(lives, life => choose(life)));
            // Sources are gathered from both kinds of players, so that one which only video
            // watchers have still gets a single row with cells on both sides.
            foreach (var source in books.SelectMany(static all => all).SelectMany(static book => book.Sources).Distinct().Order())
            {
                PrintRow(sign + source, books.Select(all =>
                {
                    var means = Array.ConvertAll(phases, phase =>
                        all.Aggregate(default(Amounts), (sum, book) => sum + book.MeanOf(source, phase.First, phase.Last)) / all.Length);
                    // Coins are shown in thousands, as the heading says: 20 a day are 0.02, which
                    // rounds to zero and leaves the cell blank.
                    return $"{Cells(means, static mean => mean.Coins / 1000)} {Cells(means, static mean => mean.Gems)} {Cells(means, static mean => mean.Skins)}";
                }));
            }
        }
    }

    private static void PrintRow(string title, IEnumerable<string> kinds) => Console.WriteLine($"{title,-18}{string.Join("   ", kinds)}".TrimEnd());

    // Nothing where there is nothing.
    private static string Cells(Amounts[] means, Func<Amounts, double> amount) =>
        string.Concat(means.Select(mean => string.Create(CultureInfo.InvariantCulture, $"{amount(mean):0.#;;.}").PadLeft(CellWidth)));

    /// <summary>
    /// The names come from the first player's snapshot and are looked up in the others, so all must
    /// have the same keys.
    /// </summary>
    private static string Describe(Dictionary<string, double>[] moments) => string.Join(", ", moments[0].Keys.Select(what =>
        string.Create(CultureInfo.InvariantCulture, $"{what} {moments.Average(moment => moment[what]):0.#}")));

    /// <param name="Ledger">All that came and went.</param>
    /// <param name="Moments">How far he had come at the end of each phase.</param>
    private sealed record Life(Ledger Ledger, List<Dictionary<string, double>> Moments);
}
