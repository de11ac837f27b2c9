/*
 * Orders a reward's states: not yet claimable, claimable, claimed.
 */
namespace Coilrun;

public enum ERewardState
{
    CantReceived = 0,
    CanReceived = 1,
    CompleteReceived = 2,
}
