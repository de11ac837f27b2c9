/*
 * Holds one integer; AnalyticsParamList.Add needs the empty constructor to create it.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class AnalyticsLongParam : AnalyticsParam<long>
{
    public AnalyticsLongParam()
    {
    }

    public AnalyticsLongParam(string key, long value) => (Key, Value) = (key, value);
}
