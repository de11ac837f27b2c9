namespace Ostrel.Statics;

/// <summary>The divisions of the weekly league.</summary>
public enum ELeaderBoardGrade
{
    Unknown = 0,
    Bronze = 1,
    Silver = 2,
    Gold = 3,
    Platinum = 4,
    Diamond = 5,
}
