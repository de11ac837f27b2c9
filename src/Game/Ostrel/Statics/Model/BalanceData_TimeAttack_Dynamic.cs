namespace Ostrel.Statics;

/// <summary>The numbers of a match whose arena grows with the player.</summary>
public sealed class BalanceData_TimeAttack_Dynamic : BalanceData;
