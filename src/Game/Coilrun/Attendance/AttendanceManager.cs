using Ostrel.Util;

namespace Coilrun.Attendance;

/// <summary>Rewards whoever comes back every day. There is no board to show yet.</summary>
public sealed class AttendanceManager : SingletonBase<AttendanceManager>
{
    /// <summary>The player has a board. Not yet.</summary>
    public bool IsLive => false;

    /// <summary>How many daily rewards he took in all.</summary>
    public int CumulativeDay => 0;

    /// <param name="doneCallback">Called when the board is closed, or at once when none is due.</param>
    public void TryShow(Action? doneCallback) => doneCallback?.Invoke();
}
