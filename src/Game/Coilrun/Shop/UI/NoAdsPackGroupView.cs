/*
 * Sorts the packs that end the ads into two places. SimpleOffer goes into RemoveAds and is
 * remembered in a field, while the others take the way of the paged base class. OnShow therefore
 * has to refresh both.
 */
using Engine;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>The packs that end the ads. The one that does nothing else stands apart.</summary>
public sealed class NoAdsPackGroupView : PagedPackGroupView
{
    private const string SIMPLE_OFFER_PACK_VIEW_PATH = "Shop/Package/SimpleOfferPackView";
    private const string MONEY_PACK_VIEW_PATH = "Shop/Package/MoneyPackView";
    private const string SNAKE_SNACK_PACK_VIEW_PATH = "Shop/Package/SnakeSnackPackView";

    private IShopPackView? _removeAdsPackage;

    /// <summary>Holds the one that stands apart. Set by the template.</summary>
    public RectTransform RemoveAds { get; init; } = null!;

    public override void OnShow()
    {
        base.OnShow();
        // The base class was never told of this view in OnCreated, so it is refreshed here. The
        // field is null when SimpleOffer isn't among the packs.
        _removeAdsPackage?.OnShow();
    }

    protected override string? PathOf(EProductName product) => product switch
    {
        EProductName.SimpleOffer => SIMPLE_OFFER_PACK_VIEW_PATH,
        EProductName.MoneyPack => MONEY_PACK_VIEW_PATH,
        EProductName.skinpack_snack => SNAKE_SNACK_PACK_VIEW_PATH,
        _ => null,
    };

    protected override Transform HolderOf(EProductName product) =>
        product == EProductName.SimpleOffer ? RemoveAds : base.HolderOf(product);

    protected override void OnCreated(IShopPackView view)
    {
        // The view's Package must be set by now, as it decides who keeps the view.
        if (view.Package.NameEnum == EProductName.SimpleOffer) _removeAdsPackage = view;
        else base.OnCreated(view);
    }
}
