/*
 * Checks how reward tables pick and order their rows: by box, by player group, by offer and by
 * rank. Each test parses a few JSON rows, header first, and then asks the static methods of the
 * row class. The piggy bank and step tests also choose the user group between parsing and asking,
 * as the lists are made for that group.
 */
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class RewardTableTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_public_box_holds_its_first_two_rewards()
    {
        // Three rows share box 5, but the third is not handed out. Row 2 has no reward_value and
        // so reads as 0.
        DataBase.Parse<PublicBoxRewardData>("""
            [{"id":""}, {"id":1,"box_group_id":5,"reward_type":4,"reward_value":10}, {"id":2,"box_group_id":5,"reward_type":7},
            {"id":3,"box_group_id":5,"reward_type":8}]
            """);
        Assert.Equal(
            [(EPublicRewardType.Gem, 10), (EPublicRewardType.RandomSkin_Rare, 0)],
            PublicBoxRewardData.GetRewards(5)!.Select(reward => (reward.RewardType, reward.RewardValue)));
        Assert.Null(PublicBoxRewardData.GetRewards(6));
    }

    [Fact]
    public void Each_players_group_has_its_own_piggy_banks_in_order()
    {
        DataBase.Parse<PiggybankRVData>("""
            [{"id":""}, {"id":1,"round":1,"purchase_order":2,"ct_group":1}, {"id":2,"round":1,"purchase_order":1,"ct_group":1},
            {"id":3,"round":1,"purchase_order":1,"ct_group":2}]
            """);
        // Choosing twice shows that the second call replaces the first one's rows: row 3 of group
        // 2 must not turn up in round 1.
        PiggybankRVData.SetUserGroup(2);
        PiggybankRVData.SetUserGroup(1);
        Assert.Equal([2, 1], PiggybankRVData.Datas[1].Select(row => row.id));
    }

    [Fact]
    public void Steps_come_in_order_and_an_unknown_offer_has_the_first_ones()
    {
        DataBase.Parse<SubStepUpRewardData>("""
            [{"id":""}, {"id":1,"sub_reward_group":1,"order":2}, {"id":2,"sub_reward_group":1,"order":1},
            {"id":3,"sub_reward_group":2,"order":1}]
            """);
        SubStepUpRewardData.SetUserGroup(0);
        Assert.Equal([2, 1], SubStepUpRewardData.GetDataList(1)!.Select(row => row.id));
        // No row has group 9, so the rows of group 1 come back with one error line, here in table
        // order and not by step.
        Assert.Equal([1, 2], SubStepUpRewardData.GetDataList(9)!.Select(row => row.id));
        Assert.Equal(1, _host.Log.ErrorCount);
    }

    [Fact]
    public void The_weekly_league_knows_every_rank()
    {
        DataBase.Parse<LeaderBoardScoreData>("""[{"id":""}, {"id":1,"rank":1}, {"id":2,"rank":3}]""");
        // Rank 35 lies past the table and takes its last row, rank 3. Rank 2 is a gap between two
        // rows and gives null.
        Assert.Equal((1, 2), (LeaderBoardScoreData.GetScoreData(1)?.id, LeaderBoardScoreData.GetScoreData(35)?.id));
        Assert.Null(LeaderBoardScoreData.GetScoreData(2));
    }
}
