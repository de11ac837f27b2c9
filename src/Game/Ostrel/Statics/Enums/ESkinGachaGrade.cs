namespace Ostrel.Statics;

/// <summary>The pools from which a random skin is drawn.</summary>
public enum ESkinGachaGrade
{
    Unknown = 0,
    Common = 1,
    Rare = 2,
    Epic = 3,
}
