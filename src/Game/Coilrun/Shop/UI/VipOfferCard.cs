using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>What the VIP pack brings, and what it costs.</summary>
[OwnPlace(typeof(AreaTransform))]
public sealed class VipOfferCard : Component
{
    /// <summary>Set by the template like what follows.</summary>
    public PackContents Contents { get; init; } = null!;

    public PackagePurchaseButton PurchaseButton { get; init; } = null!;

    public StagedPopIn PopIn { get; init; } = null!;

    /// <param name="done">Called when it can be used.</param>
    public void Show(BaseIapPackage package, Action onClickPurchase, Action done)
    {
        Contents.Show(package.RewardInstList_All);
        PurchaseButton.Init(package, onClickPurchase, null, discountRate: 0);
        PurchaseButton.SetLoadingState(PurchaseButton.IsNotPriceLoaded);
        PopIn.Play(done);
    }
}
