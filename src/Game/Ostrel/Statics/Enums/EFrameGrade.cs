namespace Ostrel.Statics;

/// <summary>How rare a profile frame is.</summary>
public enum EFrameGrade
{
    Unknown = 0,
    Common = 1,
    Rare = 2,
    Epic = 3,
    Legend = 4,
    VIP = 5,
}
