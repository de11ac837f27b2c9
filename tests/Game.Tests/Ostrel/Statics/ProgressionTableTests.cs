/*
 * Checks the numbers behind progress: levels and rewards of boxes on the boss track, the order and
 * price of talents, and the steps of the points track. Most tests fill DataBase or a static list
 * with a few rows and compare what the lookups make of them. Where rows depend on a user group,
 * SetUserGroup follows the parsing and comes before the first lookup.
 */
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class ProgressionTableTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The percentage of the boss level is rounded to steps of 50. 25% of 500 is 125, or 2.5 steps,
    /// and goes down to 100; 25% of 700 is 175, or 3.5 steps, and goes up to 200.
    /// </summary>
    [Theory]
    [InlineData(25, 300, 100)] // 1.5 steps: ties go to the even one
    [InlineData(25, 500, 100)]
    [InlineData(25, 700, 200)]
    [InlineData(100, 100, 100)]
    public void A_track_opens_in_steps_of_50_levels(int percent, int bossLevel, int level) =>
        Assert.Equal(level, new ProgressBoxData(percent, []).LevelFor(bossLevel));

    [Fact]
    public void After_the_last_stage_rewards_keep_growing()
    {
        // Rows of stage -1 tell how much each reward grows per stage after the last one, matched
        // by boss_level_per and reward type.
        DataBase.Parse<ProgressData>("""
            [{"id":""},
            {"id":1,"stage":1,"boss_level_per":100,"global_reward_type":1,"global_reward_value":100},
            {"id":2,"stage":2,"boss_level_per":50,"global_reward_type":4,"global_reward_value":5},
            {"id":3,"stage":2,"boss_level_per":100,"global_reward_type":1,"global_reward_value":1000},
            {"id":4,"stage":2,"boss_level_per":100,"global_reward_type":8,"global_reward_value":1},
            {"id":5,"stage":-1,"boss_level_per":50,"global_reward_type":4,"global_reward_value":1},
            {"id":6,"stage":-1,"boss_level_per":100,"global_reward_type":1,"global_reward_value":200},
            {"id":7,"stage":-1,"boss_level_per":100,"global_reward_type":8,"global_reward_value":0}]
            """);
        ProgressData.SetUserGroup(0);
        // Rows with the same boss_level_per share a box, so stage 2 has one box with 5 and one
        // with 1000 and 1.
        Assert.Equal([[5], [1000, 1]], Values(2));
        // Stage 5 is three past the last: 5 + 3 * 1 = 8, 1000 + 3 * 200 = 1600, and 1 + 3 * 0 = 1.
        Assert.Equal([[8], [1600, 1]], Values(5));
        // Counted before stage 0 is asked for, so it speaks only for stages 2 and 5.
        Assert.Equal(0, _host.Log.ErrorCount);
        // Stage 0 has no rows and gets those of stage 1.
        Assert.Equal([[100]], Values(0));

        static int[][] Values(int stage) =>
            [.. ProgressData.GetDataList(stage)!.Select(box => box.Rewards.Select(reward => reward.global_reward_value).ToArray())];
    }

    [Fact]
    public void A_box_on_the_track_shows_coins_that_the_player_would_get()
    {
        var coins = new ProgressData { global_reward_type = (int)EGlobalRewardType.Coin_StageBased, global_reward_value = 50 };
        var slot = new ProgressData { global_reward_type = (int)EGlobalRewardType.Skin_Slot, global_reward_value = 1 };
        var group = new ProgressBoxData(50, [coins, slot]).ToProgressRewardGroup(bossLevel: 400, progression: 2, bossID: 601);
        // The level 200 is 50% of boss level 400; index and skin are passed through.
        Assert.Equal((EProgressRewardGroupType.Box, 200, 2, 601), (group.Type, group.Level, group.Index, group.BossSkinID));
        // The stage-based coins are turned from 50 into the amount paid out, while the slot keeps
        // its plain 1.
        Assert.Equal([1250L, 1], group.InstList.Select(reward => reward.Value));
    }

    [Fact]
    public void Talents_are_learned_from_the_bottom_of_the_board_up()
    {
        DataBase.Parse<TalentItemData>("""
            [{"id":""}, {"id":1,"unique_id":11,"currency_type":1,"currency_value":700},
            {"id":2,"unique_id":13,"currency_type":1,"currency_value":500}]
            """);
        DataBase.Parse<TalentViewOrderData>("""
            [{"id":""}, {"id":1,"limit_stage_group":3,"normal_talent_item_id":11},
            {"id":2,"limit_stage_group":1,"normal_talent_item_id":12,"special_talent_item_id":21},
            {"id":3,"limit_stage_group":1,"normal_talent_item_id":13}]
            """);
        TalentItemData.SetUserGroup(0);
        var lines = DataBase.GetValues<TalentViewOrderData>(DataBase.TYPE_BY.ID);
        // The last line of the table is the bottom of the board, so its talent 13 comes first.
        Assert.Equal([13, 12, 11], TalentViewOrderData.GetTalentItemIDs(ETalentType.Normal)!);
        Assert.Equal([2, 1, 0], lines.Select(line => TalentViewOrderData.GetViewIndex(ETalentType.Normal, line)));
        // Only lines that name a special talent count for that type, so the middle line has index
        // 0 there and the count is 1.
        Assert.Equal(0, TalentViewOrderData.GetViewIndex(ETalentType.Special, lines[1]));
        Assert.Equal(1, TalentViewOrderData.GetCount(ETalentType.Special));
        // For a new player, the line with limit_stage_group 3 is locked and those with 1 are open.
        Assert.Equal([true, false, false], lines.Select(line => line.IsLocked()));

        UserDataManager.Wallet.SetValue(ECurrencyType.Coin, 600, autoSave: false);
        // The first talent is 13 at the bottom, with a price of 500, not the first row at 700.
        // Paying it from 600 coins leaves 100.
        Assert.Equal(500, TalentViewOrderData.GetFirstTalentPrice());
        lines[2].NormalItem!.PayPrice();
        Assert.Equal(100, UserDataManager.Wallet.Coin);
    }

    [Fact]
    public void The_points_track_leads_from_step_to_step()
    {
        // The steps come unsorted, yet 30 has to follow 20.
        AchievementReward.Init([new() { step = 20, need_point = 7 }, new() { step = 10 }, new() { step = 30 }]);
        // The call stands before next in the tuple, so next is already set when it is read.
        Assert.Equal((true, 30), (AchievementReward.TryGetNextRewardId(20, out int next), next));
        Assert.Equal((false, 0), (AchievementReward.TryGetNextRewardId(30, out next), next));
        // 25 lies between two steps but is none itself, so nothing follows it and its points are
        // 0.
        Assert.False(AchievementReward.TryGetNextRewardId(25, out _));
        Assert.Equal((7, 0), (AchievementReward.GetCurrentStepPoint(20), AchievementReward.GetCurrentStepPoint(25)));
    }
}
