/*
 * Plays evening after evening with one decent player who watches no videos, asks Firsts for news
 * after each match, and prints a line a day.
 */
namespace Economy;

/// <summary>What is new for a decent player on each of his first evenings.</summary>
internal static class NewsTable
{
    public static void Print(int days)
    {
        using var evenings = new Evenings(ESkill.Decent, watchesVideos: false, seed: 1);
        var firsts = new Firsts();
        while (true)
        {
            List<string> news = [];
            for (int i = 0; i < Evenings.MatchesADay; i++)
            {
                evenings.PlayMatch();
                news.AddRange(firsts.Look());
            }

            Console.WriteLine($"day {evenings.Ledger.Day,2}: {string.Join(", ", news)}");
            // Checked after printing and before sleeping, so days must be at least 1.
            if (evenings.Ledger.Day == days) return;
            evenings.Sleep();
        }
    }
}
