using System.Text.Json;
using Engine;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>
/// Loads every table that the versions list names. A table that can't be read costs one error line, the others load.
/// </summary>
public sealed class Helper
{
    private const string Versions = "text/statics/versions";

    private IParser? _parser;

    /// <summary>Hears once whether the versions list was there.</summary>
    public delegate void LoadingListener(bool isSuccess);

    public static void Init(IParser parser) => Host.Current.Get<Helper>()._parser = parser;

    /// <summary>Loads everything before it returns.</summary>
    public static void Load(LoadingListener? callback)
    {
        bool isSuccess = LoadFromResources();
        callback?.Invoke(isSuccess);
    }

    public static bool LoadFromResources()
    {
        if (Host.Current.Content.Get<string>(Versions) is not { } text) return false;
        try
        {
            using var versions = JsonDocument.Parse(text);
            foreach (var table in versions.RootElement.EnumerateObject())
                LoadTable(table.Name, table.Value.ToString().IntValue());
            return true;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            Host.Current.Log.Error($"Static - {Versions}: {e.Message}");
            return false;
        }
    }

    public static bool LoadData(string fileName, int version, out string text)
    {
        text = Host.Current.Content.Get<string>($"text/statics/{fileName}_{version}") ?? "";
        return text.Length > 0;
    }

    private static void LoadTable(string name, int version)
    {
        if (LoadData(name, version, out string text)) Host.Current.Get<Helper>()._parser?.ParseStatic(name, text);
        else Host.Current.Log.Error($"Static - {name}_{version}이 없습니다.");
    }
}
