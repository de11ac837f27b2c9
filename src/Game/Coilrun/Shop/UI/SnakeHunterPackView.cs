namespace Coilrun.Shop.UI;

/// <summary>The pack of the hunter.</summary>
public sealed class SnakeHunterPackView : FeaturedPackView;
