namespace Coilrun.Shop.UI;

/// <summary>A pack of a season.</summary>
public sealed class EventPackView : FeaturedPackView;
