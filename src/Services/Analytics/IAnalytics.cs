namespace Services.Analytics;

/// <summary>Hears what players do, so that the makers can see what works.</summary>
public interface IAnalytics
{
    void Send(string name, IReadOnlyDictionary<string, object>? parameters = null);

    void SetUserProperty(string name, string value);

    /// <summary>Measures how long something takes, until the answer is disposed.</summary>
    ITrace Trace(string name);
}
