/*
 * Holds one text; AnalyticsParamList.Add needs the empty constructor to create it.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class AnalyticsStringParam : AnalyticsParam<string>
{
    public AnalyticsStringParam()
    {
    }

    public AnalyticsStringParam(string key, string value) => (Key, Value) = (key, value);
}
