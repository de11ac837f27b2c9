/*
 * Turns each call into one diary line under a common service name, with the arguments as named
 * values. Nothing is held back until Start: it only sets the flag that callers can read, and does
 * so without a diary too.
 */
using Services.Diary;

namespace Services.CustomEvents;

/// <summary>Writes into the diary.</summary>
/// <param name="diary">Without one nothing is written down.</param>
public sealed class LocalCustomEvents(EventDiary? diary) : ICustomEvents
{
    private const string Name = "custom-events";

    public bool IsInitialized { get; private set; }

    public void Start() => IsInitialized = true;

    public void Send(string name, IReadOnlyDictionary<string, string> parameters) => diary?.Write(Name, name, parameters);

    /// <summary>
    /// The diary leaves out null values, so a step that begins without a value gets a line with no
    /// "value=" at all.
    /// </summary>
    public void SendProgress(EProgressStatus status, string environment, string step, string? value = null) =>
        diary?.Write(Name, "progress", ("status", status), ("environment", environment), ("step", step), ("value", value));

    public void SendAdRevenue(string adType, string network, string unit, string placement, double revenue) => diary?.Write(
        Name, "ad_revenue", ("type", adType), ("network", network), ("unit", unit), ("placement", placement), ("revenue", revenue));

    public void SendPurchase(string store, string currency, float price, string productId, string category) => diary?.Write(
        Name, "purchase", ("store", store), ("currency", currency), ("price", price), ("product", productId), ("category", category));
}
