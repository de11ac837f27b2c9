using Engine;
using Engine.Storage;
using Ostrel.Util;

namespace Coilrun;

/// <summary>On how many days the player has played, and how long ago the first one was. A day ends at midnight in UTC.</summary>
public static class PlayDaysTracker
{
    private const string Key_LastPlayDate = "LastPlayDate";
    private const string Key_PlayDaysCount = "PlayDaysCount";
    private const string Key_FirstOpenDate = "FirstOpenDate";
    private const int MostDays = 36_500; // a hundred years

    private static readonly LogClassPrinter Printer = new("PlayDaysTracker", "000000");

    /// <summary>Days with play before today; 0 on the first one. A day on which nobody asks doesn't count.</summary>
    public static int PlayDay
    {
        get
        {
            var saved = Open();
            int count = saved.GetInt(Key_PlayDaysCount);
            if (DateOf(saved, Key_LastPlayDate) != Today) saved.Set(Key_PlayDaysCount, ++count);
            saved.Set(Key_LastPlayDate, Today.DateTimeToString());
            return count;
        }
    }

    /// <summary>Whole days since the first one.</summary>
    public static int CalenderDay => (Today - FirstOpenDate).Days;

    public static DateTime FirstOpenDate => DateOf(Open(), Key_FirstOpenDate);

    private static DateTime Today => Host.Current.Clock.UtcNow.Date;

    private static Preferences Open()
    {
        var saved = Host.Current.Preferences;
        if (!saved.Has(Key_LastPlayDate))
        {
            saved.Set(Key_LastPlayDate, Today.DateTimeToString());
            saved.Set(Key_PlayDaysCount, 0);
            Log("첫 접속입니다. 플레이한 날 수: 0");
        }

        if (!saved.Has(Key_FirstOpenDate)) SetFirstOpenDate(saved);
        return saved;
    }

    // Whoever played before this date was kept came at least so many days ago.
    private static void SetFirstOpenDate(Preferences saved)
    {
        int count = Math.Min(saved.GetInt(Key_PlayDaysCount), MostDays);
        var first = count > 1 ? Today.AddDays(-count) : Today;
        saved.Set(Key_FirstOpenDate, first.DateTimeToString());
        Log(count > 1
            ? $"플레이한 날 수가 저장되어 있어 그 날짜를 뺀 날을 앱 시작 날짜로 지정합니다. {first}"
            : $"첫 접속입니다. 시작한 날짜 : {first}");
    }

    private static DateTime DateOf(Preferences saved, string key) =>
        saved.GetText(key).ToDateTime() is var date && date == DateTime.MinValue ? Today : date.Date;

    private static void Log(string text) => Printer.Log("PlayDaysTracker", text);
}
