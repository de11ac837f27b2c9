using Coilrun.CoinReward;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class TableCheckTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private readonly string _copy = Directory.CreateTempSubdirectory("tables").FullName;

    private string Tables => Path.Combine(_host.Content.Folder, "text", "statics");

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_copy, recursive: true);
    }

    [Fact]
    public void The_tables_hold_together() => Assert.Equal([], TableCheck.Run(Tables));

    [Fact]
    public void The_game_loads_them_without_a_complaint()
    {
        var errors = _host.Lines(ELogKind.Error);
        Helper.Init(new Parser());
        Assert.True(Helper.LoadFromResources());
        CurrencyTestHelper.Init();
        Assert.Equal([], errors);
        Assert.All(Parser.Names, name => Assert.True(RowCount(name) > 0, name));
    }

    [Fact]
    public void Every_look_has_its_model()
    {
        string models = Path.Combine(_host.Content.Folder, "Models");
        Helper.Init(new Parser());
        Helper.LoadFromResources();
        Assert.All(
            DataBase.GetValues<SkinData>(DataBase.TYPE_BY.ID),
            skin => Assert.True(File.Exists(Path.Combine(models, "Skins", skin.skin_material + ".model")), skin.skin_material));
        string feed = File.ReadAllText(Path.Combine(models, "Feed.model"));
        Assert.All(DataBase.GetValues<FeedData>(DataBase.TYPE_BY.ID), look => Assert.Contains($"[{look.identifier}]", feed));
    }

    [Theory]
    [InlineData("StageData", "\"stage\": 2,", "\"stage\": \"two\",", "StageData_1.json line 4: stage is \"two\", not a Int32")]
    [InlineData("StageData", "\"stage\": 2,", "\"stage\": 2.5,", "StageData_1.json line 4: stage is 2.5, not a Int32")]
    [InlineData("StageData", "\"stage\": 2,", "\"stage\": 200,", "StageData_1.json: stage 2 is missing")]
    [InlineData("StageData", "\"id\": 2,", "\"id\": 1,", "StageData_1.json line 4: id 1 is taken")]
    [InlineData("StageData", "\"id\": 2,", "\"id\": 2, \"boss\": 1,", "StageData_1.json line 4: columns differ from the header: boss")]
    [InlineData("SkinGroupData", "\"skin_id\": 307}", "\"skin_id\": 999}", "SkinGroupData_1.json line 3: skin_id 999 is no id of SkinData")]
    [InlineData("SkinData", "SKIN_NAME_MINT", "SKIN_NAME_MINZ", "SkinData_1.json line 3: skin_name SKIN_NAME_MINZ is no key of Locale")]
    [InlineData("Locale", "민트", "", "Locale_1.json line 16: SKIN_NAME_MINT has no text in ko")]
    [InlineData("RemoteConfig", "\"AB_BI\"", "\"AB_IB\"", "RemoteConfig_1.json: AB_BI is missing")]
    [InlineData("SkinData", "\"grade\": 5", "\"grade\": 9", "SkinData_1.json line 48: 9 is no ESkinGrade")]
    [InlineData("GlobalBoxRewardData", "\"reward_type\": 13", "\"reward_type\": 10", "GlobalBoxRewardData_1.json line 11: no box can hold it")]
    [InlineData("ProgressData", "\"boss_level_per\": 66", "\"boss_level_per\": 20", "ProgressData_1.json line 7: opens no later than the one before")]
    [InlineData("AchievementReward", "\"need_point\": 30", "\"need_point\": 300", "AchievementReward_1.json: the steps don't climb")]
    [InlineData("versions", "\"SkinData\": 1", "\"SkinData\": 7", "SkinData_7.json is missing")]
    public void A_broken_row_is_named(string table, string sound, string broken, string fault)
    {
        foreach (string file in Directory.GetFiles(Tables)) File.Copy(file, Path.Combine(_copy, Path.GetFileName(file)));
        string path = Directory.GetFiles(_copy, table + (table == "versions" ? ".json" : "_*.json")).Single();
        string text = File.ReadAllText(path);
        Assert.Contains(sound, text);
        File.WriteAllText(path, text.Replace(sound, broken));
        Assert.Equal(fault, TableCheck.Run(_copy)[0]);
    }

    private static int RowCount(string table)
    {
        var row = TableFile.RowClassOf(table)!;
        var get = typeof(DataBase).GetMethod(nameof(DataBase.GetValues))!.MakeGenericMethod(row);
        return new[] { DataBase.TYPE_BY.ID, DataBase.TYPE_BY.KEY }.Sum(by => ((Array)get.Invoke(null, [by])!).Length);
    }
}
