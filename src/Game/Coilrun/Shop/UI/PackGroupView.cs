using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>What all sections of packs have in common.</summary>
public abstract class PackGroupView : Component, IShopPackGroup
{
    /// <summary>Holds the packs. Set by the template.</summary>
    public RectTransform Section { get; init; } = null!;

    /// <summary>In the order of the packs.</summary>
    protected List<IShopPackView> Views { get; } = [];

    public void Init(IReadOnlyList<BaseIapPackage> packages, PackViewContext context)
    {
        foreach (var package in packages) Create(package, context);
        OnFilled(context);
    }

    public virtual void OnShow() => Array.ForEach(Views.ToArray(), static view => view.OnShow());

    public virtual bool HasNewPackage() => false;

    public bool TryFocusByProduct(EProductName product) => TryFocus(package => package.NameEnum == product);

    public bool TryFocusBySkin(int skinID) => TryFocus(package => package.ContainsSkin(skinID));

    public bool TryFocusByFeedSkin(int feedSkinID) => TryFocus(package => package.ContainsFeedSkin(feedSkinID));

    /// <summary>The template that shows a pack; none for one that doesn't belong here.</summary>
    protected abstract string? PathOf(EProductName product);

    /// <summary>Where a pack stands.</summary>
    protected virtual Transform HolderOf(EProductName product) => Section;

    protected virtual void OnCreated(IShopPackView view) => Views.Add(view);

    /// <summary>All packs stand in their places.</summary>
    protected virtual void OnFilled(PackViewContext context) => PackFit.Fit(Section.SceneObject.Get<Grid>()!, Canvases.Size.X);

    /// <summary>Brings a pack of the group into view.</summary>
    protected virtual void Focus(int index)
    {
    }

    private void Create(BaseIapPackage package, PackViewContext context)
    {
        var product = package.NameEnum;
        if (PathOf(product) is not { } path)
        {
            Host.Log.Warning($"[{GetType().Name}] path is null. package.NameEnum: {product}");
            return;
        }

        if (ObjectUtil.OpenView<IShopPackView>(path, HolderOf(product)) is not { } view) return;
        view.Init(package, context);
        OnCreated(view);
    }

    private bool TryFocus(Predicate<BaseIapPackage> isWanted)
    {
        int index = Views.FindIndex(view => isWanted(view.Package));
        if (index >= 0) Focus(index);
        return index >= 0;
    }
}
