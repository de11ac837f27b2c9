/*
 * Keeps several clocks of play that differ in what advances them and what sets them back. Begin
 * starts a coroutine that adds each frame's time to the total, day and session clocks, while
 * OnRefreshTime feeds the stage, in-game and time-attack clocks from a match. Neither writes to
 * disk; UserDataManager saves the model when the game is paused, and clearing a stage or a new
 * date saves it too. Begin must follow Open, because it compares today with the loaded date, and
 * must run once, or a second coroutine would count everything double.
 */
using System.Collections;
using Engine;
using Ostrel.Core;

namespace Coilrun.UserData;

/// <summary>How long the player has played, in seconds.</summary>
public sealed class PlaytimeModel() : BaseModel("model_playtime")
{
    /// <summary>
    /// Upper bound that Seconds applies to each stored clock.
    /// </summary>
    private const double Most = 1_000_000_000; // seconds; some thirty years

    public DateTime LastPlayDate { get; private set; }

    public double TotalPlayTime { get; private set; }

    public double DayPlayTime { get; private set; }

    /// <summary>Seconds of play since the program was started.</summary>
    public double SessionPlayTime { get; private set; }

    public double StagePlaytime { get; private set; }

    public double TotalPlayTime_Ingame { get; private set; }

    public double TimeAttackTotalPlayTime { get; private set; }

    /// <summary>Begins the day if it is another one, and to count.</summary>
    public void Begin()
    {
        // Exchange also loads a stored session time, so it has to be cleared here after the model
        // was opened.
        SessionPlayTime = 0;
        var today = User.LocalNow.Date;
        // Compares calendar days, not 24 hours: last played on 9 March and started on 10 March
        // gives a new day, even minutes later. A date that lies ahead of today leaves DayPlayTime
        // as it is.
        if (today >= LastPlayDate.Date.AddDays(1))
        {
            Host.Current.Log.Info($"최근 접속 날짜({LastPlayDate:d})로 부터 하루 이상 지나 DayPlayTime을 초기화합니다.");
            DayPlayTime = 0;
        }

        // Also true when the date went backwards or carries a time of day; then only the date is
        // replaced.
        if (LastPlayDate != today)
        {
            Host.Current.Log.Info($"최근 접속 날짜를 오늘({today:d})로 갱신합니다.");
            LastPlayDate = today;
            TrySaveData();
        }

        App.Coroutine(Co_CountTime());
    }

    /// <summary>Counts the time of a match, also while it stands still.</summary>
    public void OnRefreshTime(float deltaTime, bool isPaused)
    {
        // These stay in memory until the next save, as writing at each frame would be costly.
        StagePlaytime += deltaTime;
        TotalPlayTime_Ingame += deltaTime;
        TimeAttackTotalPlayTime += deltaTime;
    }

    public void OnClearStage()
    {
        StagePlaytime = 0;
        TrySaveData();
    }

    public IEnumerator Co_CountTime()
    {
        var clock = Host.Current.Clock;
        while (true)
        {
            // Waits first, so the frame in which counting starts is not added.
            yield return null;
            TotalPlayTime += clock.DeltaTime;
            DayPlayTime += clock.DeltaTime;
            SessionPlayTime += clock.DeltaTime;
        }
    }

    protected override void Exchange(SaveText text)
    {
        LastPlayDate = text.Value("last_play_date", LastPlayDate);
        TotalPlayTime = Seconds(text, "total_playtime", TotalPlayTime);
        DayPlayTime = Seconds(text, "day_playtime", DayPlayTime);
        SessionPlayTime = Seconds(text, "session_playtime", SessionPlayTime);
        StagePlaytime = Seconds(text, "stage_playtime", StagePlaytime);
        TotalPlayTime_Ingame = Seconds(text, "total_playtime_ingame", TotalPlayTime_Ingame);
        TimeAttackTotalPlayTime = Seconds(text, "timeattack_total_playtime", TimeAttackTotalPlayTime);
    }

    protected override void CreateDefaultData()
    {
        LastPlayDate = default;
        TotalPlayTime = DayPlayTime = SessionPlayTime = StagePlaytime = TotalPlayTime_Ingame = TimeAttackTotalPlayTime = 0;
    }

    protected override void MigrateData(PlayerData playerData)
    {
        // SessionPlayTime is left out because Begin sets it to 0 anyway.
        LastPlayDate = playerData.Date("LastPlayDate");
        TotalPlayTime = playerData.Number("PlayTime");
        DayPlayTime = playerData.Number("DayTime");
        StagePlaytime = playerData.Number("Player_StagePlaytime");
        TotalPlayTime_Ingame = playerData.Number("Player_TotalPlaytime");
        TimeAttackTotalPlayTime = playerData.Number("TimeAttackTotalPlayTime");
    }

    /// <summary>
    /// Keeps a damaged file from giving absurd times: -5 becomes 0 and 2,000,000,000 becomes
    /// 1,000,000,000.
    /// </summary>
    private static double Seconds(SaveText text, string key, double value) => Math.Clamp(text.Value(key, value), 0, Most);
}
