/*
 * Reads the half-time prizes from the database, draws one by weight and works out the levels a
 * video adds. PickReward replaces both the strip and the drawn prize, so the two belong to the
 * same round.
 */
using Coilrun.Util;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.AdBreak;

/// <summary>The prizes of half-time, and the one that was drawn last.</summary>
public sealed class HalfTimeModel
{
    private static readonly LogClassPrinter Printer = new("HalfTimeModel", "#fff8dc");

    /// <summary>
    /// The setting is in whole percent: 30 becomes 0.3.
    /// </summary>
    private readonly float _addLevelPercent = RemoteConfig.HT_LEVELUP_PERCENT.RemoteConfigAsInt() * 0.01f;
    private readonly int _addLevelMax = RemoteConfig.HT_LEVELUP_MAX.RemoteConfigAsInt();

    /// <summary>In the order of the strip.</summary>
    public IReadOnlyList<HalfTimeRewardData> RewardDatas { get; private set; } = [];

    public HalfTimeRewardData? RewardData { get; private set; }

    public void PickReward(int round)
    {
        // Read anew at each draw and sorted by order, which is how the cards stand on the strip.
        RewardDatas = [.. DataBase.GetValuesToList<HalfTimeRewardData>(DataBase.TYPE_BY.ID).OrderBy(row => row.order)];
        var picker = new WeightedRandomPicker<HalfTimeRewardData>();
        foreach (var row in RewardDatas) picker.Add(row, row.weight);
        // An empty table gives null instead of asking a picker that holds nothing.
        RewardData = RewardDatas.Count > 0 ? picker.RandomPick() : null;
        Printer.Log("PickReward", $"라운드{round}에 지급될 보상 타입 : {RewardData?.RewardType}");
    }

    public int GetRvAddedLevel(int playerLevel) => AdBreakRules.GetAddedLevels(playerLevel, _addLevelPercent, _addLevelMax);
}
