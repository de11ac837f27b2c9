namespace Ostrel.Statics;

/// <summary>The two wheels of the lucky spin.</summary>
public enum ELuckyspinGrade
{
    Unknown = -1,
    Normal = 1,
    Special = 2,
}
