using System.Numerics;
using Ostrel.Statics;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>What the market stall shows and calls.</summary>
/// <param name="TryPurchase">Buys something. What it gives flies from that point of the screen.</param>
/// <param name="Hide">Closes the stall.</param>
/// <param name="OnClickRV">Gives baubles for a video.</param>
/// <param name="OnClickPass">Shows the pass.</param>
/// <param name="PurchaseCountDict">Purchases by the <c>id</c> of the row.</param>
/// <param name="Currency">The player's baubles.</param>
/// <param name="ActiveTimer">Until when it is winter.</param>
/// <param name="RVCurrencyAmount">The baubles for a video.</param>
public sealed record ChristmasShopViewContext(
    Action<ChristmasShopData, Vector2> TryPurchase,
    Action Hide,
    Action<Vector2> OnClickRV,
    Action OnClickPass,
    IReadOnlyDictionary<int, int> PurchaseCountDict,
    int Currency,
    ActiveTimer ActiveTimer,
    int RVCurrencyAmount);
