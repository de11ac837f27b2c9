using Coilrun.PushNotification;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>
/// Decides when the player races. A race begins when he comes home after enough matches, and lasts some minutes. From the moment
/// in which he closes it there is a pause, and only so many begin in a day.
/// </summary>
public sealed class RestaurantActiveManager
{
    private static readonly LogClassPrinter Printer = new("RestaurantActiveManager", "#111111");
    private static readonly SaveFile<RestaurantActiveState> Saved = new("rest_a_f_n");
    private static readonly TimeSpan Correction = TimeSpan.FromMinutes(1); // by which clocks put themselves right

    private readonly bool _isEventOn = RemoteConfig.E_O_EAT_ON.RemoteConfigAsInt() == 1;
    private readonly RestaurantActiveState _state = Saved.Load(static state => state.IsUsable);

    public RestaurantActiveManager()
    {
        // Who is switched off now begins anew later.
        if (!_isEventOn) ResetData();
    }

    /// <summary>Races until now, with the one that runs.</summary>
    public int TotalEventAttempCount => _state.TotalEventAttempCount;

    /// <summary>The races of today.</summary>
    public int DayEventAttemptCount => _state.DayEventAttemptCount;

    /// <summary>Matches that count for the next race.</summary>
    public int DayGameAttempCount => _state.DayGameAttempCount;

    /// <summary>A race runs, or its end waits for the player.</summary>
    public bool IsLivePeriod => _state.IsLivePeriod;

    /// <summary>The ranking hasn't opened by itself in this race.</summary>
    public bool IsLivePeriodFirstShowView => _state.IsLivePeriodFirstShowView;

    public DateTime EndLiveDateTime => _state.EndLiveDateTime;

    /// <summary>Up to this moment the rivals have gained their points.</summary>
    public DateTime LastestUpdated => _state.LastUpdatedAIScore;

    private static TimeSpan CoolTime => TimeSpan.FromMinutes(RemoteConfig.E_O_EAT_ON_COOL_TIME.RemoteConfigAsInt());

    public void Save()
    {
        if (RestaurantEventManager.EnableSave) Saved.Save(_state);
    }

    /// <summary>A new day has begun since the last start of a race.</summary>
    public bool IsPassedDay()
    {
        bool isPassed = GetTimeUntil(_state.TomorrowMidnight, TimeSpan.FromDays(2)) == TimeSpan.Zero;
        Printer.Log("IsPassedDay", isPassed ? "하루가 지났습니다." : "아직 하루가 지나지 않았습니다.");
        return isPassed;
    }

    /// <summary>The pause after the last race is over.</summary>
    public bool IsPassedCoolTime() => GetTimeUntil(_state.NextLiveEnableDateTime, CoolTime) == TimeSpan.Zero;

    /// <summary>A match begins. It counts for the next race, unless one runs or the player has to wait.</summary>
    public void OnStartGame()
    {
        if (!_isEventOn || IsLivePeriod || !MayGoOn()) return;
        _state.DayGameAttempCount++;
        Printer.Log("OnStartGame", $"도전 횟수 현황 : {DayGameAttempCount} / 이벤트 참여 횟수 : {DayEventAttemptCount}");
        Save();
    }

    /// <summary>Begins a race when one is due.</summary>
    /// <param name="onStartCallback">Draws the rivals.</param>
    public bool TryStartLive(Action onStartCallback)
    {
        if (FindObstacle() is { } obstacle)
        {
            Printer.Log("TryStartLive", obstacle);
            return false;
        }

        var now = User.LocalNow;
        if (IsPassedDay()) _state.DayEventAttemptCount = 0;
        _state.TomorrowMidnight = now.Date.AddHours(RemoteConfig.DC_RESET_HOUR.RemoteConfigAsInt()).AddDays(1);
        (_state.StartLiveDateTime, _state.LastUpdatedAIScore) = (now, now);
        _state.EndLiveDateTime = now.AddMinutes(RemoteConfig.E_O_EAT_DURATION.RemoteConfigAsInt());
        _state.IsLivePeriod = true;
        _state.DayEventAttemptCount++;
        _state.TotalEventAttempCount++;
        _state.DayGameAttempCount = 0;
        // Before the race itself is saved: it must never go on with the points of the last one.
        onStartCallback();
        Save();
        AnalyticsHelper.DevOvEza.SendEvent_Start(TotalEventAttempCount, DayEventAttemptCount);
        SendReminders();
        return true;
    }

    /// <summary>Tells the player who is elsewhere that the race ends soon.</summary>
    public void SendReminders()
    {
        Remind(LocalPushMananger.EEventPushType.RestaurantEnd10Min, 10);
        Remind(LocalPushMananger.EEventPushType.RestaurantEnd01Min, 1);

        void Remind(LocalPushMananger.EEventPushType type, int minutes)
        {
            var left = GetRemainingLiveTime() - TimeSpan.FromMinutes(minutes);
            if (left > TimeSpan.Zero) LocalPushMananger.Instance.SendEventMessage(type, Host.Current.Clock.LocalNow + left);
        }
    }

    public TimeSpan GetRemainingLiveTime()
    {
        FollowClock();
        return GetTimeUntil(EndLiveDateTime, EndLiveDateTime - _state.StartLiveDateTime);
    }

    /// <summary>The race is over, and the player hasn't seen its end.</summary>
    public bool CheckLivePeriodEnd() => IsLivePeriod && GetRemainingLiveTime() == TimeSpan.Zero;

    public void SetLastUpdateAIScore(DateTime time) => _state.LastUpdatedAIScore = time;

    public void MarkLivePeriodFirstShowView()
    {
        _state.IsLivePeriodFirstShowView = false;
        Save();
    }

    /// <summary>The player has seen how the race ended. From now on he waits for the next one.</summary>
    /// <param name="rank">His place.</param>
    /// <param name="reward">What it won; none for most.</param>
    public void SetUserEndLiveDateTime(int rank, RewardUIModel? reward)
    {
        RestaurantDataManager.Instance.SaveData();
        _state.NextLiveEnableDateTime = User.LocalNow + CoolTime;
        (_state.StartLiveDateTime, _state.EndLiveDateTime, _state.LastUpdatedAIScore) = (default, default, default);
        (_state.IsLivePeriod, _state.IsFirstLive, _state.IsLivePeriodFirstShowView) = (false, false, true);
        Save();
        AnalyticsHelper.DevOvEza.SendEvent_End(new RestaurantEnd(
            TotalEventAttempCount, DayEventAttemptCount, rank, (int)(reward?.RewardType ?? 0), reward?.RewardValue ?? 0));
        Printer.Log("OnLivePeriodEnd", "라이브 종료");
    }

    private string? FindObstacle()
    {
        if (!_isEventOn) return "경쟁이벤트 리모트가 꺼져있습니다.";
        if (IsLivePeriod) return "경쟁이벤트가 라이브중입니다.";
        // Whoever played before there were races isn't new.
        bool isNew = _state.IsFirstLive && DayGameAttempCount >= UserDataManager.Stage.TotalAttempt;
        int needed = (isNew ? RemoteConfig.E_O_EAT_ATTEMPT_FIRST : RemoteConfig.E_O_EAT_ATTEMPT).RemoteConfigAsInt();
        if (DayGameAttempCount < needed) return "도전 횟수를 충족하지 못했습니다.";
        return MayGoOn() ? null : "아직 대기 시간입니다.";
    }

    // After the last race of a day the next day counts, otherwise the pause.
    private bool MayGoOn() =>
        DayEventAttemptCount >= RemoteConfig.E_O_EAT_TRY_COUNT.RemoteConfigAsInt() ? IsPassedDay() : IsPassedCoolTime();

    // What lies farther ahead than it ever can comes from a clock that was wrong. Nobody waits for that.
    private static TimeSpan GetTimeUntil(DateTime time, TimeSpan longest)
    {
        var left = time - User.LocalNow;
        return left > TimeSpan.Zero && left <= longest + Correction ? left : TimeSpan.Zero;
    }

    // The clock was put back to before the start. The race moves with it, or it would last longer than any, or be over.
    private void FollowClock()
    {
        var now = User.LocalNow;
        var ahead = _state.StartLiveDateTime - now;
        if (!IsLivePeriod || ahead <= TimeSpan.Zero) return;
        _state.StartLiveDateTime = now;
        _state.EndLiveDateTime = Move(_state.EndLiveDateTime);
        _state.LastUpdatedAIScore = Move(_state.LastUpdatedAIScore);
        Save();

        // A damaged file may say that it ended before it began.
        DateTime Move(DateTime time) => time.Ticks > ahead.Ticks ? time - ahead : now;
    }

    private void ResetData()
    {
        (_state.DayEventAttemptCount, _state.DayGameAttempCount) = (0, 0);
        (_state.IsLivePeriod, _state.IsFirstLive, _state.IsLivePeriodFirstShowView) = (false, true, true);
        Printer.Log("ResetData", "경쟁이벤트 데이터를 초기화 합니다.");
        Save();
    }
}
