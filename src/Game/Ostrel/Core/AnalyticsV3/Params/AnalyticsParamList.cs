using System.Globalization;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Util;

namespace Ostrel.Core.AnalyticsV3;

/// <summary>Values of an event in their order. What is added first under a name stays.</summary>
public abstract class AnalyticsParamList<TParam, TValue>
    where TParam : AnalyticsParam<TValue>, new()
{
    private readonly List<TParam> _list = [];
    private readonly HashSet<string> _keySet = [];

    public int Count => _list.Count;

    public TParam this[int i] => _list[i];

    public void Add(string key, TValue value)
    {
        if (_keySet.Add(key)) _list.Add(new TParam { Key = key, Value = value });
    }

    /// <summary>Takes over the values of another list as they are, whether their names are known or not.</summary>
    public void AddRange(AnalyticsParamList<TParam, TValue>? list)
    {
        if (list is not null) _list.AddRange(list._list);
    }

    /// <summary>Whether the name came through <see cref="Add"/>.</summary>
    public bool ContainsKey(string key) => _keySet.Contains(key);

    /// <summary>Adds the values as texts, but for those that say nothing.</summary>
    public void CopyTo(ref OrderedDictionary<string, string>? target)
    {
        target ??= [];
        foreach (var param in _list)
            if (IsValidValue(param.Value)) AddTo(target, param.Key, Convert.ToString(param.Value, CultureInfo.InvariantCulture) ?? "");
    }

    public void CopyTo(ref OrderedDictionary<string, object>? target)
    {
        target ??= [];
        foreach (var param in _list) AddTo(target, param.Key, (object?)param.Value ?? "");
    }

    public virtual bool IsValidValue(TValue value) => true;

    /// <summary>Writes a line for each value.</summary>
    /// <param name="printer">Writes them.</param>
    /// <param name="format">With {0} for the name and {1} for the value.</param>
    public void Print(FuncLogPrinter printer, string format)
    {
        foreach (var param in _list) printer.Log(string.Format(CultureInfo.InvariantCulture, format, param.Key, param.Value));
    }

    // Who sends an event shouldn't fall over a name that stands in two of its lists.
    private static void AddTo<T>(OrderedDictionary<string, T> target, string key, T value)
    {
        if (!target.TryAdd(key, value) && BuildSetting.IS_DEV)
            Host.Current.Log.Warning($"[Ostrel.AnalyticsV3] An event names \"{key}\" twice: the first value stays");
    }
}
