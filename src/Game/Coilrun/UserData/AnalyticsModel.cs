/*
 * Keeps totals, counts for the current stage and counts for the current day, all in one saved
 * file. Visits go from OnVisitSource through VisitsOf to the DailyCount of their screen, which
 * restarts itself on a new day. OnWatchRV, OnWatchIS, OnRevive and OnClearStage save at once.
 * Begin, OnUpdateScore, OnVisitSource and OnGetSubStepUp change memory only, so what they count
 * reaches the file with the next save. The step-up shows need a day of their own in memory, which
 * BeginStepupDay moves on and loading restores from the last visit.
 */
using Ostrel.Core;

namespace Coilrun.UserData;

/// <summary>Counters that are sent along with what the game reports.</summary>
public sealed class AnalyticsModel() : BaseModel("model_analytics")
{
    /// <summary>
    /// Both strings are keys in the saved file, so a renamed key no longer matches what earlier
    /// saves hold.
    /// </summary>
    private readonly DailyCount _shop = new("shop_last_visit_date", "shop_daily_visit_count");
    private readonly DailyCount _skin = new("skin_last_visit_date", "skin_daily_visit_count");
    private readonly DailyCount _rank = new("rank_last_visit_date", "rank_daily_visit_count");
    private readonly DailyCount _startButton = new("start_button_last_visit_date", "start_button_daily_visit_count");
    private readonly DailyCount _stepup = new("stepup_last_visit_date", "stepup_daily_visit_count");
    private readonly DailyCount _luckyspin = new("luckyspin_last_visit_date", "luckyspin_daily_visit_count");

    // Shows have no date of their own in the file: there they belong to the day of the last visit.
    private DateTime _stepupShowDate;

    public event Action<int>? ChangedTotalRVWatch;

    public event Action<int>? ChangedTotalISWatch;

    public int TotalScore { get; private set; }

    public int TotalRevive { get; private set; }

    public int AppOpen_DailyCount { get; private set; }

    public DateTime AppOpen_Date { get; private set; }

    public DateTime Shop_LastVisitDate => _shop.Date;

    public int Shop_DailyVisitCount => _shop.Count;

    public DateTime Skin_LastVisitDate => _skin.Date;

    public int Skin_DailyVisitCount => _skin.Count;

    public DateTime Rank_LastVisitDate => _rank.Date;

    public int Rank_DailyVisitCount => _rank.Count;

    public DateTime StartButton_LastVisitDate => _startButton.Date;

    public int StartButton_DailyVisitCount => _startButton.Count;

    public int StartButton_TotalVisitCount { get; private set; }

    public DateTime Stepup_LastVisitDate => _stepup.Date;

    public int Stepup_DailyVisitCount => _stepup.Count;

    public int Stepup_DailyRVShowCount { get; private set; }

    public DateTime LuckySpin_LastVisitDate => _luckyspin.Date;

    public int Luckyspin_DailyVisitCount => _luckyspin.Count;

    public int StageRVWatchCount { get; private set; }

    public int TotalRVWatchCount { get; private set; }

    public int StageISWatchCount { get; private set; }

    public int TotalISWatchCount { get; private set; }

    /// <summary>Counts this start of the game.</summary>
    public void Begin()
    {
        // The day turns at local midnight here, while visits and step-up shows turn at midnight
        // UTC.
        var today = User.LocalNow.Date;
        // Compares with the old date, so it must run before the date is replaced. Two starts on
        // one day and one on the next count 1, 2, 1.
        AppOpen_DailyCount = AppOpen_Date == today ? AppOpen_DailyCount + 1 : 1;
        AppOpen_Date = today;
    }

    public void OnWatchRV()
    {
        StageRVWatchCount++;
        TotalRVWatchCount++;
        // Saved before the event is raised, so listeners run when the new total has already been
        // handed to the file. They are told even if the save fails.
        TrySaveData();
        ChangedTotalRVWatch?.Invoke(TotalRVWatchCount);
    }

    public void OnWatchIS()
    {
        StageISWatchCount++;
        TotalISWatchCount++;
        TrySaveData();
        ChangedTotalISWatch?.Invoke(TotalISWatchCount);
    }

    public void OnRevive()
    {
        TotalRevive++;
        TrySaveData();
    }

    public void OnClearStage()
    {
        // Only the stage's counts go back to 0; the totals run on.
        StageISWatchCount = StageRVWatchCount = 0;
        TrySaveData();
    }

    /// <summary>
    /// Adds to the sum and doesn't replace it, so the value has to be a gain and not a new total.
    /// </summary>
    public void OnUpdateScore(int value) => TotalScore += value;

    public void OnVisitSource(ESourceType source)
    {
        // A source without a counter, such as FeedShop, gives null here and is passed over.
        VisitsOf(source)?.Add(User.UtcNow);
        if (source == ESourceType.GameModeButton) StartButton_TotalVisitCount++;
        // The visit has just moved the saved date to today. Without this, yesterday's shows would
        // be saved beside today's date and count as today's after loading.
        if (source == ESourceType.StepUp) BeginStepupDay();
    }

    public void OnGetSubStepUp()
    {
        // Has to come before the increment: on a new day it sets the count to 0 and would wipe out
        // the show just added.
        BeginStepupDay();
        Stepup_DailyRVShowCount++;
    }

    protected override void Exchange(SaveText text)
    {
        TotalScore = text.Value("total_score", TotalScore);
        TotalRevive = text.Value("total_revive", TotalRevive);
        AppOpen_DailyCount = text.Value("app_open_daily_count", AppOpen_DailyCount);
        AppOpen_Date = text.Value("app_open_date", AppOpen_Date);
        _shop.Exchange(text);
        _skin.Exchange(text);
        _rank.Exchange(text);
        _startButton.Exchange(text);
        StartButton_TotalVisitCount = text.Value("start_button_total_visit_count", StartButton_TotalVisitCount);
        _stepup.Exchange(text);
        Stepup_DailyRVShowCount = text.Value("stepup_daily_rv_show_count", Stepup_DailyRVShowCount);
        // Needs the visit date that _stepup has read just above. When saving, the date in memory
        // is left alone, because a show may have moved it past the last visit.
        if (!text.IsSaving) _stepupShowDate = _stepup.Date;
        _luckyspin.Exchange(text);
        StageRVWatchCount = text.Value("stage_rv_watch_count", StageRVWatchCount);
        TotalRVWatchCount = text.Value("total_rv_watch_count", TotalRVWatchCount);
        StageISWatchCount = text.Value("stage_is_watch_count", StageISWatchCount);
        TotalISWatchCount = text.Value("total_is_watch_count", TotalISWatchCount);
    }

    protected override void CreateDefaultData()
    {
        TotalScore = TotalRevive = AppOpen_DailyCount = StartButton_TotalVisitCount = Stepup_DailyRVShowCount = 0;
        StageRVWatchCount = TotalRVWatchCount = StageISWatchCount = TotalISWatchCount = 0;
        AppOpen_Date = _stepupShowDate = default;
        // Reaches the daily counters through VisitsOf, so one that is missing from that switch
        // would keep its old values here.
        foreach (var source in Enum.GetValues<ESourceType>()) VisitsOf(source)?.Set(default, 0);
    }

    protected override void MigrateData(PlayerData playerData)
    {
        // These are the first version's own names, which differ from the keys in Exchange. Open
        // calls this after CreateDefaultData, and only when no file of this model exists.
        TotalScore = playerData.Whole("CumulativeScore");
        TotalRevive = playerData.Whole("Player_TotalReviveAttempts");
        AppOpen_DailyCount = playerData.Whole("AppOpen_DailyCount");
        AppOpen_Date = playerData.Date("AppOpen_Date");
        _shop.Set(playerData.Date("Shop_LastVisitDate"), playerData.Whole("Shop_DailyVisitCount"));
        _skin.Set(playerData.Date("Skin_LastVisitDate"), playerData.Whole("Skin_DailyVisitCount"));
        _rank.Set(playerData.Date("Rank_LastVisitDate"), playerData.Whole("Rank_DailyVisitCount"));
        _startButton.Set(playerData.Date("StartButton_LastVisitDate"), playerData.Whole("StartButton_DailyVisitCount"));
        StartButton_TotalVisitCount = playerData.Whole("StartButton_TotalVisitCount");
        _stepup.Set(playerData.Date("Stepup_LastVisitDate"), playerData.Whole("Stepup_DailyVisitCount"));
        Stepup_DailyRVShowCount = playerData.Whole("Stepup_DailyRVShowCount");
        // The old data has no date for the shows either, so they are again taken to belong to the
        // day of the last visit.
        _stepupShowDate = _stepup.Date;
        _luckyspin.Set(playerData.Date("LuckySpin_LastVisitDate"), playerData.Whole("Luckyspin_DailyVisitCount"));
        StageRVWatchCount = playerData.Whole("CurrentStageRVWatchCount");
        TotalRVWatchCount = playerData.Whole("TotalRVWatchCount");
        StageISWatchCount = playerData.Whole("CurrentStageISWatchCount");
        TotalISWatchCount = playerData.Whole("TotalIsWatchCount");
    }

    private void BeginStepupDay()
    {
        // Does nothing on the same UTC day, so it may be called before each show. With 3 shows
        // yesterday, the first call today gives 0 and a second one changes nothing.
        if (_stepupShowDate == User.UtcNow.Date) return;
        Stepup_DailyRVShowCount = 0;
        _stepupShowDate = User.UtcNow.Date;
    }

    private DailyCount? VisitsOf(ESourceType source) => source switch
    {
        ESourceType.Shop => _shop,
        ESourceType.SkinShop => _skin,
        ESourceType.WorldRanking => _rank,
        ESourceType.GameModeButton => _startButton,
        ESourceType.StepUp => _stepup,
        ESourceType.Luckyspin => _luckyspin,
        _ => null,
    };
}
