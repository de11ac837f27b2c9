namespace Ostrel.Statics;

/// <summary>Why a match ended.</summary>
public enum EGameOverReason
{
    Fail_By_Enemy = 0,
    Fail_By_Boss = 1,
    Success = 2,
}
