namespace Ostrel.Statics;

/// <summary>Whether a talent adds its value or a share of what is there.</summary>
public enum EAbilityValueType
{
    Unknown = 0,
    Amount = 1,
    Percent = 2,
}
