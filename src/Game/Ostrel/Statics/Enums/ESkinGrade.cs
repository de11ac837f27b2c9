namespace Ostrel.Statics;

/// <summary>How rare a skin is. The name is also the folder of its resources.</summary>
public enum ESkinGrade
{
    Unknown = 0,
    Common = 1,
    Rare = 2,
    Epic = 3,
    Legend = 4,
    VIP = 5,
}
