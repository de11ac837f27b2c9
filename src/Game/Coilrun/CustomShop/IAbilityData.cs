using Ostrel.Statics;

namespace Coilrun.CustomShop;

/// <summary>What a skin or a feed look does for its snake.</summary>
public interface IAbilityData
{
    EAbilityType Type { get; }

    float Value { get; }
}
