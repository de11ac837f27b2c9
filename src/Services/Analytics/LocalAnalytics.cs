using Services.Diary;

namespace Services.Analytics;

/// <summary>Writes into the diary. Of a player's properties it notes only what changed.</summary>
/// <param name="diary">None hears nothing.</param>
public sealed class LocalAnalytics(EventDiary? diary) : IAnalytics
{
    private const string Name = "analytics";

    private readonly Dictionary<string, string> _properties = [];

    public bool IsReady => true;

    public void Send(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) => diary?.Write(Name, name, parameters);

    public void SetUserProperty(string name, string value)
    {
        if (_properties.GetValueOrDefault(name) == value) return;
        _properties[name] = value;
        diary?.Write(Name, "user_property", (name, value));
    }
}
