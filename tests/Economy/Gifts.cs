/*
 * Turns the game's reward tables into lists of coin amounts, one Gift for each source. Find goes
 * through wheels, league, race, half-time, missions, the chapter's chest and the market, and
 * yields each when the caller asks for it, so tables are read and amounts worked out during
 * enumeration, not at the call. CoinsOf keeps only the coin rows and leaves the amount to the
 * game's own reward code, so a source without coins yields a gift with an empty array.
 */
using Coilrun.GlobalReward;
using Coilrun.Mission;
using Ostrel.Statics;

namespace Economy;

/// <summary>What the tables give to the player of this moment.</summary>
internal static class Gifts
{
    private const int Chests = 3; // places of the league that win one

    /// <param name="league">His division.</param>
    /// <param name="chapter">Of missions, on which he works.</param>
    public static IEnumerable<Gift> Find(ELeaderBoardGrade league, IMissionChapterData chapter)
    {
        foreach (var wheel in LuckyspinRouletteData.GetDatasByGrade().Values)
        {
            // Splits the wheel's rows by value: 99 goes to the ordinary prizes, 100 to the best. A
            // lookup returns an empty group for a missing key, so a wheel without one of the two
            // kinds doesn't throw.
            var prizes = LuckyspinItemData.GetDataList(wheel.reward_group_id)!.ToLookup(static row => row.reward_value >= 100);
            string name = wheel.CostType == ELuckyspinCost.Free ? "wheel" : "wheel for a video";
            yield return new Gift(name, false, CoinsOf(prizes[false], static row => ((int)row.RewardType, row.reward_value)));
            yield return new Gift($"{name}, best", true, CoinsOf(prizes[true], static row => ((int)row.RewardType, row.reward_value)));
        }

        var places = LeaderBoardRankingData.GetRankDict(LeaderBoardGradeData.GetData(league)!.ranking_group)!;
        yield return new Gift("league", false, CoinsOf(places.Values.SelectMany(static rows => rows), static row => (row.reward_type, row.identifier)));
        // Only the first row of each place from 1 to 3 is followed, and its identifier is the key
        // of the list of rewards.
        yield return new Gift("league's chests", true, CoinsOf(
            Enumerable.Range(1, Chests).SelectMany(rank => LeaderBoardRewardData.GetDataList(places[rank][0].identifier)!),
            static row => (row.reward_type, row.value)));
        yield return new Gift("race", false, CoinsOf(RestaurantRewardData.GetDatas.Values, static row => (row.reward_type, row.reward_value)));
        yield return new Gift("half-time", false, CoinsOf(DataBase.GetValues<HalfTimeRewardData>(DataBase.TYPE_BY.ID), static row => (row.reward_type, row.reward_value)));
        yield return new Gift("missions", false, CoinsOf(MissionData.GetDataList(chapter.MissionGroup)!, static row => (row.reward_type, row.reward_value)));
        if (chapter.RewardType == EMissionRewardType.Box) yield return new Gift("chapter's chest", true, CoinsOfBox(chapter.RewardIdentifier));
        var boxes = ChristmasShopData.DataList.Where(static row => row.RewardType == EChristmasRewardType.Box).OrderBy(static row => row.cost).ToArray();
        // The order by cost makes boxes[^1] the dearest one. Without boxes the loop body never
        // runs, so that index isn't read.
        foreach (var box in boxes) yield return new Gift($"market for {box.cost}", box == boxes[^1], CoinsOfBox(box.identifier));
    }

    /// <summary>
    /// Each row counts twice, with its least and its greatest value: one from 50 to 80 goes in as
    /// 50 and 80, not as a draw between them.
    /// </summary>
    private static long[] CoinsOfBox(int box) => CoinsOf(
        GlobalBoxRewardData.GetDataList(box)!.SelectMany(static row => new[] { (row.reward_type, row.value_min), (row.reward_type, row.value_max) }),
        static reward => reward);

    // All tables of rewards number the kinds of coins alike.
    private static long[] CoinsOf<T>(IEnumerable<T> rows, Func<T, (int Type, int Value)> read) =>
        [.. rows.Select(read).Where(static reward => (EGlobalRewardType)reward.Type is >= EGlobalRewardType.Coin_Fixed and <= EGlobalRewardType.Coin_StageBased)
            .Select(static reward => GlobalRewardInst.CreateCommonReward((EGlobalRewardType)reward.Type, reward.Value).Value)];
}
