using Coilrun.Util;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>The price of a pack, which sells it when it is pressed.</summary>
public sealed class PackagePurchaseButton : PackagePurchaseButton_Base
{
    private BaseIapPackage? _package;
    private Action? _onClickPurchase;
    private Action? _refreshNavigationRedDot;
    private int _discountRate;

    /// <summary>Of the button. Set by the template like what follows.</summary>
    public ButtonStyle Style { get; init; } = null!;

    /// <summary>For how long one has it for that price; none for good.</summary>
    [Names("text")]
    public string? Postfix { get; init; }

    /// <summary>Takes the place of the plain price.</summary>
    public FakeDiscountOffer DiscountPrice { get; init; } = null!;

    /// <summary>The store hasn't told the price yet.</summary>
    public bool IsNotPriceLoaded { get; private set; }

    public void Init(BaseIapPackage package, Action onClickPurchase, Action? refreshNavigationRedDot, int discountRate)
    {
        if (_package is not null) return;
        (_package, _onClickPurchase, _refreshNavigationRedDot) = (package, onClickPurchase, refreshNavigationRedDot);
        _discountRate = discountRate;
        DiscountPrice.Init(discountRate);
        RefreshPrice();
    }

    /// <summary>Asks for the price again, as the store may know it only later.</summary>
    public void RefreshPrice()
    {
        if (_package is null) return;
        IsNotPriceLoaded = !_package.TryGetLocalPrice(out string price);
        LBL_Price.Value = price;
        DiscountPrice.SetPrice(price);
    }

    public void SetLoadingState(bool isLoading)
    {
        GO_Loading.SetActive(isLoading);
        GO_Price.SetActive(!isLoading && _discountRate <= 0);
        DiscountPrice.SceneObject.SetActive(!isLoading && _discountRate > 0);
    }

    /// <summary>The player has it: nothing is left to press.</summary>
    public void SetPurchasedState()
    {
        BTN_TryPurchase.SceneObject.SetActive(false);
        GO_Purchased.SetActive(true);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClickPurchase?.Invoke();
        _refreshNavigationRedDot?.Invoke();
    }

    protected override void OnCreated()
    {
        BTN_TryPurchase.Style = Style;
        GO_Postfix.SetActive(Postfix is not null);
        LBL_Postfix.Locale = Postfix;
    }
}
