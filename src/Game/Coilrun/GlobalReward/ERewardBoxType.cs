namespace Coilrun.GlobalReward;

/// <summary>The boxes that rewards come in. The name is that of its pictures.</summary>
public enum ERewardBoxType
{
    Unknown = 0,
    Bronze = 1,
    Silver = 2,
    Gold = 3,
    Platinum = 4,
    Diamond = 5,
    Mega = 6,
    Epic = 7,
    Big = 8,
    Normal = 9,
}
