namespace Ostrel.Statics;

/// <summary>The series to which a skin belongs.</summary>
public enum ESkinType
{
    Unknown = 0,
    Normal = 1,
    Boss = 2,
    Christmas23 = 3,
    Snack = 4,
    Special = 5,
    Nation = 6,
    Vip = 7,
    Christmas24 = 8,
    Hunter = 9,
}
