/*
 * Simulates many collectors and prints how many skins they own after certain days, and from which
 * sources. Live plays one life in a game of its own and returns a snapshot for each of those days,
 * with the skins still missing at the end. Print runs the lives in parallel, averages the
 * snapshots and lists the skins that every life lacks.
 */
using Coilrun.Skin;
using Coilrun.SkinShop;
using Ostrel.Statics;
using Ostrel.Util;

namespace Economy;

/// <summary>How a collection grows, and what is missing in the end.</summary>
internal static class CollectorTable
{
    /// <summary>
    /// Must rise: the last one ends a life, and Moments[i] belongs to Days[i].
    /// </summary>
    private static readonly int[] Days = [1, 7, 30, 90];

    /// <param name="collectors">How many live through it, each by his own chance.</param>
    /// <param name="together">How many at the same time.</param>
    public static void Print(int collectors, ParallelOptions together)
    {
        var lives = new Life[collectors];
        // Each life writes only its own slot, so no lock is needed, and its seed depends on the
        // index, not on the thread.
        Parallel.For(0, collectors, together, i => lives[i] = Live(seed: i + 1));
        Console.WriteLine("after  skins (fewest to most)  from");
        for (int i = 0; i < Days.Length; i++)
        {
            var then = Array.ConvertAll(lives, life => life.Moments[i]);
            // The first life's keys serve for all, since Collector enters each source daily, even
            // with no finds. At least one collector is needed.
            string sources = string.Join(", ", then[0].Finds.Keys.Select(source => $"{source} {then.Average(moment => moment.Finds[source]):F0}"));
            Console.WriteLine(
                $"{Days[i],3} d  {then.Average(static moment => moment.Skins),5:F0} ({then.Min(static moment => moment.Skins)} to {then.Max(static moment => moment.Skins)})".PadRight(32) + sources);
        }

        var never = lives.Select(static life => life.Missing).Aggregate(static (all, more) => [.. all.Intersect(more)]);
        foreach (var way in never.GroupBy(static skin => skin.Way))
            Console.WriteLine($"Nobody got, {way.Key}: {string.Join(", ", way.Select(static skin => skin.Name))}");
    }

    private static Life Live(int seed)
    {
        using var host = ScreenlessGame.Open(seed);
        var (collector, moments) = (new Collector(), new List<Moment>());
        for (int day = 1; day <= Days[^1]; day++)
        {
            collector.LiveADay();
            // Copies the finds, as the collector goes on counting in the same dictionary;
            // otherwise day 1 would show the numbers of day 90.
            if (Days.Contains(day)) moments.Add(new Moment(SkinShopManager.Instance.HasSkinCount, new(collector.Finds)));
        }

        // Runs only when the list below is filled, which is still before the host is disposed.
        var missing = SkinShopManager.Instance.SkinShopDataList.Where(static row => !SkinShopManager.Instance.HasSkin(row.skin_id));
        return new Life(moments, [.. missing.Select(static row => new Skin(SkinManager.Instance.GetSkinItem(row.skin_id)!.Name.Locale(), WayTo(row)))]);
    }

    private static string WayTo(SkinShopData row) =>
        AchievementReward.Datas.Values.Any(reward => reward.RewardType == EGlobalRewardType.TargetSkin && reward.reward_value == row.skin_id)
            ? "for achievement points" : row.UnlockType.ToString();

    private sealed record Life(List<Moment> Moments, List<Skin> Missing);

    private sealed record Moment(int Skins, Dictionary<string, int> Finds);

    /// <summary>
    /// Being a record, it is equal by name and way, which lets Intersect match skins from different
    /// lives.
    /// </summary>
    private sealed record Skin(string Name, string Way);
}
