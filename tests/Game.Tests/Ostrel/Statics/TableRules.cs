using System.Reflection;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

/// <summary>What the tables promise each other and the code. A new table adds its lines here.</summary>
internal sealed class TableRules(TableCheck check)
{
    private static readonly string[] OfferedLanguages = ["en", "ko", "ja", "po", "de", "fr", "zh_trad", "zh_simp", "ru"];

    public void Check()
    {
        CheckPointers();
        CheckTexts();
        CheckRemoteValues();
        StagesCountUp("StageData", "stage");
        StagesCountUp("StageThemeData", "stage");
        StagesCountUp("SkinSlotData", "stage");
        StagesCountUp("ShadowRewardData", "order");
        foreach (string settings in new[] { "BalanceData_TimeAttack", "BalanceData_TimeAttack_Dynamic", "GoldRushConfig" })
            HasRowForEachKey(settings);
        HasAtLeast("SkinSlotData", "stage", 3);
        HasAtLeast("BoostChanceData", "round", 8);
        if (check["NameData"].Rows.Count < 200) check.Fault(check["NameData"], "there are too few names for every board");
    }

    private void CheckPointers()
    {
        Points("StageData", "enemy_skin_group_type", "SkinGroupData", "group_type");
        Points("StageData", "field_feed_spawn_group", "FieldFeedSpawnData", "group");
        Points("StageData", "field_item_spawn_group", "FieldItemSpawnData", "group");
        Points("StageThemeData", "field_ground_type", "ObstacleConceptData", "field_ground_type");
        Points("StageThemeData", "boss_skin_id", "SkinData", "id");
        foreach (string table in new[]
                 {
                     "NationSkinData", "SkinGroupData", "SkinAbilityData", "SkinShopData", "SkinGachaData", "SkinSlotData", "FreeSkinTrialGoupData",
                 })
            Points(table, "skin_id", "SkinData", "id");
        Points("ShadowRewardData", "reward_value", "SkinShopData", "skin_id");
        Points("FreeSkinTrialGoupData", "skin_id", "SkinShopData", "skin_id");
        Points("SkinGachaGroupData", "group_id", "SkinGachaData", "group");
        Points("FeedAbilityData", "feed_id", "FeedData", "id");
        Points("FeedShopData", "feed_id", "FeedData", "id");
        ListPoints("FreeSkinTrialData", "random_skin_group", "FreeSkinTrialGoupData", "random_skin_group");
    }

    private void CheckTexts()
    {
        foreach (var text in check["Locale"].Rows)
            foreach (string language in OfferedLanguages)
                CheckText(text, language);

        NamesKey("SkinData", "skin_name", "Locale");
        NamesKey("FeedShopData", "name", "Locale");
        NamesKey("ChallengeFloorData", "title", "Locale");
        NamesKey("ChallengeFloorData", "desc", "Locale");
        NamesKey("ChallengeMissionData", "desc", "Locale");
    }

    private void CheckText(TableRow text, string language)
    {
        if (text.Text(language).Length == 0) check.Fault(text, $"{text.Text("key")} has no text in {language}");
        // A place for a number that one language lacks would lose the number there.
        for (int i = 0; text.Text("en").Contains($"{{{i}}}"); i++)
            if (!text.Text(language).Contains($"{{{i}}}")) check.Fault(text, $"{text.Text("key")} lacks {{{i}}} in {language}");
    }

    private void CheckRemoteValues()
    {
        HasRowForEachKey("RemoteConfig");
        foreach (string column in new[] { "enable_key", "start_time_key", "end_time_key" })
            NamesKey("ShopIapData", column, "RemoteConfig");
        foreach (var value in check["RemoteConfig"].Rows.Where(row => row.Text("key").EndsWith("_DATE")))
            if (TimeOf(value) == default) check.Fault(value, $"{value.Text("value")} is no date");
    }

    private static DateTime TimeOf(TableRow value) =>
        DateTime.TryParseExact(value.Text("value"), "yyyy/MM/dd/HH/mm", null, default, out var date) ? date : default;

    /// <summary>Every row of one table that names a row or group of another finds it there; 0 names none.</summary>
    private void Points(string from, string column, string to, string target)
    {
        var known = Numbers(to, target);
        foreach (var row in check[from].Rows.Where(row => row.Int(column) != 0 && !known.Contains(row.Int(column))))
            check.Fault(row, $"{column} {row.Int(column)} is no {target} of {to}");
    }

    /// <summary>The same for a column that lists several, joined by commas.</summary>
    private void ListPoints(string from, string column, string to, string target)
    {
        var known = Numbers(to, target).Select(number => number.ToString()).ToHashSet();
        foreach (var row in check[from].Rows)
            foreach (string unknown in row.Text(column).Split(',').Where(number => !known.Contains(number)))
                check.Fault(row, $"{column} {unknown} is no {target} of {to}");
    }

    /// <summary>Every text in a column is a key of another table; an empty one names none.</summary>
    private void NamesKey(string from, string column, string to)
    {
        var known = check[to].Rows.Select(row => row.Text("key")).ToHashSet();
        foreach (var row in check[from].Rows.Where(row => row.Text(column).Length > 0 && !known.Contains(row.Text(column))))
            check.Fault(row, $"{column} {row.Text(column)} is no key of {to}");
    }

    /// <summary>Each key that the row class declares as a constant has its row.</summary>
    private void HasRowForEachKey(string table)
    {
        var known = check[table].Rows.Select(row => row.Text("key")).ToHashSet();
        foreach (var constant in check[table].RowClass.GetFields(BindingFlags.Public | BindingFlags.Static))
            if (!known.Contains(constant.Name)) check.Fault(check[table], $"{constant.Name} is missing");
    }

    /// <summary>The positive numbers of a column are 1, 2, 3 and so on, without gaps, in each currency test group.</summary>
    private void StagesCountUp(string table, string column)
    {
        bool hasGroups = check[table].Columns().ContainsKey("ct_group");
        foreach (var rows in check[table].Rows.GroupBy(row => hasGroups ? row.Int("ct_group") : 0))
        {
            var numbers = rows.Select(row => row.Int(column)).ToHashSet();
            foreach (int missing in Enumerable.Range(1, numbers.Max()).Where(number => !numbers.Contains(number)))
                check.Fault(check[table], $"{column} {missing} is missing");
        }
    }

    private void HasAtLeast(string table, string column, int count)
    {
        foreach (var rows in check[table].Rows.GroupBy(row => row.Int(column)).Where(rows => rows.Count() < count))
            check.Fault(rows.First(), $"{column} {rows.Key} has fewer than {count} rows");
    }

    private HashSet<int> Numbers(string table, string column) => check[table].Rows.Select(row => row.Int(column)).ToHashSet();
}
