using Ostrel.Statics;

namespace Coilrun.BoostItem;

/// <summary>What the choice of boosts shows and calls.</summary>
/// <param name="Types">The kinds, from left to right.</param>
/// <param name="Buffs">How strong each of them is.</param>
/// <param name="Select">Takes one along, or leaves it here again.</param>
/// <param name="ShowShop">Leads to more of a kind.</param>
public sealed record BoostItemViewContext(
    IReadOnlyList<EBoostType> Types,
    IReadOnlyDictionary<EBoostType, BoostItemBuff> Buffs,
    Action<EBoostType> Select,
    Action<EBoostType> ShowShop);
