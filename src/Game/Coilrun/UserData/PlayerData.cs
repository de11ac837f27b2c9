using Engine;
using Ostrel.Core;

namespace Coilrun.UserData;

/// <summary>
/// The one file in which the first version kept everything. It is only read, and deleted once the models have taken it over.
/// </summary>
public sealed class PlayerData
{
    private const string FILE_NAME = "PlayerData";

    private readonly SaveText _values;
    private bool _isMigrated;

    private PlayerData(SaveText values) => _values = values;

    public static PlayerData? Load()
    {
        PlayerData? loaded = null;
        bool isUsable = FileSaveUtil.Load(
            FILE_NAME, true, true, text => SaveText.Read(text, values => loaded = new PlayerData(values.Keep())));
        Host.Current.Log.Info(isUsable ? "플레이어 데이터 Load에 성공했습니다." : "플레이어 데이터(json)가 null 입니다.");
        return loaded;
    }

    public int Whole(string key, int fallback = 0) => _values.Has(key) ? _values.Whole(key, fallback) : fallback;

    public double Number(string key) => _values.Has(key) ? _values.Number(key, 0) : 0;

    public string Text(string key, string fallback) =>
        _values.Has(key) && _values.Text(key, "") is { Length: > 0 } text ? text : fallback;

    public bool Flag(string key, bool fallback) => _values.Has(key) ? _values.Flag(key, fallback) : fallback;

    public DateTime Date(string key) => _values.Has(key) ? _values.Date(key, default) : default;

    /// <summary>Only when all that came out of it is safely written.</summary>
    public void DoneMigrate()
    {
        if (_isMigrated) return;
        _isMigrated = true;
        FileSaveUtil.Delete(FILE_NAME, true);
    }
}
