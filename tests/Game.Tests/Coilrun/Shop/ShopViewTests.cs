using System.Numerics;
using Coilrun.BoostItem;
using Coilrun.GlobalReward;
using Coilrun.Lobby;
using Coilrun.Shop;
using Coilrun.Shop.UI;
using Coilrun.UserData;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Shop;

/// <summary>What a player sees of his purchases in the shops.</summary>
public sealed class ShopViewTests : IDisposable
{
    private readonly GameRun _run = new();

    public ShopViewTests()
    {
        GameRun.EnterLobbyAfter(matches: 3);
        _run.Run(3);
    }

    private static ShopManager Shop => ShopManager.Instance;

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Gems_are_bought_by_a_press_on_their_price()
    {
        OpenTab();
        long gems = UserDataManager.Wallet.Gem;
        Press(Find(EProductName.gem1));
        Assert.True(UserDataManager.Wallet.Gem > gems);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void What_was_bought_elsewhere_is_no_longer_on_sale()
    {
        OpenTab();
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        foreach (var product in new[] { EProductName.MoneyPack, EProductName.MonthlyVipPack })
            Shop.PurchaseIap(null, Shop.GetIapPackage(product)!, null);
        OpenTab();
        Assert.False(IsOnSale(EProductName.MoneyPack));
        Assert.DoesNotContain(_run.Host.FindAll<VIPPackView>(), static view => view.IsActiveAndEnabled);
        Assert.True(IsOnSale(EProductName.gem1));

        Shop.ShowMiniShop(static () => { });
        _run.Run(1);
        Assert.All(ButtonsOf(EProductName.MoneyPack), static isOnSale => Assert.False(isOnSale));
        Assert.Empty(_run.Errors);
    }

    /// <summary>It isn't sold to who has it from a pack that holds more, and those stay on sale.</summary>
    [Fact]
    public void The_end_of_the_ads_alone_is_nobodys_second_one()
    {
        OpenTab();
        Assert.True(IsOnSale(EProductName.SimpleOffer));
        Press(Find(EProductName.MoneyPack));
        Assert.Equal((false, true), (IsOnSale(EProductName.SimpleOffer), IsOnSale(EProductName.skinpack_snack)));
        Assert.False(Shop.IsPurchased(EProductName.SimpleOffer));
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Who_comes_for_one_kind_of_boost_sees_it_light_up_and_then_all_prices()
    {
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(RemoteConfig.BI_ATTEMPT.RemoteConfigAsInt());
        BoostItemManager.SkipOnboardingForCheat();
        Shop.ShowStandaloneShop(EShopScrollType.BoostItem_Speed, null);
        _run.RunUntil(() => Packs().Any(static pack => pack.Highlight.ActiveSelf), 3);
        Assert.All(Packs(), static pack => Assert.Equal((KindOf(pack) == EBoostType.Speed, false), (pack.Highlight.ActiveSelf, HasLitPrice(pack))));
        _run.Run(2);
        Assert.All(Packs(), static pack => Assert.Equal((false, true), (pack.Highlight.ActiveSelf, HasLitPrice(pack))));

        IEnumerable<ItemPackView> Packs() => _run.Host.FindAll<ItemPackView>();
        static EBoostType KindOf(ItemPackView pack) => pack.Transform.Parent!.Parent!.Get<ItemPackSubGroupView>()!.Type;
        static bool HasLitPrice(ItemPackView pack) => pack.PurchaseButton.Transform.Find("GO_HightLight")!.SceneObject.ActiveSelf;
    }

    /// <summary>Should the game end in between, nobody has paid for nothing.</summary>
    [Fact]
    public void Boosts_are_promised_before_their_gems_are_taken()
    {
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(RemoteConfig.BI_ATTEMPT.RemoteConfigAsInt());
        BoostItemManager.SkipOnboardingForCheat();
        UserDataManager.Wallet.SetValue(ECurrencyType.Gem, 100_000, autoSave: true);
        Shop.ShowStandaloneShop(EShopScrollType.BoostItem_Speed, null);
        _run.Run(3);
        List<OwedReward> promised = [];
        UserDataManager.Wallet.OnChangedGemEvent += _ => promised = new SaveFile<List<OwedReward>>("global_reward_owed", ESaveStyle.Plain).Load();
        _run.Host.FindAll<ItemPackView>().First().PurchaseButton.GetInChildren<Button>()!.Click();
        Assert.Single(promised);
    }

    [Fact]
    public void Who_is_led_to_boosts_before_they_are_sold_finds_the_page_at_its_top()
    {
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop, EShopScrollType.BoostItem);
        _run.Run(2);
        Assert.Equal(1, _run.Host.FindAll<ShopView>().Single().GetInChildren<ScrollView>()!.Position);
    }

    /// <summary>Whoever was further down before isn't taken through the whole page.</summary>
    [Fact]
    public void The_shop_opens_at_its_place_at_once()
    {
        OpenTab();
        float top = PositionAfter(EShopScrollType.Package);
        Assert.NotEqual(top, PositionAfter(EShopScrollType.Gem));
        Assert.Equal(top, PositionAfter(EShopScrollType.Package));

        float PositionAfter(EShopScrollType section)
        {
            LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
            LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop, section);
            var page = _run.Host.FindAll<ShopView>().Single().GetInChildren<ScrollView>()!;
            float atOnce = page.Position;
            _run.Run(1);
            Assert.Equal(atOnce, page.Position);
            return atOnce;
        }
    }

    /// <summary>As whoever wants free second lives does.</summary>
    [Fact]
    public void Who_comes_for_the_club_sees_it_whatever_pack_he_saw_last()
    {
        OpenTab();
        Shop.PageByPackage(EProductName.hunterpack);
        _run.Run(2);
        var club = _run.Host.FindAll<VIPPackView>().Single();
        Assert.False(IsInPicture());
        Shop.ShowStandaloneShop(EShopScrollType.VIP, null);
        _run.Run(2);
        Assert.True(IsInPicture());

        bool IsInPicture() => ((RectTransform)club.Transform).ToScreen(Vector2.Zero).X > 0;
    }

    [Fact]
    public void A_pack_stands_in_the_middle_of_a_wider_screen_too()
    {
        OpenTab();
        var packs = _run.Host.FindAll<SkinPackGroupView>().First().Section.SceneObject.Get<Row>()!;
        PackFit.Fit(packs, 1080);
        packs.Place.Rebuild();
        var pack = (RectTransform)packs.Place.Child(0);
        float start = XOf(packs.Place, 0);
        Assert.Equal((140, 940), (XOf(pack, 0) - start, XOf(pack, 1) - start));

        static float XOf(RectTransform place, float share) =>
            MathF.Round(place.ToScreen(new Vector2(place.Rect.X + (share * place.Size.X), 0)).X / Canvases.PixelsPerUnit);
    }

    private static bool HasPrice(PackView view) =>
        view.PurchaseButton.GetInChildren<Button>() is { IsActiveAndEnabled: true };

    private static void Press(PackView view) => view.PurchaseButton.GetInChildren<Button>()!.Click();

    private void OpenTab()
    {
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop);
        _run.Run(1);
    }

    private PackView Find(EProductName product) => _run.Host.FindAll<PackView>().First(view => view.Package.NameEnum == product);

    private bool IsOnSale(EProductName product) => HasPrice(Find(product));

    private IEnumerable<bool> ButtonsOf(EProductName product) =>
        _run.Host.FindAll<PackView>().Where(view => view.Package.NameEnum == product).Select(HasPrice);
}
