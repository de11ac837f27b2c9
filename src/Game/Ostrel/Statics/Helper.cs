using System.Collections;
using System.Text;
using System.Text.Json;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>
/// Loads every table that the versions list names. A table that can't be read costs one error line, the others load.
/// </summary>
public sealed class Helper
{
    private const string POST_FIX = ".json";
    private const string VERSION = "versions";
    private const string DATA = "data";
    private const string Folder = "text/statics";

    private IParser? _parser;
    private Dictionary<string, string> _staticVersionSet = [];

    /// <summary>Hears once whether the versions list was there.</summary>
    public delegate void LoadingListener(bool isSuccess);

    /// <summary>Where the makers keep the tables of this game.</summary>
    public static string URL => $"{BuildSetting.FIREBASE_URL}/{BuildSetting.CODE}";

    private static Helper Current => Host.Current.Get<Helper>();

    public static void Init(IParser parser) => Current._parser = parser;

    /// <summary>Loads everything before it returns.</summary>
    public static void Load(LoadingListener? callback)
    {
        bool isSuccess = LoadFromResources();
        callback?.Invoke(isSuccess);
    }

    public static bool LoadFromResources()
    {
        if (Host.Current.Content.Get<string>($"{Folder}/{VERSION}") is not { } text || !ReadVersions(text)) return false;
        foreach (var (name, version) in Current._staticVersionSet)
        {
            if (!LoadShipped(name, version)) Host.Current.Log.Error($"Static - {name}_{version}{POST_FIX} is missing, but {VERSION}{POST_FIX} names it");
        }

        return true;
    }

    /// <summary>
    /// Loads the tables of the makers' server, for trying them out: those whose version the game has itself aren't fetched.
    /// Without a server the game's own are loaded.
    /// </summary>
    /// <param name="callback">Hears once whether all of them were there.</param>
    public static IEnumerator Co_LoadFromServer(LoadingListener? callback)
    {
        string? text = null;
        if (BuildSetting.FIREBASE_URL.Length > 0) yield return Co_Fetch($"{VERSION}{POST_FIX}", answer => text = answer);
        if (text is null || !ReadVersions(text))
        {
            Load(callback);
            yield break;
        }

        SaveToLocal($"{VERSION}.txt", text);
        bool isWhole = true;
        foreach (var (name, version) in Current._staticVersionSet)
        {
            if (LoadShipped(name, version)) continue;
            string? table = null;
            yield return Co_Fetch($"{WebUtil.Escape(name)}/{DATA}{POST_FIX}", answer => table = answer);
            if (table is not null) Current._parser?.ParseStatic(name, table);
            isWhole &= table is not null;
        }

        callback?.Invoke(isWhole);
    }

    public static bool LoadData(string fileName, int version, out string text)
    {
        text = Host.Current.Content.Get<string>($"{Folder}/{fileName}_{version}") ?? "";
        return text.Length > 0;
    }

    private static bool LoadShipped(string name, string version)
    {
        if (!LoadData(name, version.IntValue(), out string text)) return false;
        Current._parser?.ParseStatic(name, text);
        return true;
    }

    private static bool ReadVersions(string text)
    {
        try
        {
            using var versions = JsonDocument.Parse(text);
            Current._staticVersionSet = versions.RootElement.EnumerateObject()
                .ToDictionary(static table => table.Name, static table => table.Value.ToString());
            return true;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or ArgumentException)
        {
            Host.Current.Log.Error($"Static - {VERSION}: {e.Message}");
            return false;
        }
    }

    // So that one can see what was tried.
    private static void SaveToLocal(string fileName, string text)
    {
        Host.Current.Files.Write(fileName, Encoding.UTF8.GetBytes(text));
        Host.Current.Log.Info($"path {Host.Current.Files.PathOf(fileName)}");
    }

    private static IEnumerator Co_Fetch(string path, Action<string?> done) =>
        WebUtil.Co_Send(HttpMethod.Get, $"{URL}/{path}", null, answer =>
        {
            if (!answer.IsSuccess) Host.Current.Log.Error($"Static - {path}: {answer.Error}");
            done(answer.IsSuccess ? answer.Text : null);
        });
}
