using Engine;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>The boosts, each kind in a place of its own.</summary>
public sealed class ItemPackGroupView : Component
{
    /// <summary>Set by the template.</summary>
    public IReadOnlyList<ItemPackSubGroupView> SubGroups { get; init; } = [];

    public void Init(ShopViewContext context)
    {
        foreach (var group in SubGroups) group.Init(context);
    }

    /// <summary>Lights up one kind, and then all prices.</summary>
    public void ShowFX(EShopScrollType scrollType)
    {
        foreach (var group in SubGroups)
            if (group.ScrollType == scrollType) group.ShowFX(() => ShowButtonFX(true));
    }

    public void ShowButtonFX(bool on)
    {
        foreach (var group in SubGroups) group.ShowButtonFX(on);
    }
}
