/*
 * Names the sources that an AbilityTable keeps apart, one entry each.
 */
namespace Coilrun.Ability;

public enum EAbilityResourceType
{
    Skin = 0,
    Talent = 1,
    Feed = 2,
}
