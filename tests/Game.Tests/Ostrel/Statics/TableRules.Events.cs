/*
 * Holds the rules for attendance, the league, events and lobby buttons, most of them about values
 * that have to fit another table, an enum or a fixed count. Each method reads tables through check
 * and reports there too, naming the row where it can and otherwise the file. TableCheck starts the
 * rules only after columns and cell types were found sound, so Int and Text can read cells without
 * testing them first.
 */
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

// What the calendar brings, and the buttons that lead there.
internal sealed partial class TableRules
{
    private void CheckAttendance()
    {
        CountsUp("ATDWeeklyPanelData", "group_id");
        CountsUp("ATDWeeklyPanelData", "reward_day", per: "group_id");
        // Exactly two rows of each group must fall on the last day; one or three are a fault.
        EachGroup(
            "ATDWeeklyPanelData",
            "group_id",
            rows => rows.Count(row => row.Int("reward_day") == ATDWeeklyPanelData.LAST_REWARD_DAY) == 2,
            "the last day has two rewards");
        CountsUp("ATDProgressPanelData", "group_id");
        // The board makes a cell for each reward when it opens, and the next track comes while it is open.
        EachGroup(
            "ATDProgressPanelData", "group_id", rows => rows.Count == ATDProgressPanelData.GROUP_ELEMENT_MAX_SIZE, "the track has another length");
        foreach (string table in new[] { "ATDWeeklyPanelData", "ATDProgressPanelData" })
        {
            Each(table, IsPaidAtOnce, "attendance can't pay this reward");
            PointsToPublicReward(table);
        }

        HasGroupOf(RemoteConfig.ATD_SHOT_RECYCLE_GROUP, "ATDWeeklyPanelData");
        HasGroupOf(RemoteConfig.ATD_LONG_RECYCLE_GROUP, "ATDProgressPanelData");
        // Ids were found distinct before the rules run, so none is taken twice here. A skin_id
        // that SkinData lacks counts as grade 0.
        var grades = check["SkinData"].Rows.ToDictionary(row => row.Int("id"), row => row.Int("grade"));
        Each("ATDSkinRewardData", row => grades.GetValueOrDefault(row.Int("skin_id")) == row.Int("skin_grade"), "the skin has another grade");
    }

    /// <summary>
    /// Checks that the group named by a remote value exists: a value of 3 needs a row with group_id
    /// 3 in the table. The fault is put on the RemoteConfig row. The key has to exist and its value
    /// has to be a whole number, or First or int.Parse throws.
    /// </summary>
    private void HasGroupOf(string key, string table)
    {
        var value = check["RemoteConfig"].Rows.First(row => row.Text("key") == key);
        string group = value.Text("value");
        if (!Numbers(table, "group_id").Contains(int.Parse(group))) check.Fault(value, $"{group} is no group_id of {table}");
    }

    private void CheckLeague()
    {
        HasRowForEach<ELeaderBoardGrade>("LeaderBoardGradeData", "grade");
        // A board with 50 rankers needs at least 50 rows in NameData.
        Each("LeaderBoardGradeData", row => row.Int("ranker_count") <= check["NameData"].Rows.Count, "there are too few names for its board");
        Points("LeaderBoardGradeData", "ranking_group", "LeaderBoardRankingData", "group");
        CountsUp("LeaderBoardRankingData", "rank", per: "group");
        // Two columns say whether a rank gives a box, the flag and the reward type, and they have
        // to agree.
        Each("LeaderBoardRankingData", row => IsBox(row) == IsBoxType(row), "is_single_reward doesn't fit the reward");
        // Only the identifier of a box is looked up as a group of rewards; rows with a single
        // reward are passed over.
        Points("LeaderBoardRankingData", "identifier", "LeaderBoardRewardData", "group", IsBox);
        EachGroup("LeaderBoardRankingData", "group", rows => IsBox(rows.First(row => row.Int("rank") == 1)), "the first place has a box to show");
        Each("LeaderBoardRewardData", row => !IsBoxType(row), "a box in a box");
        CountsUp("LeaderBoardScoreData", "rank");
        Each("LeaderBoardScoreData", row => row.Int("min_score") <= row.Int("max_score"), "the scores are no range");
    }

    /// <summary>
    /// The flag says the opposite: a reward that isn't single is a box.
    /// </summary>
    private static bool IsBox(TableRow ranking) => !ranking.Json.GetProperty("is_single_reward").GetBoolean();

    /// <summary>
    /// Goes by the order of the enum: Box_Bronze and everything numbered above it count as boxes,
    /// so a new kind that is no box has to be numbered below it.
    /// </summary>
    private static bool IsBoxType(TableRow row) => row.Int("reward_type") >= (int)ELeaderBoardRewardType.Box_Bronze;

    private void CheckEvents()
    {
        // What identifier means depends on the reward: the id of a skin here, a group of
        // GlobalBoxRewardData on the next line.
        Points("ChristmasShopData", "identifier", "SkinData", "id", row => row.Gives(EChristmasRewardType.Skin));
        Points("ChristmasShopData", "identifier", "GlobalBoxRewardData", "group", row => row.Gives(EChristmasRewardType.Box));
        CountsUp("RestaurantRewardData", "rank");
        PointsToPublicReward("RestaurantRewardData");
        // The lists belong together by position, so MF_SCORES sets the length: with three scores,
        // both other lists need three numbers.
        int steps = Restaurant(RestaurantEventConfig.MF_SCORES).Length;
        foreach (string key in new[] { RestaurantEventConfig.AI_UPDATE_SCORE_MULTIPLY, RestaurantEventConfig.AI_UPDATE_MULTIPLY_WEIGHT })
            if (Restaurant(key).Length != steps) check.Fault(check["RestaurantEventConfig"], $"{key} needs {steps} numbers");
        // AI_COUNT is read through the same split, and the first piece is the number; a text
        // without a comma is its own first piece.
        if (int.Parse(Restaurant(RestaurantEventConfig.AI_COUNT)[0]) > check["NameData"].Rows.Count)
            check.Fault(check["RestaurantEventConfig"], "there are too few names for its board");
    }

    /// <summary>
    /// The key has to be in the table, or First throws. Pieces are returned as they stand between
    /// the commas, spaces included.
    /// </summary>
    private string[] Restaurant(string key) =>
        check["RestaurantEventConfig"].Rows.First(row => row.Text("key") == key).Text("value").Split(',');

    private void CheckLobbyButtons()
    {
        // This rule and the next together ask for one row per button type, neither missing nor
        // doubled.
        HasRowForEach<ELobbyButtonType>("LobbyButtonData", "button_type");
        Distinct("LobbyButtonData", "button_type");
        Each("LobbyButtonData", row => row.Int("condition_type") > 0 && row.Int("comparison_type") > 0, "nothing opens it");
        // Collected once as a set, since both checks below ask it for each button.
        var remote = check["RemoteConfig"].Rows.Select(row => row.Text("key")).ToHashSet();
        foreach (var button in check["LobbyButtonData"].Rows)
        {
            string switchedBy = button.Text("activate_key");
            // A button is switched by a remote key or fixed by the word true or false, in any case
            // of letters.
            if (!remote.Contains(switchedBy) && !bool.TryParse(switchedBy, out _))
                check.Fault(button, $"{switchedBy} is no remote key, true or false");
            string threshold = button.Text("condition_value");
            // The threshold may be written as a whole number such as 5, or name the remote key
            // that holds it.
            if (!remote.Contains(threshold) && !int.TryParse(threshold, out _))
                check.Fault(button, $"{threshold} is no remote key or number");
        }
    }
}
