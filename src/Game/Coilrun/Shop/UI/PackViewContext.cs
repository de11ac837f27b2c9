namespace Coilrun.Shop.UI;

/// <summary>What a view of a pack may ask and call.</summary>
/// <param name="OnCreateView">Tells the state of a pack, at once or later. Asked at every show: it may have been bought elsewhere.</param>
/// <param name="OnClickPurchase">The player wants it.</param>
/// <param name="RefreshNavigationRedDot">Something was taken. None outside the big shop.</param>
/// <param name="Piggybank">None outside the big shop.</param>
public sealed record PackViewContext(
    Action<BaseIapPackage, Action<EPurchaseStatus>> OnCreateView,
    Action<IShopPackView, BaseIapPackage> OnClickPurchase,
    Action? RefreshNavigationRedDot = null,
    PiggybankEntry? Piggybank = null);
