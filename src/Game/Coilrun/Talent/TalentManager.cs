using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Talent;

/// <summary>What the player has learned for good. There are no talents to learn yet.</summary>
public sealed class TalentManager : SingletonBase<TalentManager>
{
    /// <summary>All levels of a talent together; 0 for one that was never learned.</summary>
    public float GetAbilityValue(EAbilityType type, EAbilityValueType valueType = EAbilityValueType.Percent) => 0;
}
