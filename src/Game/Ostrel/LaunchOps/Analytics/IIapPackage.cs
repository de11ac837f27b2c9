using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>A pack that is bought with money.</summary>
public interface IIapPackage
{
    EProductName NameEnum { get; }

    /// <summary>False when no price is known.</summary>
    bool TryGetLocalPrice(out string price);
}
