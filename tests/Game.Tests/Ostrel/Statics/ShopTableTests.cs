/*
 * Checks what shop products, free skin trials and half-time cards make of their table rows. The
 * first two tests parse rows through DataBase and query the row classes, while the card is built
 * by hand and gets the player's coin reward and the number format as delegates. Broken input is
 * mixed in on purpose, to show which default a bad value leaves behind.
 */
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class ShopTableTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_product_has_the_rewards_of_its_list()
    {
        // Rewards may stand as a list or as text that holds one. The error count at the end covers
        // the whole table, broken rows included.
        DataBase.Parse<ShopIapData>("""
            [{"id":""},
            {"id":1,"iap_product_name":"gem2","iap_product_category":"Consumable","rewards":[{"vip":true,"gem":{"quantity":5}},{"skin_ids":"301,x"}]},
            {"id":2,"iap_product_name":"nothing","rewards":"[{\"coin\":{\"multiple_rate\":200}},{\"event_pass\":\"true\"}]"},
            {"id":3,"iap_product_name":"gem3","rewards":"torn ["},
            {"id":5,"iap_product_name":"gem5","rewards":[{"gem":5}]},
            {"id":4,"iap_product_name":"gem4","rewards":[{"coin":{"multiple_rate":200,"max":900}}]}]
            """);
        var (first, second, last) = (DataBase.Get<ShopIapData>(1)!, DataBase.Get<ShopIapData>(2)!, DataBase.Get<ShopIapData>(4)!);
        Assert.Equal((EProductName.gem2, EProductCategory.Consumable, true, 0), (first.ProductEnum, first.ProductCategory, first.IsVip, first.Gem));
        // The x is no number and becomes 0; it keeps its place in the list.
        Assert.Equal([301, 0], first.SkinIds!);
        // The coin rate of 200 reads as 0 here, where max is absent; product 4 has the same rate
        // with a max and keeps it.
        Assert.Equal((EProductName.Unknown, 0, true), (second.ProductEnum, second.CoinMultipleRate, second.IsEventPass));
        Assert.Equal((200, 900, 0), (last.CoinMultipleRate, last.CoinMax, last.CoinMin));
        Assert.Equal(3, _host.Log.ErrorCount);
    }

    [Fact]
    public void A_free_trial_offers_another_skin_than_the_worn_one()
    {
        DataBase.Parse<FreeSkinTrialData>("""
            [{"id":""}, {"id":1,"group":1,"stage":1,"random_skin_group":"10, 11,x"}, {"id":2,"group":1,"stage":5,"random_skin_group":"12"}]
            """);
        DataBase.Parse<FreeSkinTrialGoupData>("""
            [{"id":""}, {"id":1,"random_skin_group":10,"skin_id":301}, {"id":2,"random_skin_group":11,"skin_id":302}, {"id":3,"random_skin_group":12,"skin_id":303}]
            """);
        // Group 10 offers only the worn skin 301, so 302 from group 11 is left. The choice is
        // random, hence twenty draws.
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(302, FreeSkinTrialData.GetRandomSkinData(1, 1, 301)?.skin_id));
        // Stage 3 lies between the rows for 1 and 5 and takes the later one, whose group 12 has
        // only skin 303.
        Assert.Equal(303, FreeSkinTrialData.GetRandomSkinData(1, 3, 301)?.skin_id);
        Assert.Null(FreeSkinTrialData.GetRandomSkinData(1, 9, 303));
        Assert.Null(FreeSkinTrialData.GetRandomSkinData(2, 1, 0));
    }

    [Fact]
    public void A_half_time_card_counts_coins_by_what_the_player_has_reached()
    {
        // The value is a percentage: 150 % of 4000 coins is 6000. Other coin types answer 1, so
        // asking for the wrong one would show.
        var card = new HalfTimeRewardData { reward_type = (int)EHalfTimeRewardType.Coin_StageBased, reward_value = 150 };
        Assert.Equal(
            "x6000", card.GetRewardValueText(type => type == ECoinRewardType.StageBased ? 4000 : 1, coins => $"{coins}"));
        card.reward_type = (int)EHalfTimeRewardType.ShieldItem;
        Assert.Equal("x1", card.GetRewardValueText(_ => 4000, coins => $"{coins}"));
    }
}
