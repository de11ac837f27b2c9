/*
 * Holds one real number; AnalyticsParamList.Add needs the empty constructor to create it.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class AnalyticsDoubleParam : AnalyticsParam<double>
{
    public AnalyticsDoubleParam()
    {
    }

    public AnalyticsDoubleParam(string key, double value) => (Key, Value) = (key, value);
}
