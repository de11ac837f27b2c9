namespace Services.Store;

/// <summary>Sells the game's packs for money.</summary>
public interface IStore
{
    /// <summary>
    /// Paid, and never confirmed by an earlier run: the game was closed before the player had them. Those of this run come with the
    /// next start.
    /// </summary>
    IReadOnlyList<StorePurchase> Undelivered { get; }

    /// <summary>A price as the player reads it, such as "$ 4.99". None while it isn't known.</summary>
    string? FindPrice(string product);

    /// <param name="product">What the player wants.</param>
    /// <param name="answer">Called at once, later or never.</param>
    void Buy(string product, Action<StoreAnswer> answer);

    /// <summary>The player has what he paid for.</summary>
    void Confirm(StorePurchase purchase);
}
