/*
 * Collects real numbers, and keeps zero as a value like any other.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class AnalyticsDoubleParamList : AnalyticsParamList<AnalyticsDoubleParam, double>;
