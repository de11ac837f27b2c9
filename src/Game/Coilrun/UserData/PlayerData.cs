using System.Text.Json;
using Engine;
using Ostrel.Core;
using Ostrel.Util;

namespace Coilrun.UserData;

/// <summary>
/// The one file in which the first version kept everything. It is only read, and deleted once the models have taken it over.
/// </summary>
public sealed class PlayerData
{
    private const string FILE_NAME = "PlayerData";

    private readonly Dictionary<string, string> _values;
    private bool _isMigrated;

    private PlayerData(Dictionary<string, string> values) => _values = values;

    public static PlayerData? Load()
    {
        PlayerData? loaded = null;
        FileSaveUtil.Load(FILE_NAME, true, true, text =>
        {
            using var json = JsonDocument.Parse(text);
            var values = json.RootElement.EnumerateObject();
            loaded = new PlayerData(values.ToDictionary(static value => value.Name, static value => value.Value.ToString()));
            return true;
        });
        Host.Current.Log.Info(loaded is null ? "플레이어 데이터(json)가 null 입니다." : "플레이어 데이터 Load에 성공했습니다.");
        return loaded;
    }

    // No earlier version of this file was kept: one damaged value must not cost the others.
    public int Whole(string key, int fallback = 0) => _values.GetValueOrDefault(key).IntValue(fallback);

    public double Number(string key) => _values.GetValueOrDefault(key).DoubleValue();

    public string Text(string key, string fallback) => _values.GetValueOrDefault(key) is { Length: > 0 } text ? text : fallback;

    public bool Flag(string key, bool fallback) =>
        _values.GetValueOrDefault(key) is { Length: > 0 } text ? text.BoolValue(true) : fallback;

    public DateTime Date(string key) => _values.GetValueOrDefault(key).ToDateTime();

    /// <summary>Only when all that came out of it is safely written.</summary>
    public void DoneMigrate()
    {
        if (_isMigrated) return;
        _isMigrated = true;
        FileSaveUtil.Delete(FILE_NAME, true);
    }
}
