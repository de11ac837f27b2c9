using Ostrel.Statics;

namespace Coilrun.Upgrade;

/// <summary>What the panel of upgrades asks and calls.</summary>
/// <param name="TryUpgrade">Sells the next level.</param>
/// <param name="GetInfo">What the next level makes of it.</param>
/// <param name="GetPrice">In coins.</param>
public sealed record UpgradeViewContext(Action<EUpgradeType> TryUpgrade, Func<EUpgradeType, string> GetInfo, Func<EUpgradeType, long> GetPrice);
