using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>Where coins, gems and looks come from or go.</summary>
/// <param name="Source">The feature.</param>
/// <param name="Param1">More about it, such as the name of a pack.</param>
/// <param name="Param2">An id in it, or -1.</param>
public readonly record struct SourceInfo(ECurrencySource Source, string Param1 = "", int Param2 = -1)
{
    public SourceInfo(ECurrencySource source, int param2)
        : this(source, "", param2)
    {
    }

    public override string ToString() => $"(Source:{Source}, Param1:{Param1}, Param2:{Param2})";
}
