namespace Coilrun.AdBreak;

/// <summary>A weapon on the reel.</summary>
/// <param name="ID">The number of its row.</param>
/// <param name="IsFire">Otherwise it is ice.</param>
/// <param name="Count">Shots.</param>
public sealed record BoostChanceCard(int ID, bool IsFire, int Count);
