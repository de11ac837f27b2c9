namespace Coilrun.Talent;

/// <summary>What a stage unlocks, from the bottom up.</summary>
public sealed record StageGroup(int Stage, IReadOnlyList<TalentRow> Rows);
