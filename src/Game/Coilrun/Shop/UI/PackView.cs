using Engine;
using Engine.Content;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>One pack with the button that sells it. What it looks like is the matter of its template.</summary>
[OwnPlace(typeof(RectTransform))]
public abstract class PackView : Component, IShopPackView
{
    private PackViewContext? _context;

    /// <summary>Set by the template like the setting below.</summary>
    public PackagePurchaseButton PurchaseButton { get; init; } = null!;

    /// <summary>Percent by which the price is said to be lower than it was; 0 says nothing.</summary>
    public int DiscountRate { get; init; }

    public BaseIapPackage Package { get; private set; } = null!;

    public ActiveTimer? ActiveChecker => Package.ActiveChecker;

    public void Init(BaseIapPackage package, PackViewContext context)
    {
        if (_context is not null) return;
        (Package, _context) = (package, context);
        PurchaseButton.Init(package, () => context.OnClickPurchase(this, package), context.RefreshNavigationRedDot, DiscountRate);
        ShowContents(package);
        OnShow();
    }

    public void OnShow()
    {
        if (_context is not { } context) return;
        RefreshRewardUI();
        PurchaseButton.RefreshPrice();
        // It may have been bought elsewhere since.
        context.OnCreateView(Package, status =>
        {
            if (!this.IsGone()) ShowStatus(status);
        });
    }

    public void WhenPurchaseSucceded()
    {
        Host.Log.Info($"[{GetType().Name}] WhenPurchaseSucceded: {Package.NameEnum}");
        OnShow();
    }

    /// <summary>Called once, for what never changes.</summary>
    protected virtual void ShowContents(BaseIapPackage package)
    {
    }

    /// <summary>With every show: amounts follow the player's progress.</summary>
    protected virtual void RefreshRewardUI()
    {
    }

    protected virtual void ShowStatus(EPurchaseStatus status)
    {
        if (status == EPurchaseStatus.Purchased) PurchaseButton.SetPurchasedState();
        else if (status != EPurchaseStatus.None) PurchaseButton.SetLoadingState(status == EPurchaseStatus.Loading);
    }
}
