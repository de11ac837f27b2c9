/*
 * Tells which features, themes, obstacles and talents a player meets for the first time. FindAll
 * names whatever is open at his present stage and number of matches, and Look keeps the names not
 * seen before. It fills its list at once, so a name counts as known even if the caller ignores the
 * result.
 */
using System.Globalization;
using Coilrun.Attendance;
using Coilrun.BoostItem;
using Coilrun.Lobby;
using Coilrun.UserData;
using Ostrel.Statics;

namespace Economy;

/// <summary>Notes what a player meets for the first time, as the tables open it.</summary>
internal sealed class Firsts
{
    /// <summary>
    /// Add returns false for a known name, which makes it the filter in Look.
    /// </summary>
    private readonly HashSet<string> _known = [];

    /// <summary>What has come up since he looked last.</summary>
    public IEnumerable<string> Look() => [.. FindAll().Where(_known.Add)];

    /// <summary>
    /// The text alone identifies a thing: the same obstacle level in a later stage is not new.
    /// </summary>
    private static IEnumerable<string> FindAll()
    {
        int stage = UserDataManager.Stage.StageNumber, matches = UserDataManager.Stage.TotalAttempt;
        foreach (var row in DataBase.GetValues<LobbyButtonData>(DataBase.TYPE_BY.ID).Where(static row => LobbyManager.IsOpenable(row)))
            yield return $"{row.ButtonType}";
        if (AttendanceManager.Instance.GetModel() is not null) yield return "daily gift";
        if (BoostItemManager.IsLive) yield return "boosts";
        if (stage >= RemoteConfig.AC_UNLOCK_STAGE.RemoteConfigAsInt() && matches >= RemoteConfig.AC_UNLOCK_ATTEMPT.RemoteConfigAsInt())
            yield return "achievements";
        if (matches >= RemoteConfig.FS_ATTEMPT.RemoteConfigAsInt()) yield return "looks of feed";
        // A stage without a row gives an empty text, which is noted once like any other.
        yield return $"{StageThemeData.GetData(stage)?.StageType}";
        foreach (var row in DataBase.GetValues<ObstacleSpawnData>(DataBase.TYPE_BY.ID).Where(row => row.stage == stage && row.obstacle_level > 0))
            yield return string.Create(CultureInfo.InvariantCulture, $"obstacles {row.obstacle_level}");
        foreach (int group in TalentViewOrderData.GetStageGroups(ETalentType.Normal)!.Where(group => group <= stage))
            yield return string.Create(CultureInfo.InvariantCulture, $"talents of stage {group}");
    }
}
