using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>The numbers of one round.</summary>
/// <param name="AccruePercent">How much of what a match pays goes in as well.</param>
/// <param name="Multiple">The round's goal in coins of a stage.</param>
/// <param name="DividePercents">What each of its piggies holds of that, in the order in which they are broken.</param>
public sealed record PiggybankRoundReward(int AccruePercent, int Multiple, IReadOnlyList<int> DividePercents)
{
    private static readonly LogClassPrinter Printer = new("PiggybankRoundReward", "#FFFF22");

    /// <summary>How many piggies it has.</summary>
    public int MaxRewardOrder => DividePercents.Count;

    /// <summary>How many rounds there are: so many as are wanted, but none without piggies.</summary>
    public static int CountRounds(int wanted)
    {
        int known = Math.Min(PiggybankRVData.Datas.Count, PiggybankIAPData.Datas.Count);
        if (wanted > known) Printer.Error("CountRounds", $"차수 데이터 초기화 실패, 차수 : {known + 1}");
        return Math.Min(wanted, known);
    }

    /// <summary>What the tables say of a round. One that they don't know has no piggies.</summary>
    public static PiggybankRoundReward Find(EPiggybankPurchaseType purchaseType, int round)
    {
        if (purchaseType == EPiggybankPurchaseType.IAP && PiggybankIAPData.Datas.TryGetValue(round, out var row))
            return new PiggybankRoundReward(row.reward_accrue_per, row.reward_multiple, [100]);
        if (purchaseType == EPiggybankPurchaseType.RV && PiggybankRVData.Datas.TryGetValue(round, out var rows) && rows is [.., var last])
            return new PiggybankRoundReward(last.reward_accrue_per, last.reward_multiple, [.. rows.Select(static one => one.reward_divide_per)]);
        return new PiggybankRoundReward(0, 0, []);
    }

    /// <param name="order">The place of the piggy, from 1.</param>
    public int GetDividePercent(int order) => DividePercents.ElementAtOrDefault(order - 1);
}
