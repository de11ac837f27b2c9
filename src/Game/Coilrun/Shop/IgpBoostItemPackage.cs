using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>Boosts to begin a match with.</summary>
public sealed class IgpBoostItemPackage(ShopIgpData row) : BaseIgpPackage(row);
