using System.Globalization;
using System.Text.Json.Serialization;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Attendance;

/// <summary>Counts the days of the player's attendance week. They turn at the reset hour, by the game's own clock.</summary>
public static class AttendanceTimeTracker
{
    private const string FILE_NAME = "ATTStartAccessDateTime";
    private const string KEY_START_ACCESS = "att_k_s_a";
    private const string DateFormat = "yyyy/MM/dd HH:mm:ss";

    private static readonly TimeSpan MostAhead = TimeSpan.FromDays(2);
    private static readonly SaveFile<Week> Saved = new(FILE_NAME, ESaveStyle.Plain);
    private static readonly LogClassPrinter Printer = new("AttendanceTimeTracker", "#fff8dc");

    /// <summary>When the first day of the week began.</summary>
    public static DateTime StartAccessDateTime => Current.Week.Start;

    private static State Current => Host.Current.Get<State>();

    // The one that the player lives in may have begun yesterday.
    private static DateTime LastReset => ResetOfToday is var reset && reset > User.LocalNow ? reset.AddDays(-1) : reset;

    private static DateTime ResetOfToday => User.LocalNow.Date.AddHours(Current.ResetHour);

    /// <summary>False when nothing tells when the week began, and it begins today.</summary>
    public static bool Init()
    {
        Current.ResetHour = RemoteConfig.DC_RESET_HOUR.RemoteConfigAsInt();
        Current.NextReset = LastReset.AddDays(1);
        Current.Week = Saved.Load();
        bool isKnown = StartAccessDateTime != default;
        if (!isKnown) ResetStartAccessDateTime();
        var start = StartAccessDateTime;
        Printer.Log("Init", $"출석 시작 날짜 : {start}");
        Printer.Log("Init", $"{start.Month}/{start.Day} 부터 ~ {GetDaysSinceStart()} 일째 접속중");
        return isKnown;
    }

    /// <summary>Begins a week today. Before the reset hour its first day is still to come.</summary>
    public static void ResetStartAccessDateTime()
    {
        Begin(ResetOfToday);
        Current.NextReset = StartAccessDateTime.AddDays(1);
        Printer.Log("ResetStartAccessDateTime", $"초기화된 출석시작일 : {StartAccessDateTime}");
        Printer.Log("ResetStartAccessDateTime", $"초기화된 다음날 자정 : {Current.NextReset}");
    }

    /// <summary>From now on the countdown runs to the day after the given one. For who claimed late that has begun already.</summary>
    public static void ResetTomorrowMidnight(int day)
    {
        Current.NextReset = StartAccessDateTime.AddDays(day);
        Printer.Log("SetNextResetDateTime", $"초기화된 다음날 자정 : {Current.NextReset}");
    }

    /// <summary>The day of the week, from 1; 0 or less before it has begun.</summary>
    public static int GetDaysSinceStart() => (int)Math.Floor((User.LocalNow - StartAccessDateTime).TotalDays) + 1;

    /// <summary>What is left until the next day; less than nothing when that has begun.</summary>
    public static TimeSpan GetTimeUntilMidnight()
    {
        var left = Current.NextReset - User.LocalNow;
        Printer.Log("GetTimeUntilMidnight", $"현재시간 : {User.LocalNow} / 초기화 예정 시간 : {Current.NextReset} / 초기화까지 남은시간 : {left}");
        return left;
    }

    /// <summary>Forgives missed days: today becomes the day whose reward is next.</summary>
    public static void ReverseStartDateTime(int nextRewardDay)
    {
        Printer.Log("ReverseStartDateTime", $"조정 전 최초시작날짜 : {StartAccessDateTime}");
        Begin(LastReset.AddDays(1 - nextRewardDay));
        Printer.Log("ReverseStartDateTime", $"조정 후 최초시작날짜 : {StartAccessDateTime}");
    }

    /// <summary>
    /// A week that begins more than two days ahead was begun while the clock was wrong, and would stand still until then. It begins
    /// today, or so long ago that he has had the days that he claimed.
    /// </summary>
    /// <param name="nextRewardDay">The day that he claims next.</param>
    public static void FollowClock(int nextRewardDay)
    {
        if (StartAccessDateTime - User.LocalNow > MostAhead) ReverseStartDateTime(Math.Max(1, nextRewardDay - 1));
    }

    /// <summary>For developers: a start moved back lets as many days pass.</summary>
    public static void AddDayForCheat(int day)
    {
        Begin(StartAccessDateTime.AddDays(day));
        Printer.Log("AddDayForCheat", $"출석 시작날짜 변경: {StartAccessDateTime}");
    }

    private static void Begin(DateTime start)
    {
        Current.Week.Start = start;
        Saved.Save(Current.Week);
    }

    private sealed class Week
    {
        [JsonIgnore]
        public DateTime Start { get; set; }

        [JsonPropertyName(KEY_START_ACCESS), JsonRequired]
        public string StartText
        {
            get => Start.ToString(DateFormat, CultureInfo.InvariantCulture);
            set => Start = DateTime.ParseExact(value, DateFormat, CultureInfo.InvariantCulture);
        }
    }

    private sealed class State
    {
        public Week Week { get; set; } = new();

        public DateTime NextReset { get; set; }

        public int ResetHour { get; set; }
    }
}
