using System.Globalization;

namespace Economy;

/// <summary>What players who come each day are given, what it is worth to them, and when they meet what.</summary>
internal static class GiftTable
{
    public const int TwoWeeks = 14;

    private static readonly (EVideos Videos, string Name)[] Kinds =
        [(EVideos.None, "without videos"), (EVideos.ForGifts, "videos for gifts"), (EVideos.All, "every video")];

    /// <param name="days">Half an hour each.</param>
    /// <param name="skill">How well they play.</param>
    /// <param name="players">Of each kind.</param>
    /// <param name="together">How many at the same time.</param>
    public static void Print(int days, ESkill skill, int players, ParallelOptions together)
    {
        var diaries = new Dictionary<string, GiftDiary[]>();
        foreach (var (videos, name) in Kinds)
        {
            var lives = diaries[name] = new GiftDiary[players];
            Parallel.For(0, players, together, i => lives[i] = Live(days, skill, videos, seed: i + 1));
            PrintWorth(name, lives);
        }

        PrintFirstDays(diaries);
    }

    private static GiftDiary Live(int days, ESkill skill, EVideos videos, int seed)
    {
        using var evenings = new Evenings(skill, videos, seed);
        for (int i = 0; i < days * Evenings.MatchesADay; i++) evenings.PlayMatch();
        return evenings.Player.Gifts;
    }

    private static void PrintWorth(string name, GiftDiary[] lives)
    {
        string[] sources = [.. lives.SelectMany(static life => life.Days).SelectMany(static day => day.Gifts).Select(static gift => gift.From).Distinct().Order()];
        Console.WriteLine($"{name,-16}  coins a match  videos  gifts in matches{string.Concat(sources.Select(static source => $"{source,8}"))}");
        for (int i = 0; i < lives[0].Days.Count; i++) Console.WriteLine(Row($"day {i + 1}", [.. lives.Select(life => life.Days[i])]));
        Console.WriteLine(Row("a day", [.. lives.SelectMany(static life => life.Days)]));
        Console.WriteLine();

        string Row(string title, GiftDay[] days)
        {
            return string.Create(
                CultureInfo.InvariantCulture,
                $"{title,-16}  {days.Average(static day => day.Matches.Average()),13:F0}  {days.Average(static day => day.Gifts.Sum(static gift => gift.Videos)),6:F1}  {InMatches(static _ => true),16:F1}{string.Concat(sources.Select(source => $"{InMatches(gift => gift.From == source),8:F1}"))}");

            double InMatches(Func<Gift, bool> which) => days.Average(day => day.InMatches(which));
        }
    }

    private static void PrintFirstDays(Dictionary<string, GiftDiary[]> diaries)
    {
        Console.WriteLine($"{"first met on day",-32}{string.Concat(diaries.Keys.Select(static name => $"{name,-36}"))}");
        foreach (string what in diaries.Values.SelectMany(static lives => lives).SelectMany(static life => life.FirstDays.Keys).Distinct().Order(StringComparer.Ordinal))
            Console.WriteLine($"{what,-32}{string.Concat(diaries.Values.Select(lives => $"{Tell(lives, what),-36}"))}");
    }

    private static string Tell(GiftDiary[] lives, string what)
    {
        int[] days = [.. lives.Where(life => life.FirstDays.ContainsKey(what)).Select(life => life.FirstDays[what]).Order()];
        if (days.Length == 0) return "never";
        string range = days[0] == days[^1] ? $"{days[0]}" : $"{days[0]} to {days[^1]}, half by {days[days.Length / 2]}";
        return days.Length == lives.Length ? range : $"{days.Length} of {lives.Length}: {range}";
    }
}
