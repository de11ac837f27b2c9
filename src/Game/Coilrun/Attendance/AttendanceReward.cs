using System.Numerics;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Attendance;

/// <summary>Pays a reward of the board.</summary>
/// <param name="reward">What the player gets.</param>
/// <param name="doneCallback">Called once, when he has it and has seen it.</param>
public delegate void ReceiveRewardEvent(AttendanceReward reward, Action? doneCallback);

/// <summary>One reward of the board that the player gets now.</summary>
/// <param name="Source">The row that gives it.</param>
/// <param name="Type">The kind of reward.</param>
/// <param name="Value">The amount, or the id of a skin or box.</param>
/// <param name="CurrencyPos">From where coins and gems fly.</param>
/// <param name="IsDouble">Twice, when it is coins or gems.</param>
/// <param name="Placement">The video that he watched for it.</param>
public sealed record AttendanceReward(
    SourceInfo Source,
    EPublicRewardType Type,
    long Value,
    Vector3 CurrencyPos,
    bool IsDouble = false,
    ERewardedPlacement Placement = ERewardedPlacement.Unknown);
