using Coilrun.Attendance;
using Coilrun.Attendance.UI;
using Coilrun.Skin;

namespace Samples.Coilrun.Attendance;

/// <summary>The board of a player who comes every day, as it lies in the tables.</summary>
public static class SampleBoard
{
    /// <param name="claimedDays">That he has taken before.</param>
    public static AttendanceModel CreateModel(int claimedDays)
    {
        SkinManager.Instance.Init();
        var model = new AttendanceModel();
        model.Init(static (_, done) => done?.Invoke());
        // He may have been here before.
        for (; model.WeeklyReceiveDay != claimedDays + 1; model.Open())
            model.ReceiveWeeklyReward(default, isDouble: false, default, static () => { });
        model.Defend();
        return model;
    }

    public static AttendanceViewContext CreateContext(AttendanceModel model) => new()
    {
        Model = model,
        BeforeEnableButton = static done => done(),
        OnClickClaim = static () => { },
        OnClickGetDouble = static () => { },
        OnClickGetDoubleBonus = static _ => { },
        OnClickOneMore = static _ => { },
        OnClickOneMoreBonus = static _ => { },
        OnClickClose = static () => { },
        TryShowDefenceView = static () => { },
        IsShowOB = static () => false,
        GetTimeUntilMidnight = static () => new TimeSpan(13, 42, 0),
        ShowRewardInfo = static (_, _, _) => { },
    };
}
