/*
 * Answers for one lucky spin wheel with fixed data. The grade sets its ID and its cost, and the
 * creator may set the spin count and the cooling flag.
 */
using Coilrun.Luckyspin;
using Ostrel.Statics;

namespace Samples.Coilrun.Luckyspin;

/// <summary>A wheel whose prizes have the longest texts.</summary>
internal sealed class SampleRoulette(ELuckyspinGrade grade) : ILuckyspinRouletteInst
{
    /// <summary>
    /// The position of a prize becomes its item ID, so the gems are item 1.
    /// </summary>
    private static readonly (ELuckyspinReward Type, int Value)[] Prizes =
    [
        (ELuckyspinReward.Coin_Fixed, 88_800), (ELuckyspinReward.Gem, 100), (ELuckyspinReward.Upgrade_Level, 1),
        (ELuckyspinReward.Skin_Random, 3), (ELuckyspinReward.Coin_Fixed, 200_000), (ELuckyspinReward.NoAds, 2),
        (ELuckyspinReward.Upgrade_Speed, 2), (ELuckyspinReward.Upgrade_Item, 1),
    ];

    public int ID => (int)grade;

    public ELuckyspinGrade GradeType => grade;

    /// <summary>
    /// Normal is free; any other grade costs RV.
    /// </summary>
    public ELuckyspinCost SpinCostType => grade == ELuckyspinGrade.Normal ? ELuckyspinCost.Free : ELuckyspinCost.RV;

    public IReadOnlyList<ILuckyspinItemInst> ItemList { get; } =
        [.. Prizes.Select(static (prize, index) => new WonItem { ID = index, RewardType = prize.Type, RewardValue = prize.Value })];

    public int SpinMaxCount => 3;

    public int DailySpinCount { get; init; }

    /// <summary>
    /// True up to a count of 2, false from 3.
    /// </summary>
    public bool HasCount => DailySpinCount < SpinMaxCount;

    /// <summary>
    /// Stays at 4 minutes 38 seconds, whatever IsCooling says.
    /// </summary>
    public TimeSpan CurrentCooltime => new(0, 4, 38);

    public bool IsCooling { get; init; }
}
