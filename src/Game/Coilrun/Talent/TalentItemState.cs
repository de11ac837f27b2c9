namespace Coilrun.Talent;

/// <summary>What a talent means to the player now.</summary>
/// <param name="IsCompleted">He has learned it.</param>
/// <param name="HasGreenDot">He can learn it at once.</param>
/// <param name="IsMyTurn">Everything below it is learned.</param>
/// <param name="IsLocked">He hasn't come to its stage yet.</param>
public sealed record TalentItemState(bool IsCompleted, bool HasGreenDot, bool IsMyTurn, bool IsLocked);
