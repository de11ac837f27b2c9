using Engine;

namespace Coilrun.Shop.UI;

/// <summary>The boosts, each kind in a place of its own.</summary>
public sealed class ItemPackGroupView : Component
{
    private ShopViewContext? _context;

    /// <summary>Set by the template.</summary>
    public IReadOnlyList<ItemPackSubGroupView> SubGroups { get; init; } = [];

    public void Init(ShopViewContext context)
    {
        _context = context;
        foreach (var group in SubGroups) group.Init(context);
    }

    /// <summary>The shop opens: the player may have come far enough since.</summary>
    public void OnShow() => SceneObject.SetActive(_context?.AreBoostsOpen() == true);

    /// <summary>Lights up one kind, and then all prices.</summary>
    public void ShowFX(EShopScrollType scrollType)
    {
        foreach (var group in SubGroups)
            if (group.ScrollType == scrollType) group.ShowFX(ShowButtonFX);
    }

    public void ShowButtonFX()
    {
        foreach (var group in SubGroups) group.ShowButtonFX();
    }

    public void HideButtonFX()
    {
        foreach (var group in SubGroups) group.HideButtonFX();
    }
}
