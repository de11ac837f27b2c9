/*
 * Runs the rules that the game's data tables must keep, with Check as the way in. It first goes
 * through each table by itself, then through pointers, texts, remote values and keys that tie
 * tables together. The feature checks come last and only if no fault was found, since they use
 * lookups that throw when a row is missing. Faults are collected in the TableCheck that is passed
 * in, which also gives access to the rows.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Coilrun.Util;

namespace Game.Tests.Ostrel.Statics;

/// <summary>What the tables promise each other and the code. A new table adds its lines here.</summary>
internal sealed partial class TableRules(TableCheck check)
{
    private static readonly string[] OfferedLanguages = ["en", "ko", "ja", "po", "de", "fr", "zh_trad", "zh_simp", "ru"];

    public void Check()
    {
        foreach (var table in check.Tables)
        {
            CheckNames(table);
            CheckShares(table);
        }

        CheckPointers();
        CheckTexts();
        CheckRemoteValues();
        CheckKeys();
        // Where a table has a ct_group column, CountsUp numbers each of its groups separately;
        // otherwise the whole table is one group.
        CountsUp("StageData", "stage");
        CountsUp("StageThemeData", "stage");
        CountsUp("SkinSlotData", "stage");
        CountsUp("ShadowRewardData", "order");
        foreach (string settings in new[]
                 {
                     "BalanceData_TimeAttack", "BalanceData_TimeAttack_Dynamic",
                     "GoldRushConfig", "LeaderBoardConfig", "ChristmasEventConfig",
                     "RestaurantEventConfig",
                 })
            HasRowForEachKey(settings);
        // HasAtLeast sees only stages that have some row. One left out entirely shows up as a gap
        // in CountsUp above.
        HasAtLeast("SkinSlotData", "stage", 3);
        HasAtLeast("BoostChanceData", "round", 8);
        HasRowForEach<ESensoryFeedbackMoment>("SensoryFeedbackData", "moment");
        if (check["NameData"].Rows.Count < 200) check.Fault(check["NameData"], "there are too few names for every board");
        // These look up rows that the ones before have found to be there.
        if (check.IsSound) CheckFeatures();
    }

    /// <summary>
    /// No gate stands between these, so a check can't count on the one before it having passed. It
    /// may rely only on what Check has established.
    /// </summary>
    private void CheckFeatures()
    {
        CheckBoxes();
        CheckOffers();
        CheckMissions();
        CheckProgress();
        CheckTalents();
        CheckAchievements();
        CheckAttendance();
        CheckLeague();
        CheckEvents();
        CheckLobbyButtons();
    }

    /// <summary>A number that stands for a name is one that the names have.</summary>
    private void CheckNames(TableFile table)
    {
        // The enumerations are found by reflection on the row class, so a new enum property is
        // checked without a line here.
        var names = table.RowClass.GetProperties().Where(property => Named(property).IsEnum).ToList();
        foreach (var row in table.Rows)
        {
            var data = table.Decode(row);
            foreach (var name in names)
                if (name.GetValue(data) is { } value && !Enum.IsDefined(Named(name), value))
                    check.Fault(row, $"{value} is no {Named(name).Name}");
        }
    }

    /// <summary>What is written like a key is one, of a text or of a remote value.</summary>
    private void CheckKeys()
    {
        // Catches misspelt keys in columns that no other rule knows. COIN_2X looks like a key and
        // must exist; COIN, without an underscore, and Coin_Box, with small letters, are left
        // alone. Cells named key are skipped because they define keys instead of using them.
        var known = check["Locale"].Rows.Concat(check["RemoteConfig"].Rows).Select(row => row.Text("key")).ToHashSet();
        foreach (var row in check.Tables.Where(table => table != check["Locale"]).SelectMany(table => table.Rows))
            foreach (var cell in row.Json.EnumerateObject().Where(cell => cell.Name != "key" && cell.Value.ValueKind == JsonValueKind.String))
                if (cell.Value.GetString() is { } text && Regex.IsMatch(text, "^[A-Z][A-Z0-9]*(_[A-Z0-9]+)+$") && !known.Contains(text))
                    check.Fault(row, $"{cell.Name} {text} is no key of Locale or RemoteConfig");
    }

    /// <summary>
    /// A nullable enumeration doesn't count as an enum by itself, so its inner type is taken.
    /// </summary>
    private static Type Named(PropertyInfo property) =>
        Nullable.GetUnderlyingType(property.PropertyType) ?? property.PropertyType;

    private void CheckPointers()
    {
        Points("StageData", "enemy_skin_group_type", "SkinGroupData", "group_type");
        Points("StageData", "field_feed_spawn_group", "FieldFeedSpawnData", "group");
        Points("StageData", "field_item_spawn_group", "FieldItemSpawnData", "group");
        Points("StageThemeData", "field_ground_type", "ObstacleConceptData", "field_ground_type");
        Points("StageThemeData", "boss_skin_id", "SkinData", "id");
        foreach (string table in new[]
                 {
                     "NationSkinData", "SkinGroupData", "SkinAbilityData",
                     "SkinShopData", "SkinGachaData", "SkinSlotData", "FreeSkinTrialGoupData",
                 })
            Points(table, "skin_id", "SkinData", "id");
        // There is no filter by type here: a reward_value other than 0 has to be a skin of the
        // shop.
        Points("ShadowRewardData", "reward_value", "SkinShopData", "skin_id");
        // The loop above asks only that the skin exists. It must be in the shop too, because
        // CanBeKept looks up its price there.
        Points("FreeSkinTrialGoupData", "skin_id", "SkinShopData", "skin_id");
        Points("SkinGachaGroupData", "group_id", "SkinGachaData", "group");
        Points("FeedAbilityData", "feed_id", "FeedData", "id");
        Points("FeedShopData", "feed_id", "FeedData", "id");
        // Stricter than Points: an empty cell, or a 0 that is no group, is reported, and so is a
        // number with a space before it.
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
        NamesKey("MissionData", "locale_key", "Locale");
        NamesKey("AchievementData", "desc", "Locale");
    }

    /// <summary>
    /// The English text sets the places. If it has [{0}], a language with a bare {0} is reported,
    /// as the brackets belong to the match; a place that only the other language has goes
    /// unnoticed.
    /// </summary>
    private void CheckText(TableRow text, string language)
    {
        if (text.Text(language).Length == 0) check.Fault(text, $"{text.Text("key")} has no text in {language}");
        // A place for a number that one language lacks would lose the number there.
        foreach (Match place in Regex.Matches(text.Text("en"), @"\[?\{\w\}\]?"))
            if (!text.Text(language).Contains(place.Value)) check.Fault(text, $"{text.Text("key")} lacks {place.Value} in {language}");
    }

    private void CheckRemoteValues()
    {
        HasRowForEachKey("RemoteConfig");
        foreach (string column in new[] { "enable_key", "start_time_key", "end_time_key" })
            NamesKey("ShopIapData", column, "RemoteConfig");
        // The ending of the key decides which values must be dates, so a new key ending in _DATE
        // is checked by itself.
        foreach (var value in check["RemoteConfig"].Rows.Where(row => row.Text("key").EndsWith("_DATE")))
            if (TimeOf(value) == default) check.Fault(value, $"{value.Text("value")} is no date");
    }

    /// <summary>
    /// The default date stands for text that doesn't fit the pattern, and CheckRemoteValues tests
    /// for it.
    /// </summary>
    private static DateTime TimeOf(TableRow value) =>
        DateTime.TryParseExact(value.Text("value"), "yyyy/MM/dd/HH/mm", null, default, out var date) ? date : default;
}
