namespace Ostrel.Statics;

/// <summary>The player's statistic that a condition tests.</summary>
public enum EConditionType
{
    Unknown = 0,
    TotalAttemptCount = 1,
    Stage = 2,
    StageAttemptCount = 3,
    StageMaxLevel = 4,
}
