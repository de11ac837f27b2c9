using Coilrun.Attendance.UI;
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Attendance;

/// <summary>Rewards whoever comes back every day: a board that opens once a day at home, and pays.</summary>
public sealed partial class AttendanceManager : SingletonBase<AttendanceManager>
{
    private const string PATH_ATTENDANCE_VIEW = "Attendance/AttendanceView";

    private static readonly LogClassPrinter Printer = new("AttendanceManager", "#fff8dc");

    private AttendanceModel? _model;
    private AttendanceView? _view;
    private Action? _doneCallback;

    /// <summary>The board is open.</summary>
    public bool IsOnView => !_view.IsGone();

    /// <summary>The player has claimed a day before.</summary>
    public bool IsLive => _model?.IsCompleteOB == true;

    /// <summary>How many days he has claimed in all.</summary>
    public int CumulativeDay => _model?.ProgressPanelModel.TotalDay ?? 0;

    /// <summary>Achievements ask from the first moment on.</summary>
    public void Init() => GetModel();

    /// <summary>What the board knows of the player; none before he has played enough.</summary>
    public AttendanceModel? GetModel()
    {
        if (!CanUse() || !IsUnlock()) return null;
        return _model ??= CreateModel();
    }

    /// <summary>Opens the board when it has something for the player.</summary>
    /// <param name="doneCallback">Called when the board is closed, or at once when none is due.</param>
    public void TryShow(Action? doneCallback)
    {
        // The lobby waits for the board. Whoever comes back to the window meanwhile asks again, and must not take its turn.
        _doneCallback += doneCallback;
        if (IsOnView)
            Printer.Log("Show", "AttendanceView 뷰가 이미 열려있습니다.");
        else if (GetModel() is { } model && model.IsDue())
            Show(model);
        else
            TellDone();
    }

    /// <summary>Opens the board for developers, whether it has something for the player or not.</summary>
    public void ShowForCheat()
    {
        _model ??= CreateModel();
        // After a whole week this begins the next one.
        _model.IsDue();
        if (!IsOnView) Show(_model);
    }

    private static bool CanUse() => RemoteConfig.ATD_ON.RemoteConfigAsInt() != 0;

    private static bool IsUnlock() => UserDataManager.Stage.TotalAttempt >= RemoteConfig.ATD_UNLOCK_ATT_COUNT.RemoteConfigAsInt();

    private AttendanceModel CreateModel()
    {
        var model = new AttendanceModel();
        model.Init(ReceiveReward);
        return model;
    }

    private void Show(AttendanceModel model)
    {
        model.Open();
        if (ObjectUtil.OpenView<AttendanceView>(PATH_ATTENDANCE_VIEW, missing: TellDone) is not { } view) return;
        _view = view;
        CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_Off_Setting_Off, nameof(AttendanceManager));
        var board = new AttendanceBoard(view, model, ReceiveReward);
        view.SetView(new AttendanceViewContext
        {
            Model = model,
            BeforeEnableButton = board.CheckProgressReward,
            OnClickClaim = board.OnClickClaim,
            OnClickGetDouble = board.OnClickGetDouble,
            OnClickGetDoubleBonus = board.OnClickGetDoubleBonus,
            OnClickOneMore = board.OnClickOneMore,
            OnClickOneMoreBonus = board.OnClickOneMoreBonus,
            OnClickClose = OnClickClose,
            TryShowDefenceView = board.TryShowDefenceView,
            IsShowOB = () => board.IsShowOB,
            GetTimeUntilMidnight = AttendanceTimeTracker.GetTimeUntilMidnight,
            ShowRewardInfo = GlobalRewardManager.Instance.ShowInfoPopup,
            AddDayForCheat = BuildSetting.IS_DEV ? AttendanceTimeTracker.AddDayForCheat : null,
        });
    }

    private void OnClickClose()
    {
        if (!IsOnView) return;
        TemporaryViewHelper.FadeAway(_view);
        _view = null;
        CurrencyHUDManager.Instance.Revert(nameof(AttendanceManager));
        TellDone();
    }

    private void TellDone()
    {
        var done = _doneCallback;
        _doneCallback = null;
        done?.Invoke();
    }
}
