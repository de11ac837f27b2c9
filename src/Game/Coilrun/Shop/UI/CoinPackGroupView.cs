/*
 * Chooses which template each product of the coin section gets and under which parent it goes,
 * then moves the piggy bank to its place once created.
 */
using Coilrun.SessionEvent.Piggybank.UI;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>The packs of coins.</summary>
public sealed class CoinPackGroupView : PackGroupView
{
    private const string PATH_COIN_PACKAGE = "Shop/Package/CoinPackView";
    private const string PATH_PIGGYBANK_PACK_VIEW = "Shop/Package/PiggybankPackView";

    protected override string? PathOf(EProductName product) =>
        product == EProductName.piggybank ? PATH_PIGGYBANK_PACK_VIEW : PATH_COIN_PACKAGE;

    /// <summary>
    /// The piggy bank goes under the group itself, not into Section, because the sibling index set
    /// in OnCreated counts among the group's own children.
    /// </summary>
    protected override Transform HolderOf(EProductName product) => product == EProductName.piggybank ? Transform : Section;

    // The piggy bank lies between the title and the others.
    protected override void OnCreated(IShopPackView view)
    {
        base.OnCreated(view);
        if (view is PiggybankPackView bank) bank.Transform.SiblingIndex = 1;
    }
}
