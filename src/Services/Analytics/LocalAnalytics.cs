using Engine;
using Services.Diary;

namespace Services.Analytics;

/// <summary>Writes into the diary. Of a player's properties it notes only what changed, also since the last run.</summary>
/// <param name="diary">Without one nothing is written down.</param>
public sealed class LocalAnalytics(EventDiary? diary) : IAnalytics
{
    private const string Name = "analytics";

    public bool IsReady => true;

    public void Send(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) => diary?.Write(Name, name, parameters);

    public void SetUserProperty(string name, string value)
    {
        string key = $"user_property_{name}";
        if (diary is null || Host.Current.Preferences.GetText(key) == value) return;
        Host.Current.Preferences.Set(key, value);
        diary.Write(Name, "user_property", (name, value));
    }
}
