/*
 * Tells the states of a panel apart; an unset field reads Unknown, which is 0.
 */
namespace Coilrun.Mission;

public enum EMissionPanelState
{
    Unknown = 0,
    Progress = 1,
    Claim = 2,
    Completed = 3,
}
