using System.Globalization;
using Coilrun.CoinReward;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.Shop;
using Ostrel.Statics;

namespace Economy;

/// <summary>
/// What each gift of coins is worth as players go on, in matches of that day: a small one a quarter to one, a large one two to four.
/// Below stands how much more the bank that one buys holds than the shop's coins for a dollar more. Whatever is off is marked.
/// </summary>
internal static class GiftTable
{
    private const int NameWidth = 26;
    private const int CellWidth = 10;
    private const int Week = 7; // days; the last one's gift is large

    private static readonly int[] Days = [1, 2, 4, 7, 11, 15, 21, 25, 29, 39, 49, 60];

    /// <param name="players">Of each skill. They watch no videos.</param>
    public static void Print(int players)
    {
        foreach (var skill in Enum.GetValues<ESkill>())
        {
            var lives = new Worth[players][];
            Parallel.For(0, players, i => lives[i] = [.. Live(skill, seed: i + 1)]);
            Console.WriteLine($"{$"{skill} players, day",-NameWidth}{string.Concat(Days.Select(static day => $"{day,CellWidth - 1} "))}".TrimEnd());
            foreach (var gift in lives.SelectMany(static life => life).GroupBy(static worth => worth.Name))
                Console.WriteLine($"{gift.Key,-NameWidth}{string.Concat(Days.Select(day => Cell([.. gift.Where(worth => worth.Day == day)])))}".TrimEnd());
            Console.WriteLine();
        }
    }

    private static IEnumerable<Worth> Live(ESkill skill, int seed)
    {
        using var evenings = new Evenings(skill, watchesVideos: false, seed);
        var (player, ledger) = (evenings.Player, evenings.Ledger);
        while (true)
        {
            for (int i = 0; i < Evenings.MatchesADay; i++) evenings.PlayMatch();
            int day = ledger.Day;
            if (Days.Contains(day))
            {
                double match = ledger.Gains.MeanOf(ECurrencySource.GameReward, day, day).Coins / Evenings.MatchesADay;
                var gifts = Gifts.Find((ELeaderBoardGrade)Math.Max(1, (int)player.League.Grade), player.Chapter).Append(DailyGift(ledger));
                foreach (var gift in gifts.Where(static gift => gift.Coins.Any(static coins => coins > 0)))
                    yield return new Worth(day, gift.Name, gift.IsLarge ? 2 : 0.25, gift.IsLarge ? 4 : 1, gift.Coins.Min() / match, gift.Coins.Max() / match);
                double bargain = CompareBank();
                yield return new Worth(day, "bank, in shop's coins", 1, double.MaxValue, bargain, bargain);
            }

            if (day == Days[^1]) yield break;
            evenings.Sleep();
        }
    }

    private static Gift DailyGift(Ledger ledger)
    {
        bool isLarge = ledger.Day % Week == 0;
        return new Gift(isLarge ? "daily gift, seventh" : "daily gift", isLarge, [(long)ledger.Gains.MeanOf(ECurrencySource.Attendance, ledger.Day, ledger.Day).Coins]);
    }

    private static double CompareBank()
    {
        var row = PiggybankIAPData.Datas[Math.Min(PiggybankEventManager.Instance.GetModel()?.CurrRound ?? 1, PiggybankIAPData.Datas.Count)];
        double coins = row.reward_multiple * CoinRewardManager.Instance.GetValue(ECoinRewardType.StageBased);
        return coins / ShopManager.Instance.GetIapPackage(EProductName.gold3)!.CalculateCoin();
    }

    private static string Cell(Worth[] worths)
    {
        if (worths is not [var first, ..]) return new string(' ', CellWidth);
        var (least, most) = (worths.Average(static worth => worth.Least), worths.Average(static worth => worth.Most));
        string range = least == most ? Short(least) : $"{Short(least)}-{Short(most)}";
        return $"{range}{(least < first.Floor || most > first.Ceiling ? '!' : ' ')}".PadLeft(CellWidth);

        string Short(double matches) => matches.ToString(first.Floor < 1 ? ".00" : "0.0", CultureInfo.InvariantCulture);
    }

    /// <param name="Day">On which it would come.</param>
    /// <param name="Name">Of the gift.</param>
    /// <param name="Floor">Wanted at least.</param>
    /// <param name="Ceiling">Wanted at most.</param>
    /// <param name="Least">What the smallest one is worth.</param>
    /// <param name="Most">What the largest one is.</param>
    private sealed record Worth(int Day, string Name, double Floor, double Ceiling, double Least, double Most);
}
