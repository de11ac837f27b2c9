/*
 * Runs one coroutine that waits out an interval, raises IsIntervalOver and idles until
 * MoveNextInterval lowers it, which counts as one used opportunity. Init comes first and loads the
 * saved course and the schedule; StartUpdate then starts the loop and StopUpdate ends it. The days
 * and progress in _course pick the interval from TodayData. The loop reads both only as an
 * interval begins, so a new day or group changes the next interval and leaves the running one
 * alone.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json.Serialization;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Ostrel.Ads.Intervals;

/// <summary>
/// Paces interstitials by a schedule that changes with the days of play. Whoever wants to show one looks at
/// <see cref="IsIntervalOver"/>, and calls <see cref="MoveNextInterval"/> once the request has ended, however it did.
/// </summary>
public sealed class DynamicIntervalManager : SingletonBase<DynamicIntervalManager>
{
    private const float FallbackInterval = 120; // seconds
    private const float LookTime = 0.25f;

    private static readonly SaveFile<Course> Saved = new("qv_ft_di");
    private static readonly LogClassPrinter Printer = new("DynamicIntervalManager", "#e0b050");

    private readonly PrinterHandler _info = ScreenLogPrinter.Instance.GetPrinterHandler("DI-INFO");
    private readonly PrinterHandler _wait = ScreenLogPrinter.Instance.GetPrinterHandler("DI_WAIT");
    private Dictionary<int, StaticsGroupData> _groups = [];
    private Routine? _coUpdateTimer;
    private Course _course = new();
    private DateTime _resetTime;
    private bool _isWatched;

    public bool IsInited { get; private set; }

    public int GroupId { get; private set; } = 1;

    public DateTime LastDate => _course.LastDate.Date;

    /// <summary>On how many days the game was played.</summary>
    public int Days => _course.Days;

    /// <summary>Opportunities used today.</summary>
    public int Progress => _course.Progress;

    /// <summary>Holds back the next opportunity.</summary>
    public bool Paused { get; set; }

    /// <summary>An interstitial may come, as far as the schedule goes.</summary>
    public bool IsIntervalOver { get; private set; }

    public bool IsOnUpdating => _coUpdateTimer is not null;

    public StaticsDayData? TodayData { get; private set; }

    public IntervalData? CurrentIntervalData { get; private set; }

    public string InfoLogString =>
        $"lastDate: {LastDate.ToString("d", CultureInfo.InvariantCulture)},  days: {Days},  progress: {Progress}";

    private static DateTime Now => Host.Current.Clock.LocalNow;

    /// <param name="useDebugLogScreen">Developers watch it count.</param>
    /// <returns>Whether there is a schedule for today.</returns>
    public bool Init(bool useDebugLogScreen)
    {
        // Taken before the early return, so a later call can still switch the display on or off.
        _isWatched = useDebugLogScreen;
        if (IsInited) return true;
        LoadLocalFile();
        _groups = DataBase.GetValues<DISWPData>(DataBase.TYPE_BY.ID)
            .GroupBy(row => row.group).ToDictionary(rows => rows.Key, rows => new StaticsGroupData(rows.Key, rows));
        GroupId = ReadGroupId();
        if (!LoadTodayData()) return false;
        return IsInited = true;
    }

    public void StartUpdate()
    {
        if (IsOnUpdating) return;
        RefreshToday();
        _coUpdateTimer = App.Coroutine(Co_UpdateTimer());
    }

    public void StopUpdate()
    {
        if (!IsOnUpdating) return;
        App.ReleaseCoroutine(ref _coUpdateTimer);
        // An opportunity that is due is dropped without being counted, since Progress grows only
        // inside the loop; the next start on the same day waits the same interval from its
        // beginning.
        IsIntervalOver = Paused = false;
    }

    /// <summary>The opportunity was used; the next interval begins.</summary>
    public void MoveNextInterval()
    {
        // A second call for the same opportunity ends here, so it can't count twice.
        if (!IsIntervalOver) return;
        IsIntervalOver = false;
        _coUpdateTimer ??= App.Coroutine(Co_UpdateTimer());
    }

    /// <summary>The present interval counts from now.</summary>
    public void ResetInterval() => _resetTime = Now;

    /// <summary>Begins a new day when the date has moved on. A clock set back changes nothing.</summary>
    public void RefreshToday()
    {
        if (Now.Date <= LastDate) return;
        // Not saved here; should the game restart today, LoadLocalFile counts on from the old file
        // to the same number: 3 days saved become 4 again.
        BeginDay();
        LoadTodayData();
    }

    /// <summary>Another schedule from now on; the present one stays when there is no such group.</summary>
    public bool OverrideGroupID(int groupId)
    {
        if (!IsInited) Printer.Warning("OverrideGroupID", "Manager is not initialized.");
        else if (_groups.ContainsKey(groupId)) (GroupId, TodayData) = (groupId, _groups[groupId].GetData(Days));
        else Printer.Warning("OverrideGroupID", $"There is no group {groupId}. Keeping group {GroupId}");
        return IsInited && GroupId == groupId;
    }

    public bool RefreshGroupIDFromRemoteConfig() => OverrideGroupID(ReadGroupId());

    private static int ReadGroupId() => RemoteConfig.DISWP_G_ID.RemoteConfigAsInt() is var id and not 0 ? id : 1;

    /// <summary>
    /// Only the count of days carries over; today's date and no progress come from the defaults of
    /// Course.
    /// </summary>
    private void BeginDay() => _course = new Course { Days = Days + 1 };

    private void LoadLocalFile()
    {
        _course = Saved.Load();
        if (LastDate == Now.Date) return;
        BeginDay();
        Save();
    }

    private void Save() => Saved.Save(_course);

    private bool LoadTodayData()
    {
        if (_groups.Count == 0)
        {
            Printer.Error("LoadTodayData", "Failed to collecting statics data.");
            return false;
        }

        if (!_groups.TryGetValue(GroupId, out var group))
        {
            Printer.Warning("LoadTodayData", "Could not find sheet information corresponding to the selected group ID. "
                + $"Using the first group instead. groupId: {GroupId}");
            // GroupId keeps the unknown id; only the data come from another group.
            group = _groups.Values.First();
        }

        TodayData = group.GetData(Days);
        return true;
    }

    private IEnumerator Co_UpdateTimer()
    {
        while (true)
        {
            // Progress counts used opportunities, so 3 used ask for the 4th. Without data for
            // today, 120 seconds without a popup apply.
            CurrentIntervalData = TodayData?.GetIntervalData(Progress + 1) ?? new IntervalData(FallbackInterval);
            var (group, day, count) = (CurrentIntervalData.Group, CurrentIntervalData.Day, CurrentIntervalData.Count);
            _info.Log = $"grp: {group},  day: {day},  cnt: {count},  prs: {Progress}";
            var begin = _resetTime = Now;
            yield return Co_Wait("Waiting interval.", CurrentIntervalData.Interval);
            // Makes up for a reset: with an interval of 60 and a reset 20 seconds in, 60 pass
            // above and 20 more here, so the opportunity comes 60 after the reset. Without one the
            // difference is 0.
            yield return Co_Wait("Waiting ex-interval.", Math.Ceiling((_resetTime - begin).TotalSeconds));
            // A pause doesn't stop the waits above; it only holds back the opportunity once they
            // are over.
            _wait.Log = "Waiting Pause";
            while (Paused) yield return null;
            _wait.Log = "Waiting interaction";
            IsIntervalOver = true;
            while (IsIntervalOver) yield return Wait.Seconds(LookTime);
            // Counted before the look at the date, so an opportunity used across midnight belongs
            // to the old day and the new one starts at 0.
            _course.Progress++;
            Save();
            RefreshToday();
        }
    }

    private IEnumerator Co_Wait(string what, double seconds)
    {
        if (!_isWatched)
        {
            yield return CoroutineUtil.WaitForSeconds(seconds);
            yield break;
        }

        // Counts down in steps of LookTime, and a rest below one step still takes a whole one: 0.3
        // seconds become two steps.
        for (; seconds > 0; seconds -= LookTime)
        {
            _wait.Log = $"{what} {seconds:0} seconds";
            yield return Wait.Seconds(LookTime);
        }
    }

    private sealed class Course
    {
        /// <summary>
        /// These short names are the keys in the save; other ones would lose what players have
        /// stored.
        /// </summary>
        [JsonPropertyName("ld")]
        public DateTime LastDate { get; set; } = Now.Date;

        [JsonPropertyName("ds")]
        public int Days { get; set => field = Math.Max(1, value); } = 1;

        [JsonPropertyName("nv")]
        public int Progress { get; set => field = Math.Max(0, value); }
    }
}
