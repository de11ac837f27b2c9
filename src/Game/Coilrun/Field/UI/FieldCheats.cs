namespace Coilrun.Field;

/// <summary>What developers may do in a running match.</summary>
public sealed record FieldCheats(Action KillSelf, Action LevelUpSelf, Action TimeOver);
