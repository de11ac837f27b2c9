namespace Ostrel.LaunchOps.Analytics;

/// <summary>Something that a player took from the Christmas shop.</summary>
/// <param name="ItemID">Its row.</param>
/// <param name="TotalCount">Exchanges of all items so far.</param>
/// <param name="Currency">What he has left to pay with.</param>
/// <param name="RewardType">What it is.</param>
/// <param name="Cost">Its price.</param>
/// <param name="Count">Exchanges of this item so far.</param>
public sealed record ChristmasExchange(int ItemID, int TotalCount, int Currency, int RewardType, int Cost, int Count);
