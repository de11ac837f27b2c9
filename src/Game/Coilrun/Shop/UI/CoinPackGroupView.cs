using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>The packs of coins.</summary>
public sealed class CoinPackGroupView : PackGroupView
{
    private const string PATH_COIN_PACKAGE = "Shop/Package/CoinPackView";

    // The piggy bank comes with its event.
    protected override string? PathOf(EProductName product) => product == EProductName.piggybank ? null : PATH_COIN_PACKAGE;
}
