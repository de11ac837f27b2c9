using System.Globalization;
using System.Text.Json;

namespace Engine.Storage;

/// <summary>Small values by name: flags, dates, ids. What changes in a frame is written at its end.</summary>
public sealed class Preferences
{
    public const string FileName = "preferences.json";

    private readonly DataFolder _folder;
    private readonly SortedDictionary<string, string> _values = new(StringComparer.Ordinal);
    private bool _isKept = true;
    private bool _isChanged;

    public Preferences(DataFolder folder)
    {
        _folder = folder;
        folder.Read(FileName, Load);
    }

    public bool Has(string key) => _values.ContainsKey(key);

    public int GetInt(string key, int fallback = 0) =>
        int.TryParse(_values.GetValueOrDefault(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value)
            ? value
            : fallback;

    public string GetText(string key, string fallback = "") => _values.GetValueOrDefault(key, fallback);

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, string value)
    {
        if (_values.TryGetValue(key, out string? old) && old == value) return;
        _values[key] = value;
        MarkChanged();
    }

    public void Delete(string key)
    {
        if (_values.Remove(key)) MarkChanged();
    }

    public void DeleteAll()
    {
        if (_values.Count > 0) MarkChanged();
        _values.Clear();
    }

    /// <summary>Writes now what isn't on the disk yet. True when everything stands there.</summary>
    public bool Flush()
    {
        _isChanged = false;
        return _isKept = _isKept || _folder.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(_values));
    }

    /// <summary>Writes what changed in this frame. What can't be written isn't tried again in every frame.</summary>
    internal void EndFrame()
    {
        if (_isChanged) Flush();
    }

    private void MarkChanged()
    {
        _isChanged = true;
        _isKept = false;
    }

    private bool Load(byte[] content)
    {
        var values = JsonSerializer.Deserialize<Dictionary<string, string?>>(content);
        if (values is null || values.ContainsValue(null)) return false;
        foreach (var (key, value) in values) _values[key] = value!;
        return true;
    }
}
