using Coilrun.GlobalReward;
using Coilrun.Preview;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.SkinSlot;
using Coilrun.UserData;
using Engine.UI;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.SkinShop;

public sealed class SkinRewardTests : IDisposable
{
    private const string Equip = "BTN_Equip";
    private const string Keep = "BTN_TapToClaim";

    private static readonly SourceInfo Source = new(ECurrencySource.Mission);

    private readonly string _folder = Directory.CreateTempSubdirectory("won-").FullName;
    private int _done;

    private static SkinShopManager Skins => SkinShopManager.Instance;

    /// <summary>Only one of the two buttons is ever there.</summary>
    [Theory]
    [InlineData(ESkinGrade.Common, ESkinGrade.Rare, Equip)]
    [InlineData(ESkinGrade.Rare, ESkinGrade.Rare, Equip)]
    [InlineData(ESkinGrade.Epic, ESkinGrade.Rare, Keep)]
    public void A_skin_can_be_worn_at_once_unless_it_is_plainer_than_the_worn_one(ESkinGrade worn, ESkinGrade won, string button)
    {
        using var run = new GameRun();
        Skins.PurchaseSkin(New(worn), equip: true);
        int skin = New(won);
        Skins.ShowSkinRewardView(skin, Source, Done);
        run.RunUntil(() => run.IsShown(button), 5);
        Assert.False(run.IsShown(button == Equip ? Keep : Equip));
        Assert.False(Skins.HasSkin(skin));

        run.Press(button);

        Assert.True(Skins.HasSkin(skin));
        Assert.Equal(button == Equip, Skins.EquipSkinID == skin);
        Assert.Equal(1, _done);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Nothing_below_can_be_pressed_while_a_skin_comes_up()
    {
        using var run = new GameRun();
        run.RunUntil(() => run.IsShown("BTN_TapToStart"), 10);
        run.Run(1);
        var start = run.Host.FindAll<Button>().First(static button => button.Name == "BTN_TapToStart").Place;
        Skins.ShowSkinRewardView(New(ESkinGrade.Rare), Source, Done);
        run.Host.Pointer.Press(start.ToScreen(start.Rect.Center));
        run.Run(0.1);
        run.Host.Pointer.Release(start.ToScreen(start.Rect.Center));
        run.Run(0.1);
        Assert.True(run.IsShown("BTN_TapToStart"));
        run.Press(Equip);
        run.Press("BTN_TapToStart");
        Assert.False(run.IsShown("BTN_TapToStart"));
    }

    /// <summary>Whoever closes the window has won it all the same. What the stage track gives is still there at the next start.</summary>
    [Theory]
    [InlineData(ECurrencySource.Mission, true)]
    [InlineData(ECurrencySource.Progress, false)]
    public void Closing_the_game_claims_a_skin_that_was_not_taken_yet(ECurrencySource source, bool isClaimed)
    {
        int skin;
        using (var run = new GameRun(dataFolder: _folder))
        {
            skin = New(ESkinGrade.Rare);
            Skins.ShowSkinRewardView(skin, new SourceInfo(source), Done);
            run.Run(0.1);
            run.Host.Quit();
        }

        using var next = new GameRun(dataFolder: _folder);
        Assert.Equal((isClaimed, isClaimed ? 1 : 0), (Skins.HasSkin(skin), _done));
    }

    [Fact]
    public void Closing_the_game_at_the_roulette_claims_the_chosen_card()
    {
        int chosen;
        using (var run = new GameRun(dataFolder: _folder))
        {
            SkinSlotManager.Show(1, Source, Done);
            WaitForCards(run);
            run.Press("BTN_Click");
            var owned = Skins.HasSkins.ToHashSet();
            run.Host.Quit();
            chosen = Skins.HasSkins.Except(owned).Single();
        }

        using var next = new GameRun(dataFolder: _folder);
        Assert.True(Skins.HasSkin(chosen));
        Assert.Equal(1, _done);
    }

    [Fact]
    public void Whoever_is_killed_at_the_roulette_finds_the_same_cards_again()
    {
        string killed = Path.Combine(_folder, "killed");
        string[] cards;
        using (var run = new GameRun(dataFolder: _folder))
        {
            Earn(EGlobalRewardType.Skin_Slot);
            run.CopyData(killed);
            cards = Cards(run);
        }

        using var next = new GameRun(seed: 2, dataFolder: killed);
        GlobalRewardManager.Instance.ShowPending(Done);
        next.Press("BTN_Close");
        Assert.Equal(cards, Cards(next));
        WaitForCards(next);
        next.Press("BTN_Claim");
        next.RunUntil(() => next.IsShown(Equip) || next.IsShown(Keep), 10);
        next.Press(next.IsShown(Equip) ? Equip : Keep);
        next.RunUntil(() => _done == 1, 5);
        // Another one has its own.
        Earn(EGlobalRewardType.Skin_Slot);
        Assert.NotEqual(cards, Cards(next));
    }

    /// <summary>However often he tries, he gets no other skin. Only one that he has won elsewhere by then gives way.</summary>
    [Theory]
    [InlineData(EGlobalRewardType.RandomSkin_Rare)]
    [InlineData(EGlobalRewardType.Skin_Slot)]
    public void What_was_drawn_for_a_stage_stays_when_the_window_is_closed(EGlobalRewardType type)
    {
        List<int> drawn = [];
        for (int seed = 1; seed <= 4; seed++)
        {
            using var run = new GameRun(seed, _folder);
            if (seed == 4) Skins.PurchaseSkin(drawn[0], equip: false);
            int[] before = [.. drawn];
            GlobalRewardManager.Instance.GetReward(
                GlobalRewardInst.CreateCommonReward(type, 1), new SourceInfo(ECurrencySource.Progress), Done, new SkinDraw(drawn, static () => { }));
            run.Run(0.1);
            if (seed is 2 or 3) Assert.Equal(before, drawn);
            if (seed == 4) Assert.Equal(before.Skip(1).Order(), drawn.Intersect(before).Order());
            run.Host.Quit();
        }

        Assert.Equal(0, _done);
    }

    [Fact]
    public void The_roulette_shows_its_best_skin_in_the_middle_and_gives_it_unless_the_player_wants_another()
    {
        using var run = new GameRun();
        for (int stage = 1; stage < 8; stage++)
        {
            var owned = Skins.HasSkins.ToHashSet();
            SkinSlotManager.Show(stage, Source, Done);
            string[] names = Cards(run);
            var grades = Array.ConvertAll(names, static name => SkinManager.Instance.GetAllSkinItems().First(skin => skin.Name == name).Grade);
            Assert.Equal([grades.Order().ElementAt(1), grades.Max(), grades.Min()], grades);
            WaitForCards(run);
            run.Press("BTN_Claim");
            run.RunUntil(() => run.IsShown(Equip) || run.IsShown(Keep), 10);
            run.Press(run.IsShown(Equip) ? Equip : Keep);
            Assert.Equal(names[1], SkinManager.Instance.GetSkinItem(Skins.HasSkins.Except(owned).Single())?.Name);
            // The cards fade.
            run.Run(1);
        }

        Assert.Equal(7, _done);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void The_snake_that_he_picks_stays_to_be_worn()
    {
        using var run = new GameRun();
        SkinSlotManager.Show(1, Source, Done);
        WaitForCards(run);
        var snake = run.Host.FindAll<SkinPreview>().Single();
        run.Press("BTN_Claim");
        run.RunUntil(() => run.IsShown(Equip), 10);
        Assert.Same(snake, run.Host.FindAll<SkinPreview>().Single());
        run.Press(Equip);
        run.Run(1);
        Assert.Empty(run.Host.FindAll<SkinPreview>());
        Assert.Empty(run.Errors);
    }

    /// <summary>Both buttons work again, whatever came of the video.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("rewarded=fails", false)]
    public void A_video_brings_three_other_cards_and_without_it_he_keeps_his_own(string adFaults, bool isEarned)
    {
        using var run = new GameRun(adFaults: adFaults);
        SkinSlotManager.Show(1, Source, Done);
        for (int i = 0; i < 2; i++)
        {
            WaitForCards(run);
            var cards = run.Host.FindAll<SkinSlotPanel>();
            run.Press("BTN_Refresh");
            if (isEarned) run.Press("Finish");
            run.Run(2);
            Assert.Equal(!isEarned, cards.SequenceEqual(run.Host.FindAll<SkinSlotPanel>()));
        }

        WaitForCards(run);
        run.Press("BTN_Claim");
        run.RunUntil(() => run.IsShown(Equip), 10);
    }

    /// <summary>A stage with too few skins shows as few as possible again.</summary>
    [Theory]
    [InlineData(8, 0, 0)]
    [InlineData(6, 0, 0)]
    [InlineData(5, 0, 1)]
    [InlineData(3, 0, 3)]
    [InlineData(8, 2, 0)]
    [InlineData(8, 3, 1)]
    public void Other_cards_are_none_of_those_that_lay_there(int skins, int owned, int again)
    {
        using var run = new GameRun();
        int stage = SkinSlotData.GetLastDataList()![0].stage + 1;
        var pool = SkinManager.Instance.GetAllSkinItems().Where(static skin => !Skins.HasSkin(skin.ID)).Take(skins).ToList();
        foreach (var skin in pool) new SkinSlotData { stage = stage, skin_id = skin.ID, prob = 1 }.ParseJson();
        foreach (var skin in pool.Take(owned)) Skins.PurchaseSkin(skin.ID, equip: false);
        SkinSlotManager.Show(stage, Source, Done);
        for (int i = 0; i < 3; i++)
        {
            WaitForCards(run);
            string[] before = Cards(run);
            run.Press("BTN_Refresh");
            run.Press("Finish");
            run.Run(2);
            Assert.Equal(again, Cards(run).Intersect(before).Count());
        }
    }

    [Fact]
    public void Nothing_to_show_grants_nothing_and_keeps_nobody_waiting()
    {
        using var run = new GameRun();
        var owned = Skins.HasSkins.ToHashSet();
        Skins.ShowSkinGachaView((ESkinGachaGrade)99, Source, Done);
        Skins.ShowSkinRewardView(-1, Source, Done);
        Skins.ShowSkinRewardView_Immediate(0, Source, Done);
        Skins.ShowShadowSkinOfferView(0, Done);
        Skins.PurchaseSkin(-1, equip: true);
        Assert.Equal(4, _done);
        Assert.Equal(owned, Skins.HasSkins);
        SkinSlotManager.Show(1, Source, null);
        SkinSlotManager.Show(1, Source, Done);
        Assert.Equal(5, _done);
    }

    [Fact]
    public void Without_its_views_a_skin_is_granted_all_the_same()
    {
        using var host = TestHost.StartWithSamples();
        UserDataManager.Init();
        DataBase.Parse<SkinData>("""[{"id": "skin"}, {"id": 1}, {"id": 2}, {"id": 3}, {"id": 4}, {"id": 5}]""");
        DataBase.Parse<SkinSlotData>("""[{"id": "row"}, {"id": 1, "stage": 1, "skin_id": 3, "prob": 1}, {"id": 2, "stage": 1, "skin_id": 4, "prob": 1}, {"id": 3, "stage": 1, "skin_id": 5, "prob": 1}]""");
        SkinManager.Instance.Init();
        Skins.ShowSkinRewardView(1, Source, Done);
        Skins.ShowSkinRewardView_Immediate(2, Source, Done);
        SkinSlotManager.Show(1, Source, Done);
        Skins.ShowShadowSkinOfferView(1, Done);
        Assert.Equal((3, 4), (Skins.HasSkinCount, _done));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private static int New(ESkinGrade grade) =>
        SkinManager.Instance.GetSkinItems(grade).First(static skin => !Skins.HasSkin(skin.ID)).ID;

    private static string[] Cards(GameRun run) =>
        [.. run.Host.FindAll<SkinSlotPanel>().Select(static card => card.SceneObject.GetInChildren<Text>()!.Locale!)];

    private void Earn(EGlobalRewardType type) =>
        GlobalRewardManager.Instance.GetEarnedReward(GlobalRewardInst.CreateCommonReward(type, 1), Source, Done);

    private static void WaitForCards(GameRun run) =>
        run.RunUntil(() => run.Host.FindAll<SkinSlotPanel>().Exists(static card => card.IsSelected), 10);

    private void Done() => _done++;
}
