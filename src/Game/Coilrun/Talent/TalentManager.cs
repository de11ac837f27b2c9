using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Talent;

/// <summary>What the player has learned for good. There are no talents to learn yet.</summary>
public sealed class TalentManager : SingletonBase<TalentManager>
{
    /// <summary>How many talents were bought in all.</summary>
    public int TotalPurchasedCount => 0;

    /// <summary>The player can pay for one now.</summary>
    public bool IsAnyPurchasable() => false;

    /// <summary>All levels of a talent together; 0 for one that was never learned.</summary>
    public float GetAbilityValue(EAbilityType type, EAbilityValueType valueType = EAbilityValueType.Percent) => 0;
}
