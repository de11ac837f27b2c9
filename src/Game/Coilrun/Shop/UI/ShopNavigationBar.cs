using Engine;

namespace Coilrun.Shop.UI;

/// <summary>A button for each section of the shop.</summary>
public sealed class ShopNavigationBar : Component
{
    /// <summary>Set by the template.</summary>
    public IReadOnlyList<NavigationButton> NavigationButtons { get; init; } = [];

    /// <param name="type">The section in view.</param>
    public void RefreshNavigationBar(EShopScrollType type)
    {
        foreach (var button in NavigationButtons) button.UpdateButtonState(type);
    }

    /// <param name="callback">Told which section the player wants to see.</param>
    public void AddListener(Action<EShopScrollType> callback)
    {
        foreach (var button in NavigationButtons) button.RegistOnClickCallback(callback);
    }

    /// <param name="hasBoosts">Whether the game has boosts at all.</param>
    /// <param name="isOpen">Whether the player has come far enough to buy them.</param>
    public void RefreshNavigationButton(bool hasBoosts, bool isOpen)
    {
        foreach (var button in ButtonsOf(EShopScrollType.BoostItem))
        {
            button.SceneObject.SetActive(hasBoosts);
            button.RefreshLockState(isOpen);
        }
    }

    public void RefreshNavigationRedDot(EPackageGroup group, bool isRedDot)
    {
        var section = group switch
        {
            EPackageGroup.Event or EPackageGroup.Skin or EPackageGroup.NoAds => EShopScrollType.Package,
            EPackageGroup.Coin => EShopScrollType.Coin,
            EPackageGroup.Gem => EShopScrollType.Gem,
            EPackageGroup.Item => EShopScrollType.BoostItem,
            _ => EShopScrollType.Unknown,
        };
        if (section == EShopScrollType.Unknown) Host.Log.Error($"Invalid EPackageGroup: {group}");
        foreach (var button in ButtonsOf(section)) button.RefreshRedDot(isRedDot);
    }

    private IEnumerable<NavigationButton> ButtonsOf(EShopScrollType section) =>
        NavigationButtons.Where(button => button.EShopScrollType == section);
}
