/*
 * Brings the three typed lists of an event together and merges them into one dictionary, as texts
 * or as objects. Where a name stands in two lists, the order of merging decides and the first
 * value stays.
 */
namespace Ostrel.Core.AnalyticsV3;

/// <summary>All values of an event: texts, then integers, then real numbers.</summary>
public sealed class AnalyticsParamSet
{
    public AnalyticsParamSet()
    {
    }

    /// <summary>
    /// Null lists add nothing. The entries go into the set's own lists, so the caller's lists don't
    /// grow.
    /// </summary>
    public AnalyticsParamSet(AnalyticsStringParamList? texts, AnalyticsLongParamList? integers, AnalyticsDoubleParamList? numbers)
    {
        StringParamList.AddRange(texts);
        LongParamList.AddRange(integers);
        DoubleParamList.AddRange(numbers);
    }

    public AnalyticsStringParamList StringParamList { get; set; } = new();

    public AnalyticsLongParamList LongParamList { get; set; } = new();

    public AnalyticsDoubleParamList DoubleParamList { get; set; } = new();

    /// <summary>For services that take texts only. Empty ones are left out.</summary>
    public OrderedDictionary<string, string> ToTexts()
    {
        // An empty text is skipped before it takes its name: with "x" as "" and as the integer 3,
        // the result is "3".
        OrderedDictionary<string, string>? values = [];
        StringParamList.CopyTo(ref values);
        LongParamList.CopyTo(ref values);
        DoubleParamList.CopyTo(ref values);
        return values!;
    }

    /// <summary>
    /// Nothing is left out here, so an empty text keeps its place and wins over a number of the
    /// same name.
    /// </summary>
    public OrderedDictionary<string, object> ToObjects()
    {
        OrderedDictionary<string, object>? values = [];
        StringParamList.CopyTo(ref values);
        LongParamList.CopyTo(ref values);
        DoubleParamList.CopyTo(ref values);
        return values!;
    }
}
