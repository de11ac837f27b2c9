/*
 * Collects texts, and has null and empty ones skipped when copied as texts.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class AnalyticsStringParamList : AnalyticsParamList<AnalyticsStringParam, string>
{
    public override bool IsValidValue(string value) => !string.IsNullOrEmpty(value);
}
