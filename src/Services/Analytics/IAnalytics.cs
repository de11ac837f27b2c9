namespace Services.Analytics;

/// <summary>Counts events, and knows of each player what he is like.</summary>
public interface IAnalytics
{
    /// <summary>It can take events.</summary>
    bool IsReady { get; }

    void Send(string name, IReadOnlyList<KeyValuePair<string, object>> parameters);

    void SetUserProperty(string name, string value);
}
