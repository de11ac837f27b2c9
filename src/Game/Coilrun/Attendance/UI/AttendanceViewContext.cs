using System.Numerics;
using Coilrun.GlobalReward;
using Engine.UI;

namespace Coilrun.Attendance.UI;

/// <summary>What the board shows, asks and calls.</summary>
public sealed record AttendanceViewContext
{
    public required AttendanceModel Model { get; init; }

    /// <summary>Pays what the track still owed. Its callback comes when the buttons may show.</summary>
    public required Action<Action> BeforeEnableButton { get; init; }

    public required Action OnClickClaim { get; init; }

    public required Action OnClickGetDouble { get; init; }

    /// <summary>This and the next two get the place of the pressed button, from which the coins fly.</summary>
    public required Action<Vector3> OnClickGetDoubleBonus { get; init; }

    public required Action<Vector3> OnClickOneMore { get; init; }

    public required Action<Vector3> OnClickOneMoreBonus { get; init; }

    public required Action OnClickClose { get; init; }

    /// <summary>Asks whoever missed days whether he saves his week.</summary>
    public required Action TryShowDefenceView { get; init; }

    /// <summary>The guide of the first claim is running.</summary>
    public required Func<bool> IsShowOB { get; init; }

    /// <summary>Until the next reward; nothing or less when it is there.</summary>
    public required Func<TimeSpan> GetTimeUntilMidnight { get; init; }

    /// <summary>Tells what rewards are, in a bubble that points at something of the view.</summary>
    public required Action<IReadOnlyList<GlobalRewardInst>, RectTransform, RectTransform> ShowRewardInfo { get; init; }

    /// <summary>For developers alone: lets days pass. The board closes after it.</summary>
    public Action<int>? AddDayForCheat { get; init; }
}
