using Engine;

namespace Coilrun.Util;

/// <summary>A map that content gives as two lists, keys and values side by side.</summary>
public class Dictionary_Serializable<TKey, TValue>
    where TKey : notnull
{
    private readonly List<TKey?> _keys = [];
    private readonly List<TValue> _values = [];
    private Dictionary<TKey, TValue>? _dict;

    public Dictionary_Serializable()
    {
    }

    public Dictionary_Serializable(IEnumerable<TKey?> keys, IEnumerable<TValue> values)
    {
        _keys.AddRange(keys);
        _values.AddRange(values);
    }

    /// <summary>The map, made when first read. Faulty lists give none that once, then what came before the fault.</summary>
    public Dictionary<TKey, TValue>? Dict => _dict ?? Build(_dict = []);

    private Dictionary<TKey, TValue>? Build(Dictionary<TKey, TValue> dict)
    {
        for (int i = 0; i < _keys.Count; i++)
        {
            if (_keys[i] is not { } key) return Fail("Key is null");
            if (i >= _values.Count) return Fail("value list index is out of range");
            if (!dict.TryAdd(key, _values[i])) return null;
        }

        return dict;
    }

    private static Dictionary<TKey, TValue>? Fail(string text)
    {
        Host.Current.Log.Info(text);
        return null;
    }
}
