namespace Services.Store;

/// <summary>What the store says to a try to buy something.</summary>
/// <param name="Outcome">How it ended.</param>
/// <param name="Purchase">What was bought; otherwise none.</param>
public sealed record StoreAnswer(EStoreOutcome Outcome, StorePurchase? Purchase = null);
