namespace Coilrun.Talent;

/// <summary>What the board asks and calls.</summary>
/// <param name="Groups">What it shows, from the bottom up.</param>
/// <param name="GetState">What a talent means to the player now.</param>
/// <param name="Select">A talent was pressed.</param>
/// <param name="Close">He wants to leave.</param>
public sealed record TalentViewContext(
    IReadOnlyList<StageGroup> Groups, Func<Talent, TalentItemState> GetState, Action<TalentItemView> Select, Action Close);
