namespace Services.Store;

/// <summary>Something that was paid.</summary>
/// <param name="Id">No other purchase has the same.</param>
/// <param name="Product">What it was.</param>
/// <param name="Currency">Of the price, by its three letters.</param>
/// <param name="Price">What it cost.</param>
public sealed record StorePurchase(string Id, string Product, string Currency, decimal Price);
