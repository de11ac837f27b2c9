namespace Economy;

/// <summary>Coins that come beside those of a match.</summary>
/// <param name="Name">Where from.</param>
/// <param name="IsLarge">Worth matches, not a part of one.</param>
/// <param name="Coins">All amounts that it can be.</param>
internal sealed record Gift(string Name, bool IsLarge, IReadOnlyList<long> Coins);
