using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>A section of the shop, with packs that belong together.</summary>
public interface IShopPackGroup
{
    /// <summary>Once: makes a view for each pack.</summary>
    void Init(IReadOnlyList<BaseIapPackage> packages, PackViewContext context);

    /// <summary>The shop opens: whatever may have changed since is asked again.</summary>
    void OnShow();

    /// <summary>Something waits here to be taken.</summary>
    bool HasNewPackage();

    /// <summary>Leafs to a pack. False when it isn't here.</summary>
    bool TryFocusByProduct(EProductName product);

    /// <summary>Leafs to the first pack that holds a skin.</summary>
    bool TryFocusBySkin(int skinID);

    /// <summary>Leafs to the first pack that holds a look of feed.</summary>
    bool TryFocusByFeedSkin(int feedSkinID);
}
