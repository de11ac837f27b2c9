using Coilrun.CustomShop;
using Coilrun.FeedShop;
using Coilrun.Lobby;
using Coilrun.SkinShop;
using Ostrel.Core;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.SkinShop;

public sealed class OwnershipTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("owned-").FullName;

    [Fact]
    public void What_was_granted_is_told_once_and_still_owned_and_worn_after_a_restart()
    {
        int skin, feed;
        var told = new List<(EProfileItemType, int)>();
        using (var run = new GameRun(dataFolder: _folder))
        {
            var (skins, feeds) = (SkinShopManager.Instance, FeedShopManager.Instance);
            Assert.Equal([SkinShopManager.BASIC_SKIN_ID], skins.HasSkins);
            Assert.Equal([FeedShopManager.BASIC_FEED_ID], feeds.HasFeeds);
            skins.RegisterAddNewProfileItem((type, id) => told.Add((type, id)));
            feeds.RegisterAddNewProfileItem((type, id) => told.Add((type, id)));
            skin = skins.SkinShopDataList.First(row => !skins.HasSkin(row.skin_id)).skin_id;
            feed = feeds.FeedShopDataList.First(row => !feeds.HasFeedSkin(row.feed_id)).feed_id;

            skins.PurchaseSkin(skin, equip: true);
            feeds.PurchaseFeed(feed, equip: true);
            skins.PurchaseSkin(SkinShopManager.BASIC_SKIN_ID, equip: true);
            feeds.PurchaseFeed(FeedShopManager.BASIC_FEED_ID, equip: true);

            Assert.Equal(skin, run.Match!.Player.EquipSkinID);
        }

        using (var run = new GameRun(dataFolder: _folder))
        {
            Assert.Equal(2, SkinShopManager.Instance.HasSkinCount);
            Assert.Equal(2, FeedShopManager.Instance.HasFeedCount);
            Assert.Equal((skin, feed), (SkinShopManager.Instance.EquipSkinID, FeedShopManager.Instance.EquipFeedID));
            Assert.Equal(skin, run.Match!.Player.EquipSkinID);
        }

        Assert.Equal([(EProfileItemType.Skin, skin), (EProfileItemType.Feed, feed)], told);
    }

    [Fact]
    public void Who_is_no_subscriber_any_more_wears_what_everybody_has()
    {
        using (new GameRun(dataFolder: _folder))
        {
            int noble = DataBase.GetValues<SkinData>(DataBase.TYPE_BY.ID).First(row => (ESkinType)row.type == ESkinType.Vip).id;
            SkinShopManager.Instance.PurchaseSkin(noble, equip: true);
            Assert.Equal(noble, SkinShopManager.Instance.EquipSkinID);
        }

        using (new GameRun(dataFolder: _folder))
        {
            Assert.Equal(SkinShopManager.BASIC_SKIN_ID, SkinShopManager.Instance.EquipSkinID);
            Assert.Equal([SkinShopManager.BASIC_SKIN_ID], SkinShopManager.Instance.HasSkins);
        }
    }

    [Fact]
    public void A_ruined_save_costs_no_skins()
    {
        int[] bought;
        using (new GameRun(dataFolder: _folder))
        {
            bought = [.. SkinShopManager.Instance.SkinShopDataList.Select(static row => row.skin_id).Take(3)];
            foreach (int skin in bought) SkinShopManager.Instance.PurchaseSkin(skin, equip: true);
            foreach (string file in new[] { "cr_ssm_sd", "cr_sm_es" }) File.WriteAllText(FileSaveUtil.GetFullPath(file, true), "bnVsbA==");
        }

        using (new GameRun(dataFolder: _folder))
        {
            Assert.All(bought, static skin => Assert.True(SkinShopManager.Instance.HasSkin(skin)));
            Assert.Contains(SkinShopManager.Instance.EquipSkinID, bought);
        }
    }

    [Fact]
    public void The_feed_tab_stays_open_once_it_was_unlocked()
    {
        using (new GameRun(dataFolder: _folder))
        {
            Assert.False(CustomShopManager.Instance.IsUnlocked(ECustomType.Feed));
            CustomShopManager.Instance.ForceUnlockButton(ECustomType.Feed);
        }

        using (new GameRun(dataFolder: _folder)) Assert.True(CustomShopManager.Instance.IsUnlocked(ECustomType.Feed));
    }

    [Fact]
    public void Who_has_been_at_the_feed_shop_may_go_there_though_its_key_is_lost()
    {
        using (new GameRun(dataFolder: _folder))
        {
            CustomShopManager.Instance.ForceUnlockButton(ECustomType.Feed);
            File.Delete(FileSaveUtil.GetFullPath("custom_shop_data", true));
        }

        using (new GameRun(dataFolder: _folder)) Assert.True(CustomShopManager.Instance.IsUnlocked(ECustomType.Feed));
    }

    [Fact]
    public void Videos_for_gems_come_back_at_their_hour_of_the_next_day()
    {
        var remote = new Dictionary<string, string> { ["S_RV_W_COUNT"] = "1", ["DC_RESET_HOUR"] = "9" };
        Assert.True(Watch(new DateTime(2026, 6, 1, 8, 0, 0, DateTimeKind.Utc)));
        Assert.False(Watch(new DateTime(2026, 6, 2, 8, 30, 0, DateTimeKind.Utc)));
        Assert.True(Watch(new DateTime(2026, 6, 2, 9, 30, 0, DateTimeKind.Utc)));

        bool Watch(DateTime now)
        {
            using var run = new GameRun(dataFolder: _folder, remote: remote, start: now);
            GameRun.EnterLobbyAfter(matches: 1);
            run.Run(3);
            LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop);
            run.Press("BTN_RVJam");
            run.Run(1);
            // A video covers the game.
            if (run.Host.Front == run.Host) return false;
            run.Press("Finish", 60);
            run.Run(1);
            return true;
        }
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
