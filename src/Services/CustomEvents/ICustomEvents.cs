namespace Services.CustomEvents;

/// <summary>Takes every single event of the game, in its own words.</summary>
public interface ICustomEvents
{
    bool IsInitialized { get; }

    void Start();

    void Send(string name, IReadOnlyDictionary<string, string> parameters);

    /// <param name="status">The status of the step.</param>
    /// <param name="environment">What kind of step it is.</param>
    /// <param name="step">Its name.</param>
    /// <param name="value">What was reached in it; none for one that begins.</param>
    void SendProgress(EProgressStatus status, string environment, string step, string? value = null);

    void SendAdRevenue(string adType, string network, string unit, string placement, double revenue);

    void SendPurchase(string store, string currency, float price, string productId, string category);
}
