/*
 * Lets texts, numbers and bools stand in one list of event values; implicit conversions build
 * them, and AddTo later picks the matching parameter list.
 */
using Ostrel.Core.AnalyticsV3;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>A value of an event: a text or a whole number.</summary>
internal readonly struct EventValue
{
    /// <summary>
    /// Null marks a number, so a null text is stored as "" to remain a text.
    /// </summary>
    private readonly string? _text;
    private readonly long _number;

    private EventValue(string? text, long number) => (_text, _number) = (text, number);

    public static implicit operator EventValue(string? text) => new(text ?? "", 0);

    public static implicit operator EventValue(long number) => new(null, number);

    public static implicit operator EventValue(bool isTrue) => new(null, isTrue ? 1 : 0);

    public void AddTo(AnalyticsStringParamList texts, AnalyticsLongParamList numbers, string key)
    {
        if (_text is null) numbers.Add(key, _number);
        else texts.Add(key, _text);
    }
}
