using System.Numerics;

namespace Ostrel.UI;

/// <summary>All counters of one kind that can be seen, the newest last.</summary>
public sealed class HUDInfos<TValue>
    where TValue : struct, IBinaryInteger<TValue>
{
    public List<CurrencyCounter<TValue>> List { get; } = [];

    /// <summary>The amount that they were told last, and the frame of it.</summary>
    public (long Frame, TValue Value) Last { get; set; } = (-1, TValue.Zero);
}
