namespace Ostrel.UI;

/// <summary>All counters of one kind that can be seen, the newest last.</summary>
public sealed class HUDInfos
{
    public List<CurrencyHUDBase_Long> List { get; } = [];

    /// <summary>The amount that they were told last, and the frame of it.</summary>
    public (long Frame, long Value) Last { get; set; } = (-1, 0);
}
