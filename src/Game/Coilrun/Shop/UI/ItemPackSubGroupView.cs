using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>All that the shop has of one kind of boost.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class ItemPackSubGroupView : Component
{
    private const string PATH_ITEM_PACK_VIEW = "Shop/Package/ItemPackView";

    private readonly List<ItemPackView> _packViews = [];

    /// <summary>Set by the template like what follows.</summary>
    public EBoostType Type { get; init; }

    public EShopCategory Category { get; init; }

    /// <summary>The section as which the shop finds it.</summary>
    public EShopScrollType ScrollType { get; init; }

    public RectTransform Section { get; init; } = null!;

    public SceneObject Highlight { get; init; } = null!;

    public void Init(ShopViewContext context)
    {
        foreach (var package in context.GetIgpPackages(Category))
        {
            if (ObjectUtil.OpenView<ItemPackView>(PATH_ITEM_PACK_VIEW, Section) is not { } view) return;
            view.Init(Type, context.BoostItemBuffDatas.GetValueOrDefault(Type), package, () => context.OnClickPurchaseIgp(package));
            _packViews.Add(view);
        }

        PackFit.Fit(Section.SceneObject.Get<Grid>()!, Canvases.Size.X);
    }

    /// <summary>Lights up for a moment, with all that is in it.</summary>
    /// <param name="onShowComplete">Called when the light is out again.</param>
    public void ShowFX(Action onShowComplete)
    {
        Highlight.SetActive(true);
        _packViews.ForEach(static view => view.ShowFX());
        Tween.After(ItemPackView.FXTime, () =>
        {
            Highlight.SetActive(false);
            onShowComplete();
        }).TiedTo(this);
    }

    public void ShowButtonFX() => _packViews.ForEach(static view => view.ShowButtonFX());

    public void HideButtonFX() => _packViews.ForEach(static view => view.HideButtonFX());
}
