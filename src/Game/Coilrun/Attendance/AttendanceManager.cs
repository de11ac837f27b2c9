using Coilrun.UserData;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Attendance;

/// <summary>Rewards whoever comes back every day: a board that opens once a day at home, and pays.</summary>
public sealed partial class AttendanceManager : SingletonBase<AttendanceManager>
{
    private static readonly LogClassPrinter _printer = new("AttendanceManager", "#fff8dc");

    private AttendanceModel? _model;

    /// <summary>The player has claimed a day before.</summary>
    public bool IsLive => _model?.IsCompleteOB == true;

    /// <summary>How many days he has claimed in all.</summary>
    public int CumulativeDay => _model?.ProgressPanelModel.TotalDay ?? 0;

    public void Init()
    {
        if (CanUse() && IsUnlock()) InitModel();
    }

    /// <param name="doneCallback">Called when the board is closed, or at once when none is due.</param>
    public void TryShow(Action? doneCallback) => doneCallback?.Invoke();

    private static bool CanUse() => RemoteConfig.ATD_ON.RemoteConfigAsInt() != 0;

    private static bool IsUnlock() => UserDataManager.Stage.TotalAttempt >= RemoteConfig.ATD_UNLOCK_ATT_COUNT.RemoteConfigAsInt();

    private AttendanceModel InitModel()
    {
        _model = new AttendanceModel();
        _model.Init(ReceiveReward);
        return _model;
    }
}
