using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>A pack that is bought with coins or gems.</summary>
public interface IIgpPackage
{
    EProductNameForIgp NameEnum { get; }

    /// <summary>0 for one that costs coins.</summary>
    long PriceGem { get; }

    long PriceCoin { get; }
}
