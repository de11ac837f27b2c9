/*
 * Checks the lookups that a run depends on: stages, themes, item limits, feed bands and boss
 * fights. Each test parses a small table and then asks its row class, in some cases after choosing
 * a group. That choice is kept in static state, which later queries read. Where a lookup falls
 * back on another row, the host's error count tells whether this was expected.
 */
using Coilrun.BossFight;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class StageTableTests : IDisposable
{
    /// <summary>
    /// The row with stage -1 is the repeat row: past the group's last stage, its boss_level is
    /// added for each further stage. Group 2 has none.
    /// </summary>
    private const string Stages = """
        [{"id":""},
        {"id":1,"stage":1,"ct_group":1,"boss_level":10},
        {"id":2,"stage":30,"ct_group":1,"boss_level":40},
        {"id":3,"stage":-1,"ct_group":1,"boss_level":2},
        {"id":4,"stage":1,"ct_group":2,"boss_level":99}]
        """;

    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Stage 33 is three past the last row, so its boss level is 40 + 3 × 2 = 46. Expected
    /// fallbacks are told from true hits by the error count.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1, 10, 0)]
    [InlineData(1, 30, 30, 40, 0)]
    [InlineData(1, 33, -1, 46, 0)]
    [InlineData(1, 5, -1, 2, 1)] // a gap gives the last row, with an error line
    [InlineData(2, 7, 1, 99, 1)] // no repeat row in this group
    [InlineData(3, 1, 1, 10, 1)] // no such group: the first row's
    public void A_stage_is_found_in_the_players_group(int group, int stage, int row, int bossLevel, int errors)
    {
        DataBase.Parse<StageData>(Stages);
        StageData.SetUserGroup(group);
        var found = StageData.GetData(stage);
        Assert.Equal((row, bossLevel, errors), (found?.stage, found?.boss_level, _host.Log.ErrorCount));
        // The computed level must not end up in the table: the repeat row still has its step of 2,
        // or the next lookup would start from 46.
        Assert.Equal(2, DataBase.Get<StageData>(3)?.boss_level);
    }

    [Fact]
    public void Themes_begin_anew_after_the_last()
    {
        DataBase.Parse<StageThemeData>("""[{"id":""}, {"id":1,"stage":1}, {"id":2,"stage":2}, {"id":3,"stage":3}]""");
        // With three themes, stage 4 is theme 1 again, 6 is theme 3 and 8 is theme 2.
        Assert.Equal([1, 3, 1, 3, 2], new[] { 1, 3, 4, 6, 8 }.Select(stage => StageThemeData.GetData(stage)?.stage ?? 0));
        Assert.Null(StageThemeData.GetData(0));
    }

    [Fact]
    public void The_limits_of_items_follow_the_stage()
    {
        DataBase.Parse<FieldItemSpawnData>("""
            [{"id":""}, {"id":1,"group":1,"field_item_type":1,"cnt_h1":3}, {"id":2,"group":2,"field_item_type":1,"cnt_h1":8}]
            """);
        FieldItemSpawnData.InitLimitDatas(1);
        // The second call has to replace the limits of the first: 8, neither 3 nor the sum 11.
        FieldItemSpawnData.InitLimitDatas(2);
        Assert.Equal(8, FieldItemSpawnData.GetLimitDatasForFirstHalf()?[EFieldItemType.Speed]);
    }

    [Fact]
    public void Feed_bands_follow_each_other()
    {
        DataBase.Parse<FieldFeedSpawnData>("""
            [{"id":""}, {"id":1,"group":1,"elapse_time":0}, {"id":2,"group":1,"elapse_time":30}, {"id":3,"group":1,"elapse_time":60}]
            """);
        // A band ends where the next row begins. The row at 60 only closes the band before it, so
        // three rows make two bands.
        Assert.Equal([(0, 30), (30, 60)], FieldFeedSpawnData.GetData(1)!.Select(row => (row.MinTime, row.MaxTime)));
        Assert.Equal(1, FieldFeedSpawnData.GetDefaultData(1)?.id);
    }

    [Fact]
    public void Boss_fights_come_by_weight_and_never_twice_in_a_row()
    {
        DataBase.Parse<BossFightData>("""[{"id":""}, {"id":1,"group":5,"type":1,"weight":2}, {"id":2,"group":5,"type":2,"weight":2}]""");
        BossFightData.Init(5);
        var drawn = Enumerable.Range(0, 40).Select(_ => BossFightData.RandomPick()).ToList();
        // Pairs each draw with the one after it. Forty draws make it unlikely that a repeat stays
        // hidden.
        Assert.DoesNotContain(drawn.Zip(drawn.Skip(1)), pair => pair.First == pair.Second);
        Assert.Equal(0, _host.Log.ErrorCount);
    }

    [Fact]
    public void A_boss_fight_without_choice_alternates_with_the_default()
    {
        // The only type can't follow itself, so Default has to stand between two Balance fights.
        DataBase.Parse<BossFightData>("""[{"id":""}, {"id":1,"group":5,"type":2,"weight":1}]""");
        BossFightData.Init(5);
        Assert.Equal(
            [EBossFightType.Balance, EBossFightType.Default, EBossFightType.Balance],
            Enumerable.Range(0, 3).Select(_ => BossFightData.RandomPick()));
    }
}
