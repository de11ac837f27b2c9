using System.Collections;
using System.Text;
using System.Text.Json;
using Engine;
using Engine.Content;
using Ostrel.BuildTools;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>
/// Loads every table. Each one that is missing or can't be read costs an error line with its file; then the game can't open.
/// </summary>
public sealed class Helper
{
    private const string POST_FIX = ".json";
    private const string VERSION = "versions";
    private const string DATA = "data";
    private const string Folder = "text/statics";
    private const string VersionsFile = $"{Folder}/{VERSION}{POST_FIX}";

    private IParser? _parser;
    private Dictionary<string, string> _staticVersionSet = [];

    /// <summary>Hears once whether all tables were there.</summary>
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

    /// <returns>Whether all of them could be read.</returns>
    public static bool LoadFromResources()
    {
        var content = Host.Current.Content;
        if (!Try(() => ReadVersions(content.FindFile(VersionsFile) ?? throw content.Missing(VersionsFile)))) return false;
        bool isWhole = true;
        foreach (var (name, version) in Current._staticVersionSet)
            isWhole &= Try(() => Read(name, FindData(name, version) ?? throw content.Missing(FileOf(name, version))));
        // Without it the game would go on as if it had no such rows. What else lies there, such as a copy, is nobody's table.
        foreach (string path in content.PathsOf(typeof(string), Folder))
            if (path.LastIndexOf('_') is > 0 and var end && path[(Folder.Length + 1)..end] is var name
                && !Current._staticVersionSet.ContainsKey(name) && Parser.FindRowClass(name) is not null)
                isWhole = Try(() => throw content.Fault(VersionsFile, 0, $"doesn't name {name}"));
        return isWhole;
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
        if (text is null || !Try(() => Current._staticVersionSet = ParseVersions(text)))
        {
            Load(callback);
            yield break;
        }

        SaveToLocal($"{VERSION}.txt", text);
        bool isWhole = true;
        foreach (var (name, version) in Current._staticVersionSet)
        {
            if (FindData(name, version) is { } own)
            {
                isWhole &= Try(() => Read(name, own));
                continue;
            }

            string? table = null;
            yield return Co_Fetch($"{WebUtil.Escape(name)}/{DATA}{POST_FIX}", answer => table = answer);
            isWhole &= table is not null && Try(() => Current._parser?.ParseStatic(name, table));
        }

        callback?.Invoke(isWhole);
    }

    /// <summary>File and line of the row with a key, as a message names them.</summary>
    public static string PlaceOf(string table, string key)
    {
        if (FindData(table, Current._staticVersionSet.GetValueOrDefault(table, "")) is not { } file) return table;
        int line = file.ReadText().Split('\n').ToList().FindIndex(row => row.Contains($"\"{key}\""));
        return $"{file.ShortName}:{line + 1}";
    }

    private static string FileOf(string table, string version) => $"{Folder}/{table}_{version.IntValue()}{POST_FIX}";

    private static ContentFile? FindData(string table, string version) => Host.Current.Content.FindFile(FileOf(table, version));

    private static void ReadVersions(ContentFile file) => Current._staticVersionSet = file.Read(ParseVersions);

    private static void Read(string table, ContentFile file) => file.Read(text =>
    {
        Current._parser?.ParseStatic(table, text);
        return true;
    });

    private static Dictionary<string, string> ParseVersions(string text)
    {
        using var versions = JsonDocument.Parse(text);
        return versions.RootElement.EnumerateObject().ToDictionary(static table => table.Name, static table => table.Value.ToString());
    }

    private static bool Try(Action read)
    {
        try
        {
            read();
            return true;
        }
        catch (Exception e) when (e is ContentException or JsonException or InvalidOperationException or ArgumentException)
        {
            Host.Current.Log.Error($"Static - {e.Message}");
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
