using Ostrel.Statics;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>The numbers of one round.</summary>
/// <param name="AccruePercent">How much of what a match pays goes in as well.</param>
/// <param name="Multiple">The round's goal in coins of a stage.</param>
/// <param name="DividePercents">What each of its piggies holds of that, in the order in which they are broken.</param>
public sealed record PiggybankRoundReward(int AccruePercent, int Multiple, IReadOnlyList<int> DividePercents)
{
    /// <summary>How many piggies it has.</summary>
    public int MaxRewardOrder => DividePercents.Count;

    /// <summary>What the tables say of a round. One that they don't know has no piggies.</summary>
    public static PiggybankRoundReward Find(EPiggybankPurchaseType purchaseType, int round)
    {
        if (purchaseType == EPiggybankPurchaseType.IAP && PiggybankIAPData.Datas.TryGetValue(round, out var row))
            return new PiggybankRoundReward(row.reward_accrue_per, row.reward_multiple, [100]);
        if (purchaseType == EPiggybankPurchaseType.RV && PiggybankRVData.Datas.TryGetValue(round, out var rows) && rows is [.., var last])
            return new PiggybankRoundReward(last.reward_accrue_per, last.reward_multiple, [.. rows.Select(static one => one.reward_divide_per)]);
        return new PiggybankRoundReward(0, 0, []);
    }

    /// <param name="order">Of the piggy, from 1.</param>
    public int GetDividePercent(int order) => DividePercents.ElementAtOrDefault(order - 1);
}
