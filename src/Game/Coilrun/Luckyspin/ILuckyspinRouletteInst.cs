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

    /// <summary>Until the next spin.</summary>
    TimeSpan CurrentCooltime { get; }

    /// <summary>It can be turned again today.</summary>
    bool HasCount { get; }

    /// <summary>Not yet, though.</summary>
    bool IsCooling { get; }
}
