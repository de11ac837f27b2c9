using Ostrel.Statics;

namespace Coilrun.Luckyspin;

/// <summary>A wheel as it is shown.</summary>
public interface ILuckyspinRouletteInst
{
    int ID { get; }

    ELuckyspinGrade GradeType { get; }

    ELuckyspinCost SpinCostType { get; }

    /// <summary>One for each field, in their order.</summary>
    IReadOnlyList<ILuckyspinItemInst> ItemList { get; }

    /// <summary>How often it can be turned a day.</summary>
    int SpinMaxCount { get; }

    int DailySpinCount { get; }

    /// <summary>The time until the next spin.</summary>
    TimeSpan CurrentCooltime { get; }

    /// <summary>It can be turned again today.</summary>
    bool HasCount { get; }

    /// <summary>It has to wait before the next spin.</summary>
    bool IsCooling { get; }
}
