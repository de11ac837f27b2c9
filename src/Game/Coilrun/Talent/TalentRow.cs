namespace Coilrun.Talent;

/// <summary>A row of the board, with up to two talents.</summary>
/// <param name="Normal">The one on the stalk.</param>
/// <param name="NormalGap">So many rows lie between it and the one before it.</param>
/// <param name="Special">The one beside the stalk.</param>
/// <param name="SpecialGap">The same for that one.</param>
public sealed record TalentRow(Talent? Normal, int NormalGap, Talent? Special, int SpecialGap);
