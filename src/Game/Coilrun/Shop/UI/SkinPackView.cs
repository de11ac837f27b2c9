namespace Coilrun.Shop.UI;

/// <summary>A pack of skins.</summary>
public sealed class SkinPackView : FeaturedPackView;
