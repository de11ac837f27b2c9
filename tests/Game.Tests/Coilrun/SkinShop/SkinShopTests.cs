/*
 * Plays the skin shop through its real view in a running game, from choosing a skin to wearing it.
 * The constructor enters the lobby as a player with three matches behind him and opens the
 * CustomShop tab, which has to happen before a test can find View. Most tests then call Choose,
 * which also selects the skin, so that View.Price and the buttons pressed by name refer to it.
 * Results are read from the SkinShopManager, UserDataManager and LobbyManager singletons rather
 * than from the screen alone.
 */
using Coilrun.Lobby;
using Coilrun.Shop.UI;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine.UI;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util.STM;
using Players;

namespace Game.Tests.Coilrun.SkinShop;

/// <summary>A player in the skin shop.</summary>
public sealed class SkinShopTests : IDisposable
{
    private static readonly SourceInfo Gift = new(ECurrencySource.Etc);

    /// <summary>
    /// Videos_bring_gems_only_so_often_a_day leans on this 2: it expects two rewards and none for
    /// the third press.
    /// </summary>
    private readonly GameRun _run = new(remote: new Dictionary<string, string> { ["S_RV_W_COUNT"] = "2" }, isDrawn: true);

    public SkinShopTests()
    {
        GameRun.EnterLobbyAfter(matches: 3);
        _run.Run(3);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop);
        _run.Run(1);
    }

    private static SkinShopManager Skins => SkinShopManager.Instance;

    private static WalletModel Wallet => UserDataManager.Wallet;

    private SkinShopView View => _run.Host.FindAll<SkinShopView>()[0];

    public void Dispose() => _run.Dispose();

    /// <summary>And is saved before that: should the game end in between, nobody has paid for nothing.</summary>
    [Theory]
    [InlineData(ECurrencyType.Coin)]
    [InlineData(ECurrencyType.Gem)]
    public void A_skin_is_paid_once_and_only_by_who_can(ECurrencyType currency)
    {
        var row = Choose(row => row.CurrencyType == currency && row.UnlockType == ESkinUnlockType.Always_unlock);
        // The gift is the distance to one below the price, so it may be negative. With a price of
        // 500 and a balance of 800 it is -301 and leaves 499.
        Give(currency, row.price_value - 1 - Wallet.GetValue(currency));
        Assert.True(View.Price.IsTooDear);
        _run.Press("BTN_Purchase");
        Assert.Equal((false, row.price_value - 1), (Skins.HasSkin(row.skin_id), Wallet.GetValue(currency)));
        // The press he could not afford brought up an offer, which has to go before the shop is
        // used again.
        _run.Host.FindAll<CurrencyOfferView>()[0].SceneObject.Destroy();

        // The balance now equals the price exactly, so a single payment must end at 0.
        Give(currency, 1);
        Assert.False(View.Price.IsTooDear);
        List<int> saved = [];
        // Look reads the save file at the moment the balance changes. The skin is in the list only
        // if it was written before the wallet reported the payment.
        Wallet.OnChangedCoinEvent += Look;
        Wallet.OnChangedGemEvent += Look;
        // Two presses with no frame in between: the second must find the skin owned and take
        // nothing, or the balance would not be 0.
        View.OnButtonEvent(View.Price);
        View.OnButtonEvent(View.Price);
        Assert.Equal((true, 0), (Skins.HasSkin(row.skin_id), Wallet.GetValue(currency)));
        Assert.Contains(row.skin_id, saved);
        Assert.Empty(_run.Errors);

        void Look(long balance) => saved = new SaveFile<List<int>>("cr_ssm_sd").Load();
    }

    [Fact]
    public void Videos_pay_for_a_skin_one_after_the_other()
    {
        var row = Choose(static row => row.CurrencyType == ECurrencyType.RV);
        // A price of 3 takes three rounds, with labels containing "0<", "1<" and "2<". The skin
        // must still be missing at the start of each.
        for (int watched = 0; watched < row.price_value; watched++)
        {
            Assert.False(Skins.HasSkin(row.skin_id));
            Assert.Contains($"{watched}<", View.Price.Price, StringComparison.Ordinal);
            _run.Press("BTN_Purchase");
            _run.Press("Finish", 60);
            _run.Run(1);
        }

        Assert.True(Skins.HasSkin(row.skin_id));
    }

    [Fact]
    public void A_price_that_sank_to_the_videos_he_has_watched_is_paid()
    {
        // With a price of 1 the first video would already hand over the skin, and nothing would be
        // left to test.
        var row = Choose(static row => row is { CurrencyType: ECurrencyType.RV, price_value: > 1 });
        _run.Press("BTN_Purchase");
        _run.Press("Finish", 60);
        _run.Run(1);
        // The row is the shop's own data object, so the one video watched now covers the price.
        row.price_value = 1;
        _run.Press("BTN_Purchase");
        // The game's own host is still in front, so this press opened no further video.
        Assert.Equal(_run.Host, _run.Host.Front);
        _run.Press("BTN_Equip");
        Assert.True(Skins.HasSkin(row.skin_id));
    }

    [Theory]
    [InlineData(ESkinUnlockType.Shadow_unlock)]
    [InlineData(ESkinUnlockType.MonthlyVIPSubscribe_Unlock)]
    [InlineData(ESkinUnlockType.Purchase_Unlock)]
    public void What_is_not_for_sale_never_shows_a_price(ESkinUnlockType way)
    {
        var row = Choose(row => row.UnlockType == way);
        // With plenty of gems, a missing purchase button can't come from an empty wallet.
        Give(ECurrencyType.Gem, 10_000);
        Assert.False(_run.IsShown("BTN_Purchase"));
        _run.Press("BTN_Locked");
        Assert.False(Skins.HasSkin(row.skin_id));
        Assert.Equal(
            way == ESkinUnlockType.Purchase_Unlock ? ELobbyButtonType.Shop : ELobbyButtonType.CustomShop,
            LobbyManager.Instance.FocusButtonType);
    }

    [Fact]
    public void A_press_tells_where_a_snake_is_won()
    {
        var prizes = Skins.SkinShopDataList.Where(static row => row.UnlockType == ESkinUnlockType.Event_Unlock).ToList();
        // Without a prize the loop below would pass without checking anything.
        Assert.NotEmpty(prizes);
        SimpleToastMessage.Init();
        var toast = _run.Host.FindAll<SimpleToastMessageView>()[0].GetInChildren<Text>()!;
        foreach (var row in prizes)
        {
            // Emptied for each row, or the text of the row before could pass for an answer to this
            // press.
            toast.Value = "";
            Skins.SelectSkin(row.skin_id);
            _run.Press("BTN_Locked");
            // The second one would do for any skin.
            Assert.DoesNotContain(toast.Value, (string[])["", LocaleKey.PLAY_TO_UNLOCK.Locale()]);
        }
    }

    [Fact]
    public void An_owned_skin_is_worn_in_the_next_match_and_loses_its_mark()
    {
        // He buys away from the shop, so that the mark on its tab can be seen before the visit
        // clears it.
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        int skin = Skins.SkinShopDataList.First(static row => !Skins.HasSkin(row.skin_id)).skin_id;
        Skins.PurchaseSkin(skin, equip: false);
        Assert.True(LobbyManager.Instance.CheckRedDot(ELobbyButtonType.CustomShop));

        LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop);
        Skins.SelectSkin(skin);
        Assert.False(LobbyManager.Instance.CheckRedDot(ELobbyButtonType.CustomShop));
        _run.Press("BTN_Equip");
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        _run.StartMatch();
        _run.Run(3);
        Assert.Equal(skin, _run.Match!.Player.EquipSkinID);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Tabs_with_few_skins_stay_at_their_top()
    {
        foreach (var grade in Enum.GetValues<ESkinGrade>().Where(static grade => grade != ESkinGrade.Unknown))
        {
            View.RefreshMenu(grade);
            var list = _run.Host.FindAll<SkinItemList>().Single(static list => list.IsActiveAndEnabled);
            // Scrolling to the last skin of a grade must end at the bottom, position 0, unless
            // everything fits; then the list has to stay at 1, its top.
            list.Scroll(Skins.SkinShopDataList.Last(row => row.ESkinGrade == grade).skin_id, View.ScrollCurve);
            _run.Run(1);
            var view = list.List.View;
            bool allFit = view.Content!.Size.Y <= view.Place.Size.Y;
            Assert.Equal(allFit ? 1 : 0, view.Position, 0.01f);
        }
    }

    [Fact]
    public void Videos_bring_gems_only_so_often_a_day()
    {
        for (int i = 0; i < 2; i++)
        {
            long gems = Wallet.Gem;
            _run.Press("BTN_RVJam");
            _run.Press("Finish", 60);
            _run.Run(1);
            Assert.True(Wallet.Gem > gems);
        }

        long before = Wallet.Gem;
        _run.Press("BTN_RVJam");
        _run.Run(1);
        Assert.Equal((_run.Host, before), (_run.Host.Front, Wallet.Gem));
    }

    [Fact]
    public void The_previewed_snake_is_only_filmed_while_one_sees_it()
    {
        int open = _run.Host.DrawList.Shots.Count;
        // Leaving the tab must take exactly one shot off the draw list.
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        _run.Run(0.1);
        Assert.Equal(open - 1, _run.Host.DrawList.Shots.Count);
    }

    /// <summary>
    /// Takes negative amounts too; whatever is not Coin goes to the gems.
    /// </summary>
    private static void Give(ECurrencyType currency, long amount)
    {
        if (currency == ECurrencyType.Coin) Wallet.UpdateCoin(amount, Gift);
        else Wallet.UpdateGem(amount, Gift);
    }

    /// <summary>
    /// Finds the first matching skin he doesn't own yet and selects it. First throws if there is
    /// none, so a test can't go on with the wrong skin.
    /// </summary>
    private static SkinShopData Choose(Func<SkinShopData, bool> isMeant)
    {
        var row = Skins.SkinShopDataList.First(row => !Skins.HasSkin(row.skin_id) && isMeant(row));
        Skins.SelectSkin(row.skin_id);
        return row;
    }
}
