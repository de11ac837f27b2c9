namespace Ostrel.Core.AnalyticsV3;

/// <summary>One paid ad.</summary>
/// <param name="Placement">The game's name for the place.</param>
/// <param name="NetworkPlacement">The network's.</param>
/// <param name="Revenue">In US dollars.</param>
/// <param name="Waterfall">Empty when unknown.</param>
public sealed record AdRevenuePaidInfo(
    EAdType AdType, string NetworkName, string AdUnitId, string Placement, string NetworkPlacement, double Revenue, string Waterfall)
{
    public override string ToString() =>
        $"adType: {AdType},  networkName: {NetworkName}, adUnitId: {AdUnitId},  placement: {Placement},  " +
        $"NetworkPlacement: {NetworkPlacement},  Waterfall: {Waterfall},  revenue: {Revenue}";
}
