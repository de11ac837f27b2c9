using Coilrun.Util;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Statics;

namespace Coilrun.Luckyspin;

/// <summary>A wheel with its prizes and its spins of the day, which it counts by the device's clock.</summary>
public sealed class LuckyspinRouletteInst : ILuckyspinRouletteInst
{
    private const int DevWeight = 100;

    private readonly LuckyspinRouletteData _rawData;
    private readonly RouletteState _state;
    private readonly TimeSpan _cooltime;
    private readonly WeightedRandomPicker<LuckyspinItemInst> _picker = new();

    public LuckyspinRouletteInst(LuckyspinRouletteData rawData, RouletteState state, int spinMaxCount, TimeSpan cooltime)
    {
        (_rawData, _state, SpinMaxCount, _cooltime) = (rawData, state, spinMaxCount, cooltime);
        List<LuckyspinItemInst> items =
            [.. (LuckyspinItemData.GetDataList(rawData.reward_group_id) ?? []).Select(static row => new LuckyspinItemInst(row))];
        ItemList = items;
        // Whoever tries out a wheel wants to see all of its prizes.
        foreach (var item in items) _picker.Add(item, BuildSetting.IS_DEV ? DevWeight : item.Weight);
    }

    public int ID => _rawData.unique_id;

    public ELuckyspinGrade GradeType => _rawData.GradeType;

    public ELuckyspinCost SpinCostType => _rawData.CostType;

    public IReadOnlyList<ILuckyspinItemInst> ItemList { get; }

    public int SpinMaxCount { get; }

    public int DailySpinCount => _state.SpinCounter.CountToday(Now, ConstVariables.PivotHour);

    public bool HasCount => DailySpinCount < SpinMaxCount;

    public TimeSpan CurrentCooltime => _state.Cooltimer.CurrentCooltime(Now, _cooltime);

    // The first spin of a day never waits.
    public bool IsCooling => DailySpinCount > 0 && _state.Cooltimer.CheckCooling(Now, _cooltime);

    private static DateTime Now => Host.Current.Clock.LocalNow;

    /// <summary>Draws a prize and counts the spin. A wheel without prizes gives none and counts nothing.</summary>
    public ILuckyspinItemInst? Spin()
    {
        if (ItemList.Count == 0 || _picker.RandomPick() is not { } item) return null;
        _state.SpinCounter.AddCount(Now, ConstVariables.PivotHour);
        _state.Cooltimer.LastTime = Now;
        return item;
    }
}
