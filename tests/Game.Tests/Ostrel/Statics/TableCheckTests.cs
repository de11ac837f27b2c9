/*
 * Checks the game's own tables in three ways: with TableCheck, by loading them as the game does,
 * and by comparing looks with the models. The other tests turn to TableCheck itself: they copy the
 * tables to a temporary folder, break one thing there and expect a certain fault. Such a test
 * rests on the tables having no faults of their own. Each case has its own instance and so its own
 * host and folder, which Dispose removes.
 */
using System.Text.RegularExpressions;
using Coilrun.CoinReward;
using Coilrun.Skin;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class TableCheckTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    /// <summary>
    /// Stays empty until CopyTables fills it; the tests break files here and leave the game's
    /// folder alone.
    /// </summary>
    private readonly string _copy = Directory.CreateTempSubdirectory("tables").FullName;

    private string Tables => Path.Combine(_host.Content.Folder, "text", "statics");

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_copy, recursive: true);
    }

    [Fact]
    public void The_tables_hold_together()
    {
        var faults = TableCheck.Run(Tables);
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void The_game_loads_them_without_a_complaint()
    {
        // Has to be fetched before the tables load, since it fills with the errors logged from
        // then on.
        var errors = _host.Lines(ELogKind.Error);
        _host.WithTables();
        CurrencyTestHelper.Init();
        Assert.Equal([], errors);
        // A table that came out empty without an error would slip through the check above.
        Assert.All(TableFile.NamesIn(Tables), name => Assert.True(RowCount(name) > 0, name));
    }

    [Fact]
    public void Every_look_has_its_model()
    {
        _host.WithTables();
        // The query only runs when it is read at the end of the test. FaultOf answers null for a
        // look that has its model, so what is left are faults.
        var faults = from skin in DataBase.GetValues<SkinData>(DataBase.TYPE_BY.ID)
                     let fault = SkinMeshData.FaultOf(_host.Models, new SkinLook(skin.skin_mesh, skin.skin_material))
                     where fault is not null
                     select $"SkinData {skin.id}: {fault}";
        // Each skin needs a colouring of its own: two rows with the same skin_material make one
        // fault that names both ids.
        faults = faults.Concat(
            from skin in DataBase.GetValues<SkinData>(DataBase.TYPE_BY.ID)
            group skin by skin.skin_material into same
            where same.Count() > 1
            select $"SkinData {string.Join(", ", same.Select(skin => skin.id))} share the colouring {same.Key}");
        var feed = _host.Models.NamesIn("Feed");
        faults = faults.Concat(
            from look in DataBase.GetValues<FeedData>(DataBase.TYPE_BY.ID)
            where !feed.Contains(look.identifier)
            select $"FeedData {look.id}: Models/Feed.model has no [{look.identifier}]");
        // Reads the joined queries twice, once to see whether there is a fault and once for the
        // message.
        Assert.True(!faults.Any(), string.Join("\n", faults));
    }

    /// <summary>
    /// Breaks one cell of a table's first row. In the fault, {line} is that row, {next} the one below it, {was} what stood in the
    /// cell and {key} the row's first cell.
    /// </summary>
    [Theory]
    [InlineData("StageData", "stage", "\"two\"", "StageData_1.json line {line}: stage is \"two\", not a Int32")]
    [InlineData("StageData", "stage", "2.5", "StageData_1.json line {line}: stage is 2.5, not a Int32")]
    [InlineData("StageData", "stage", "1000000000", "StageData_1.json: stage {was} is missing")]
    [InlineData("StageData", "id", "2", "StageData_1.json line {next}: id 2 is taken")]
    [InlineData("StageData", "id", "1, \"boss\": 1", "StageData_1.json line {line}: columns differ from the header: boss")]
    [InlineData("SkinGroupData", "skin_id", "9999", "SkinGroupData_1.json line {line}: skin_id 9999 is no id of SkinData")]
    [InlineData("SkinData", "skin_name", "\"NOBODY\"", "SkinData_1.json line {line}: skin_name NOBODY is no key of Locale")]
    [InlineData("Locale", "ko", "\"\"", "Locale_1.json line {line}: {key} has no text in ko")]
    [InlineData("RemoteConfig", "key", "\"NOBODY\"", "RemoteConfig_1.json: {was} is missing")]
    [InlineData("LobbyButtonData", "condition_value", "\"NO_SUCH_KEY\"", "LobbyButtonData_1.json line {line}: condition_value NO_SUCH_KEY is no key of Locale or RemoteConfig")]
    [InlineData("SkinData", "grade", "9", "SkinData_1.json line {line}: 9 is no ESkinGrade")]
    [InlineData("SkinData", "color_type", "77", "SkinData_1.json line {line}: 77 is no EColorType")]
    [InlineData("MissionData", "reward_value", "20", "MissionData_1.json line {line}: 20 % come out a coin short")]
    [InlineData("MissionData", "group", "99", "MissionData_1.json line {line}: group 99 belongs to no chapter")]
    [InlineData("ProgressData", "boss_level_per", "0", "ProgressData_1.json line {line}: opens no later than the one before")]
    [InlineData("AchievementReward", "need_point", "1000000", "AchievementReward_1.json: the steps don't climb")]
    [InlineData("FreeSkinTrialGoupData", "currency_value", "0.5", "FreeSkinTrialGoupData_1.json line {line}: nobody can keep the skin at this price")]
    public void A_broken_cell_is_named(string table, string column, string value, string fault)
    {
        string path = CopyTables(table + "_1.json");
        string[] lines = File.ReadAllLines(path);
        int row = Array.FindIndex(lines, 2, line => line.StartsWith('{'));
        // Takes a quoted text whole, or else everything up to the next comma or brace. Group 1 is
        // the value without its name, so its index can be used to replace it.
        var cell = Regex.Match(lines[row], $"\"{column}\": (\"[^\"]*\"|[^,}}]*)").Groups[1];
        // The first match in the line is its first cell, read without quotes: "id": 1 gives 1.
        string key = Regex.Match(lines[row], "\": \"?([^\",]*)").Groups[1].Value;
        // The value goes in as raw JSON, so quotes belong to the case, and 1, "boss": 1 even adds
        // a cell.
        lines[row] = lines[row].Remove(cell.Index, cell.Length).Insert(cell.Index, value);
        File.WriteAllLines(path, lines);
        string expected = fault.Replace("{line}", $"{row + 1}").Replace("{next}", $"{row + 2}")
            .Replace("{was}", cell.Value.Trim('"')).Replace("{key}", key);
        // Looks for the one fault among all, since a broken cell can break several rules at once.
        Assert.Contains(expected, TableCheck.Run(_copy));
    }

    [Fact]
    public void A_version_without_its_file_is_named()
    {
        string path = CopyTables("versions.json");
        // SkinData stays listed, but under a version that has no file.
        File.WriteAllText(path, Regex.Replace(File.ReadAllText(path), "\"SkinData\": \\d+", "\"SkinData\": 777"));
        // The missing file comes first because files are looked up before columns are checked.
        Assert.Equal("SkinData_777.json is missing", TableCheck.Run(_copy)[0]);
    }

    /// <returns>The copy of one file, to be broken.</returns>
    private string CopyTables(string wanted)
    {
        // Copies the whole folder, because rules compare tables with each other and versions.json
        // has to find every file.
        foreach (string file in Directory.GetFiles(Tables)) File.Copy(file, Path.Combine(_copy, Path.GetFileName(file)));
        return Path.Combine(_copy, wanted);
    }

    private static int RowCount(string table)
    {
        var row = Parser.FindRowClass(table)!;
        // The row class is known only at run time, so the generic method is closed over it by
        // reflection.
        var get = typeof(DataBase).GetMethod(nameof(DataBase.GetValues))!.MakeGenericMethod(row);
        // A table may have its rows by id or by key, so both are counted. The cast to Array gives
        // the length whatever the row type is.
        return new[] { DataBase.TYPE_BY.ID, DataBase.TYPE_BY.KEY }.Sum(by => ((Array)get.Invoke(null, [by])!).Length);
    }
}
