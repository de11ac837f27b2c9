using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>Shows one pack that costs money.</summary>
public interface IShopPackView
{
    BaseIapPackage Package { get; }

    /// <summary>When it is on sale; none for one that always is.</summary>
    ActiveTimer? ActiveChecker { get; }

    /// <param name="package">What it shows.</param>
    /// <param name="context">What it may ask and call.</param>
    void Init(BaseIapPackage package, PackViewContext context);

    /// <summary>The shop opens: whatever may have changed since is asked again.</summary>
    void OnShow();

    /// <summary>The player has it now.</summary>
    void WhenPurchaseSucceded();
}
