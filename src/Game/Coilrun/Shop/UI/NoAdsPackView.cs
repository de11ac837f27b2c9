namespace Coilrun.Shop.UI;

/// <summary>A pack that ends the ads.</summary>
public sealed class NoAdsPackView : FeaturedPackView;
