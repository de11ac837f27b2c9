using System.Text.Json;
using Engine;

namespace Ostrel.Statics;

/// <summary>
/// Remote values that a developer has set on this machine. They win over fetched ones from the next start on.
/// Without <see cref="Init"/>, as in a released game, every call only says so.
/// </summary>
public static class RemoteConfigOverrideManager
{
    /// <summary>The preference that keeps the values.</summary>
    public const string KEY_LOCAL_STORAGE = "RemoteConfig_LocalStorage";

    private static Overrides Current => Host.Current.Get<Overrides>();

    /// <summary>Puts the stored values into their rows.</summary>
    /// <param name="load">Gives the text of the preference, empty without one.</param>
    /// <param name="save">Keeps the text of the preference at once.</param>
    public static void Init(Func<string> load, Action<string> save)
    {
        if (!DataBase.Initialized)
        {
            Host.Current.Log.Error("Database initialization is required before using this feature.");
            return;
        }

        Current.Save = save;
        Current.Values = Read(load());
        var unknown = Current.Values.Keys.Where(key => !DataBase.ContainsKey<RemoteConfig>(key)).ToList();
        foreach (var (key, value) in Current.Values) Apply(key, value);
        foreach (string key in unknown) Current.Values.Remove(key);
        if (unknown.Count > 0) Store();
    }

    /// <summary>Keeps a value for the next start; the running game goes on with the old one.</summary>
    public static void ApplyOverride(string key, string? value)
    {
        if (!IsAvailable()) return;
        Current.Values[key] = value;
        Store();
    }

    public static void RevertOverride(string key)
    {
        if (!IsAvailable()) return;
        Current.Values.Remove(key);
        Store();
    }

    public static void ClearAll()
    {
        if (!IsAvailable()) return;
        Current.Values.Clear();
        Store();
    }

    /// <summary>The value with which the game runs now.</summary>
    public static string? GetValue(string key)
    {
        if (!IsAvailable()) return null;
        if (DataBase.Get<RemoteConfig>(key) is { } row) return row.value;
        Host.Current.Log.Warning($"Not Found RemoteConfig : {key}");
        return null;
    }

    private static bool IsAvailable()
    {
        if (Current.Save is not null) return true;
        Host.Current.Log.Warning("This feature is only available in dev environment.");
        return false;
    }

    private static void Apply(string key, string? value)
    {
        if (DataBase.Get<RemoteConfig>(key) is not { } row)
        {
            Host.Current.Log.Warning($"Not Found RemoteConfig : {key}");
            return;
        }

        Host.Current.Log.Info($"Update Remote {key} : {value}");
        row.value = value ?? row.value;
    }

    private static Dictionary<string, string?> Read(string text)
    {
        if (text.Length == 0) return [];
        try
        {
            var stored = JsonSerializer.Deserialize<Stored>(text);
            return stored is null ? [] : stored.keys.Zip(stored.values).ToDictionary(pair => pair.First, pair => pair.Second);
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            Host.Current.Log.Error($"Failed to load localStorage from file: {e.Message}");
            return [];
        }
    }

    private static void Store() =>
        Current.Save!(JsonSerializer.Serialize(new Stored([.. Current.Values.Keys], [.. Current.Values.Values])));

    /// <summary>Keys and values side by side, as the preference holds them.</summary>
    private sealed record Stored(List<string> keys, List<string?> values);

    private sealed class Overrides
    {
        public Dictionary<string, string?> Values { get; set; } = [];

        public Action<string>? Save { get; set; }
    }
}
