using Ostrel.Statics;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>What one of the goods shows and calls.</summary>
/// <param name="ShopData">Its row.</param>
/// <param name="OnClick">Buys it.</param>
/// <param name="ShowRewardInfo">Tells what is in it.</param>
public sealed record ChristmasShopPanelContext(ChristmasShopData ShopData, Action OnClick, Action ShowRewardInfo);
