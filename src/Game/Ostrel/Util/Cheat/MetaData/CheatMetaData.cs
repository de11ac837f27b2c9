using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Ostrel.Core;

namespace Ostrel.Util.Cheat.MetaData;

/// <summary>What the console remembers from one start to the next, in a file that developers can read and change.</summary>
public sealed class CheatMetaData
{
    private const string FileName = "cheat_metafile.json";

    private static readonly LogClassPrinter Printer = new("CheatMetaData", "2266bb");

    private static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        RespectNullableAnnotations = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly Content _content;

    private CheatMetaData(Content content) => _content = content;

    /// <summary>The place of the group that was opened last.</summary>
    public int LastSelectGroupIndex
    {
        get => _content.LastSelectGroupIndex;
        set
        {
            _content.LastSelectGroupIndex = value;
            SaveMetaData();
        }
    }

    /// <summary>What was saved last. A damaged file is moved aside.</summary>
    public static CheatMetaData CreateMetaData()
    {
        var content = new Content();
        FileSaveUtil.Load(FileName, false, false, text =>
        {
            try
            {
                var saved = JsonSerializer.Deserialize<Content>(text, Format);
                if (saved is null || saved.CheatStatusDatas.Contains(null!)) throw new JsonException("a value is missing");
                content = saved;
                return true;
            }
            catch (JsonException e)
            {
                Printer.Error(nameof(CreateMetaData), $"Failed to load CheatMetaData: {e.Message}");
                return false;
            }
        });
        return new CheatMetaData(content);
    }

    /// <summary>The text that was last saved for a cheat; empty when there is none.</summary>
    public string GetStatus(string groupName, string cheatName) => GetOrCreateCheatItemData(groupName, cheatName).Status;

    public void SetStatus(string groupName, string cheatName, string status)
    {
        GetOrCreateCheatItemData(groupName, cheatName).Status = status;
        SaveMetaData();
    }

    private CheatStatusData GetOrCreateCheatItemData(string groupName, string cheatName)
    {
        int hash = HashOf($"{groupName}_{cheatName}");
        if (_content.CheatStatusDatas.Find(data => data.GroupCheatHash == hash) is { } known) return known;
        var made = new CheatStatusData { GroupCheatHash = hash };
        _content.CheatStatusDatas.Add(made);
        return made;
    }

    // It stands in the file, so it has to be the same in every run, which that of .NET isn't.
    private static int HashOf(string key)
    {
        int even = 5381, odd = 5381;
        for (int i = 0; i < key.Length; i++)
        {
            if (i % 2 == 0) even = (even * 33) ^ key[i];
            else odd = (odd * 33) ^ key[i];
        }

        return even + (odd * 1566083941);
    }

    private void SaveMetaData()
    {
        if (!FileSaveUtil.Save(FileName, JsonSerializer.Serialize(_content, Format), false, false))
            Printer.Error(nameof(SaveMetaData), $"Failed to save CheatMetaData: {FileName} can't be written");
    }

    private sealed class Content
    {
        [JsonPropertyName("_lastSelectGroupIndex")]
        public int LastSelectGroupIndex { get; set; }

        [JsonPropertyName("_cheatStatusDatas")]
        public List<CheatStatusData> CheatStatusDatas { get; init; } = [];
    }
}
