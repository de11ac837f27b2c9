/*
 * Loads the saved counters when the instance is created and holds them in memory while
 * RestaurantEventManager raises them. A change reaches the disk only with the next SaveData, which
 * follows the start and the decision of a match that counts, a won stage and the reset for a new
 * race.
 */
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>Keeps the counters of the race from one start to the next.</summary>
public sealed class RestaurantDataManager : SingletonBase<RestaurantDataManager>
{
    private static readonly LogClassPrinter Printer = new("RestaurantDataManager", "#111111");
    private static readonly SaveFile<RestaurantData> Saved = new("rest_analytics_data");

    /// <summary>
    /// ResetData puts a new object here, so read it through the manager each time: a kept reference
    /// would go on counting for the old race.
    /// </summary>
    public RestaurantData Data { get; private set; } = Saved.Load();

    public void SaveData()
    {
        Saved.Save(Data);
        Printer.Log("SaveData", "RestaurantDataManager SaveData");
    }

    /// <summary>Forgets the last race.</summary>
    public void ResetData() => Data = new RestaurantData();

    /// <summary>What the reports tell.</summary>
    public RestaurantCounters GetCounters() => new()
    {
        SessionCount = Data.EventSessionCount,
        TotalPlaytime = Data.EventTotalPlaytime,
        TotalTryCount = Data.EventTotalTryCount,
        NormalStagesCleared = Data.EventNormalStagesCleared,
        TotalScore = Data.EventTotalScore,
        TotalFeed = Data.EventTotalFeed,
        TotalSnakeBody = Data.EventTotalSnakeBody,
        TotalSnakeHead = Data.EventTotalSnakeHead,
        ISAdCount = Data.EventISAdCount,
        RVAdCount = Data.EventRVAdCount,
        ReviveCount = Data.EventReviveCount,
        RevivesWithGems = Data.EventRevivesWithGems,
        RevivesWithRV = Data.EventRevivesWithRV,
    };
}
