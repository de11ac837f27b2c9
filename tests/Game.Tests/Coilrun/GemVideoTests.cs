/*
 * Watches gem videos across midnight at the turn of the year and checks which day they are counted
 * on. The run starts one minute before the new year with small daily limits, and Watch can let a
 * video play for a minute so that it begins in one day and ends in the next.
 */
using Coilrun.CustomShop;
using Coilrun.Lobby;
using Coilrun.Shop;
using Coilrun.Shop.UI;
using Coilrun.UserData;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun;

/// <summary>The last gem video of the year ends in the new one, and leaves that its gifts.</summary>
public sealed class GemVideoTests : IDisposable
{
    private readonly GameRun _run = new(start: new DateTime(2026, 12, 31, 23, 59, 0, DateTimeKind.Utc), remote: new Dictionary<string, string>
    {
        [RemoteConfig.AB_S_RV] = "1", [RemoteConfig.S_RV_W_COUNT] = "2", [RemoteConfig.SHOP_DO_RV_COUNT] = "2",
    });

    public GemVideoTests()
    {
        // The player's progress is set before coming home, so that the lobby opens for somebody
        // who has played twenty matches.
        GameRun.EnterLobbyAfter(matches: 20);
        _run.ComeHome();
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void In_the_shop_the_free_gems_wait_again()
    {
        // Takes the free gift and one video gift of the old day beforehand. The video watched next
        // is thus the last of that day, and its end in the new one must leave the free gift
        // available again.
        ShopUserData.Receive_DailyOfferGem(isRv: false, 5);
        ShopUserData.Receive_DailyOfferGem(isRv: true, 5);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop, EShopScrollType.Gem);
        _run.Run(2);
        Watch(_run.Host.FindActive<GemDailyOffer>()[0].SceneObject);
        Assert.True(ShopUserData.HasFreeGem);
    }

    [Fact]
    public void In_the_skin_shop_it_is_the_first_of_its_day()
    {
        LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop, ECustomType.Skin);
        _run.Run(2);
        var button = _run.Host.FindActive<Button>().Find(static button => button.Name == "BTN_RVJam")!;
        Watch(button.SceneObject, isLong: false);
        // The short video before used one of the old day's two. This one starts in the old year
        // but is counted when it ends, as the first of the new day, which leaves room for the
        // third.
        Watch(button.SceneObject);
        // One more is left.
        Watch(button.SceneObject, isLong: false);
    }

    private void Watch(SceneObject offer, bool isLong = true)
    {
        long gems = UserDataManager.Wallet.Gem;
        offer.GetAllInChildren<Button>().First(static button => button.IsActiveAndEnabled).Click();
        _run.RunUntil(() => _run.IsShown("Finish"), 20);
        // A minute is enough to pass midnight, because the clock stood at 23:59 when the run
        // began.
        if (isLong) _run.Run(60);
        _run.Press("Finish");
        _run.Run(1);
        Assert.True(UserDataManager.Wallet.Gem > gems);
    }
}
