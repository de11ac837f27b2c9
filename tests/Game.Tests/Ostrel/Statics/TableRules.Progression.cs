/*
 * Checks that the tables of missions, stage tracks, talents and achievements fit together.
 * CheckFeatures calls the four Check methods once the basic checks have found no fault. Simple
 * rules go to shared helpers such as Points, CountsUp and Each; rules about row order or several
 * rows at once are looped by hand here. Broken rules go to check.Fault, but some lookups throw on
 * a missing row, so that gate has to come first.
 */
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

// Missions, stage tracks, talents and achievements.
internal sealed partial class TableRules
{
    private const int MostMissions = 5;

    private void CheckMissions()
    {
        Distinct("MissionData", "unique_id");
        Each("MissionData", row => row.Int("condition_value") > 0, "there is nothing to do");
        // The range leans on the order of the enumeration: missions stay between 1 and Gem, while
        // the chapters below start at Skin.
        Each("MissionData", row => row.Int("reward_type") is > 0 and <= (int)EMissionRewardType.Gem, "a mission gives coins or gems");
        CountsUp("MissionChapterData", "chapter");
        Points("MissionChapterData", "mission_group_", "MissionData", "group");
        Points("MissionBonusChapterData", "mission_group", "MissionData", "group");
        // Points above looks from chapters to missions; this goes the other way and finds missions
        // whose group neither chapter table names.
        int[] used = [.. Numbers("MissionChapterData", "mission_group_"), .. Numbers("MissionBonusChapterData", "mission_group")];
        foreach (var row in check["MissionData"].Rows.Where(row => !used.Contains(row.Int("group"))))
            check.Fault(row, $"group {row.Int("group")} belongs to no chapter");
        foreach (var group in check["MissionData"].Rows.GroupBy(row => row.Int("group")).Where(group => group.Count() > MostMissions))
            check.Fault(group.Last(), $"a chapter shows no more than {MostMissions} missions");
        foreach (string chapters in new[] { "MissionChapterData", "MissionBonusChapterData" })
        {
            Each(chapters, row => row.Int("reward_type") >= (int)EMissionRewardType.Skin, "a chapter gives a skin or a box");
            // The type decides which table an identifier belongs to, so each lookup takes just the
            // rows of its own type.
            Points(chapters, "identifier", "SkinData", "id", row => row.Gives(EMissionRewardType.Skin));
            Points(chapters, "identifier", "GlobalBoxRewardData", "group", row => row.Gives(EMissionRewardType.Box));
        }
    }

    private void CheckProgress()
    {
        CountsUp("ProgressData", "stage");
        foreach (var track in check["ProgressData"].Rows.GroupBy(row => row.Int("stage")).Where(track => track.Key > 0))
            CheckTrack(track.Key, [.. track]);

        // Later stages grow out of the last one, box by box.
        int lastStage = Numbers("ProgressData", "stage").Max();
        // Compares how many rewards the boxes hold, in table order, not what they are: 1, 3, 1 and
        // 1, 1, 3 differ.
        if (!BoxesOf(lastStage).SequenceEqual(BoxesOf(ProgressData.REPEAT_FLAG)))
            check.Fault(check["ProgressData"], $"the boxes of stage {lastStage} and of the rows after it differ");
    }

    /// <summary>How many rewards each box of a stage holds.</summary>
    private IEnumerable<int> BoxesOf(int stage) =>
        check["ProgressData"].Rows
            .Where(row => row.Int("stage") == stage)
            .GroupBy(row => row.Int("boss_level_per"))
            .Select(box => box.Count());

    /// <summary>
    /// Boxes come in the order in which their boss_level_per first appears, so the rows must
    /// already be sorted by opening level. The stage needs a row in StageData, or First throws.
    /// </summary>
    private void CheckTrack(int stage, List<TableRow> track)
    {
        int bossLevel = check["StageData"].Rows.First(row => row.Int("stage") == stage).Int("boss_level");
        int last = 0;
        foreach (var box in track.GroupBy(row => row.Int("boss_level_per")))
        {
            var rewards = box.Select(row => (ProgressData)check["ProgressData"].Decode(row)).ToList();
            var type = rewards.Count > 1
                ? EProgressRewardGroupType.Box
                : ProgressBoxData.ConvertType(rewards[0].GlobalRewardType);
            if (type == EProgressRewardGroupType.Unknown) check.Fault(box.First(), "this reward has no button of its own");
            // Different shares can land on one level when the boss level is low: with last at 3,
            // another 3 is reported. As last starts at 0, the first box must open at level 1 or
            // later.
            int level = new ProgressBoxData(box.Key, rewards).LevelFor(bossLevel);
            if (level <= last) check.Fault(box.First(), "opens no later than the one before");
            last = level;
        }
    }

    private void CheckTalents()
    {
        Distinct("TalentItemData", "unique_id");
        Points("TalentViewOrderData", "normal_talent_item_id", "TalentItemData", "unique_id");
        Points("TalentViewOrderData", "special_talent_item_id", "TalentItemData", "unique_id");
        var lines = check["TalentViewOrderData"].Rows;
        if (lines[^1].Int("limit_stage_group") != 1) check.Fault(lines[^1], "a new player can learn nothing");
        if (lines[^1].Int("normal_talent_item_id") != 1) check.Fault(lines[^1], "the first talent that is learned is 1");
        // Going down the table the limit may stay or fall: 5, 3, 3, 1 passes, while in 3, 5, 1 the
        // 5 is reported.
        for (int i = 1; i < lines.Count; i++)
            if (lines[i].Int("limit_stage_group") > lines[i - 1].Int("limit_stage_group"))
                check.Fault(lines[i], "unlocks later than the line above it");
    }

    private void CheckAchievements()
    {
        HasRowForEach<EAchievementEvent>("AchievementData", "group_id");
        Distinct("AchievementData", "unique_id");
        Each("AchievementData", row => row.Int("group_id") == row.Int("acheive_event_type"), "group_id is not its event");
        EachGroup("AchievementData", "group_id", rows => IsLadder(rows, "step") && IsLadder(rows, "condition_value"), "the steps don't climb");
        // The ladder alone isn't enough: 1, 3 climbs but lacks 2, which CountsUp reports. CountsUp
        // in turn ignores row order and repeated numbers.
        CountsUp("AchievementData", "step", per: "group_id");
        Each("AchievementData", row => row.Int("reward_type") is > 0 and <= (int)EGlobalRewardType.Gem, "an achievement gives coins or gems");

        CountsUp("AchievementReward", "step");
        var track = check["AchievementReward"].Rows;
        if (!IsLadder(track, "step") || !IsLadder(track, "need_point"))
            check.Fault(check["AchievementReward"], "the steps don't climb");
        // The last step asks for the most points if the ladder holds. A sum equal to it is enough.
        if (track[^1].Int("need_point") > check["AchievementData"].Rows.Sum(row => row.Int("reward_achv_point")))
            check.Fault(track[^1], "all achievements together don't have so many points");
        Points("AchievementReward", "reward_value", "SkinShopData", "skin_id", row => row.Gives(EGlobalRewardType.TargetSkin));
        Points("AchievementReward", "reward_value", "FeedShopData", "feed_id", row => row.Gives(EGlobalRewardType.TargetFeed));
        Points("AchievementReward", "reward_value", "FrameData", "id", row => row.Gives(EGlobalRewardType.TargetFrame));
    }

    /// <summary>
    /// Strict, and in row order: 1, 2, 2 fails. No row or a single one passes, as there is no pair
    /// to compare.
    /// </summary>
    private static bool IsLadder(IReadOnlyList<TableRow> rows, string column) =>
        rows.Zip(rows.Skip(1)).All(pair => pair.First.Int(column) < pair.Second.Int(column));
}
