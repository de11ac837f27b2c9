using System.Globalization;

namespace Economy;

/// <summary>Two weeks of half an hour a day: what is met when, and what the gifts of a day are worth.</summary>
internal static class GiftTable
{
    private const int Days = 14;

    /// <param name="players">Of each kind.</param>
    /// <param name="together">How many at the same time.</param>
    public static void Print(int players, ParallelOptions together)
    {
        var diaries = new Dictionary<string, GiftDiary[]>();
        foreach (bool watchesVideos in new[] { false, true })
        {
            var lives = new GiftDiary[players];
            Parallel.For(0, players, together, i => lives[i] = Live(watchesVideos, seed: i + 1));
            diaries[watchesVideos ? "with every video" : "free"] = lives;
        }

        foreach (var (name, lives) in diaries) PrintWorth(name, lives);
        PrintFirstDays(diaries);
    }

    private static GiftDiary Live(bool watchesVideos, int seed)
    {
        using var evenings = new Evenings(ESkill.Decent, watchesVideos, seed);
        for (int i = 0; i < Days * Evenings.MatchesADay; i++) evenings.PlayMatch();
        return evenings.Player.Gifts;
    }

    private static void PrintWorth(string name, GiftDiary[] lives)
    {
        string[] sources = [.. lives.SelectMany(static life => life.Days).SelectMany(static day => day.Gifts).Select(static gift => gift.From).Distinct()];
        Console.WriteLine($"{name,-16}  coins a match  videos  gifts in matches{string.Concat(sources.Select(static source => $"{source,12}"))}");
        for (int i = 0; i < Days; i++)
        {
            var day = Array.ConvertAll(lives, life => life.Days[i]);
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"day {i + 1,-12}  {day.Average(static one => one.Matches.Average()),13:F0}  {day.Average(static one => one.Gifts.Sum(static gift => gift.Videos)),6:F1}  {InMatches(static _ => true),16:F1}{string.Concat(sources.Select(source => $"{InMatches(gift => gift.From == source),12:F1}"))}"));

            double InMatches(Func<Gift, bool> which) => day.Average(one => one.InMatches(which));
        }

        Console.WriteLine();
    }

    private static void PrintFirstDays(Dictionary<string, GiftDiary[]> diaries)
    {
        Console.WriteLine($"first met on day (players)    {string.Concat(diaries.Keys.Select(static name => $"{name,-20}"))}");
        foreach (string what in diaries.Values.SelectMany(static lives => lives).SelectMany(static life => life.FirstDays.Keys).Distinct())
            Console.WriteLine($"{what,-30}{string.Concat(diaries.Values.Select(lives => $"{Tell(lives, what),-20}"))}");
    }

    private static string Tell(GiftDiary[] lives, string what)
    {
        int[] days = [.. lives.Where(life => life.FirstDays.ContainsKey(what)).Select(life => life.FirstDays[what]).Order()];
        if (days.Length == 0) return "never";
        string range = days[0] == days[^1] ? $"{days[0]}" : $"{days[0]} to {days[^1]}, mostly {days[days.Length / 2]}";
        return days.Length == lives.Length ? range : $"{range} ({days.Length} of {lives.Length})";
    }
}
