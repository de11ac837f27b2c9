using Coilrun;
using Coilrun.CustomShop;
using Coilrun.FeedShop;
using Coilrun.Lobby;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.CustomShop;

public sealed class CustomShopTests
{
    [Fact]
    public void A_guide_leads_the_player_into_the_feed_shop_when_it_opens()
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { ["FS_ATTEMPT"] = "2" });
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(2);
        GameFlowManager.Instance.EnterLobby();
        run.Run(5);
        Assert.False(CustomShopManager.Instance.IsUnlocked(ECustomType.Feed));

        Press(run.Host.FindAll<LobbyMenuButton>().Single(static tab => tab.Type == ELobbyButtonType.CustomShop));
        var feed = run.Host.FindAll<CustomMenuButton>().Single(static button => button.Type == ECustomType.Feed);
        run.RunUntil(() => FocusOverlayHelper.IsTarget(feed.SceneObject), 10);
        Press(feed);

        Assert.Contains(run.Host.FindAll<FeedShopView>(), static view => view.IsActiveAndEnabled);
        Assert.False(FocusOverlayHelper.IsTarget(feed.SceneObject));
        Assert.Empty(run.Errors);
    }

    private static void Press(Component view) => view.GetInChildren<Button>()!.Click();
}
