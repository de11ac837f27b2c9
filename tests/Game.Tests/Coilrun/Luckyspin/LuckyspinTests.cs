/*
 * Plays the window with the wheels in full game runs and checks that a prize reaches the player
 * once, however the spin ends: seen to its end, cut off by a kill or a quit, or cleared from the
 * screen. OpenWheel starts a run with a given number of free spins and opens the window. Wealth
 * adds up all that can be won, so a test compares sums before and after and needn't know which
 * prize came. A second GameRun on the same data, or on a copy of it, plays the next start of the
 * game.
 */
using Coilrun.GlobalReward;
using Coilrun.Luckyspin;
using Coilrun.Luckyspin.UI;
using Coilrun.Popup;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.Luckyspin;

public sealed class LuckyspinTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so every case has a folder of its own, and Dispose
    /// removes it.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("luckyspin-").FullName;

    /// <summary>
    /// Asks for the instance at each use, so a test with several runs never holds on to the model
    /// of an earlier one.
    /// </summary>
    private static LuckyspinModel Model => LuckyspinModel.Instance;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("BTN_FreeSpin", 1)]
    [InlineData("BTN_FreeSpin", 2)]
    [InlineData("BTN_ExtraSpin", 3)]
    [InlineData("BTN_ExtraSpin", 4)]
    public void Whoever_is_killed_while_a_wheel_turns_gets_his_prize_once_when_he_comes_home(string button, int seed)
    {
        string killed = Path.Combine(_folder, "killed");
        long worth;
        // Without a free spin the special wheel is up from the beginning, and its button can be
        // pressed at once.
        using (var run = OpenWheel(button == "BTN_ExtraSpin" ? "0" : "1", seed))
        {
            long before = Wealth();
            run.Press(button);
            if (button == "BTN_ExtraSpin") run.Press("Finish");
            run.RunUntil(static () => Spins() == 1, 10);
            run.Run(1);
            Assert.Equal(before, Wealth());
            // The copy is taken in the middle of the turn, when the spin is counted but the prize
            // not yet in the wallet. This run then goes on to the end to find out what the prize
            // is worth.
            run.CopyData(killed);
            run.Run(7);
            TakeSkin(run);
            worth = Wealth() - before;
            Assert.True(worth > 0);
            Assert.Empty(run.Errors);
        }

        // Both starts use the same copy. The first has to pay exactly worth and the second
        // nothing, so the payment must also be noted in the save.
        for (int start = 0; start < 2; start++)
        {
            using var next = new GameRun(dataFolder: killed);
            next.Match!.Player.SceneObject.SetActive(false);
            long before = Wealth();
            next.ComeHome();
            Assert.Equal(start == 0 ? worth : 0, Wealth() - before);
            Assert.Equal(1, Spins());
            Assert.Empty(next.Errors);
        }
    }

    [Fact]
    public void Whoever_closes_the_window_on_a_watched_video_gets_its_prize_when_he_comes_home()
    {
        using (var run = OpenWheel("0"))
        {
            run.Press("BTN_ExtraSpin");
            run.RunUntil(() => run.IsShown("Finish"), 60);
            // Finish is on the screen but not pressed; the video counts as watched all the same,
            // and its spin is booked during the quit.
            run.Host.Quit();
            Assert.Equal(1, Spins());
        }

        using var next = new GameRun(dataFolder: _folder);
        next.Match!.Player.SceneObject.SetActive(false);
        long before = Wealth();
        next.ComeHome();
        Assert.True(Wealth() > before);
        Assert.Empty(next.Errors);
    }

    [Fact]
    public void A_wheel_that_is_taken_away_while_it_turns_pays_at_once()
    {
        using var run = OpenWheel("3");
        long before = Wealth();
        run.Press("BTN_FreeSpin");
        // Takes the window away in mid-turn, so nothing is left on the screen that could pay the
        // prize at the end of the turn.
        PopupManager.Instance.Clear();
        run.Run(0.1);
        TakeSkin(run);
        long after = Wealth();
        Assert.True(after > before);
        run.Run(10);
        // The turn would be over long before these ten seconds end; an unchanged sum shows that
        // the prize wasn't paid a second time.
        Assert.Equal((after, 0), (Wealth(), run.Host.FindAll<LuckyspinView>().Count));
        bool isOver = false;
        // The callback has to come before ShowPending returns, with no step of the run in between,
        // which shows that no prize is left waiting.
        new GlobalRewardManager().ShowPending(() => isOver = true);
        Assert.True(isOver);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void After_the_last_free_spin_the_special_wheel_takes_over_and_turns_only_for_a_watched_video()
    {
        using var run = OpenWheel("1");
        run.Press("BTN_FreeSpin");
        run.Run(7);
        TakeSkin(run);
        run.Press("BTN_ExtraSpin");
        // A video that is closed early gives no spin: the count stays at the 1 of the free spin,
        // and only Finish raises it to 2.
        run.Press("Close");
        run.Run(1);
        Assert.Equal(1, Spins());
        run.Press("BTN_ExtraSpin");
        run.Press("Finish");
        run.Run(1);
        Assert.Equal(2, Spins());
        // It rests, and whoever presses it anyway is told so.
        run.Run(8);
        TakeSkin(run);
        run.Press("BTN_Cooltime");
        Assert.Equal((2, ELuckyspinResult.Cooling), (Spins(), Model.CheckSpinable(ELuckyspinGrade.Special)));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void The_special_wheel_comes_only_when_the_player_has_looked_at_the_skin_that_he_won()
    {
        using var run = OpenWheel("1");
        // Changes the rows in place, so the spin wins a skin whichever item it stops at.
        foreach (var row in DataBase.GetValues<LuckyspinItemData>(DataBase.TYPE_BY.ID))
            (row.reward_type, row.reward_value) = ((int)ELuckyspinReward.Skin_Random, (int)ESkinGachaGrade.Rare);
        run.Press("BTN_FreeSpin");
        run.Run(20);
        // The turn is long over after 20 seconds, so it is the skin still waiting on the screen
        // that holds the special wheel back, until TakeSkin presses it away.
        Assert.False(run.IsShown("BTN_ExtraSpin"));
        TakeSkin(run);
        run.RunUntil(() => run.IsShown("BTN_ExtraSpin"), 5);
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData(ELuckyspinGrade.Normal, "BTN_FreeSpin")]
    [InlineData(ELuckyspinGrade.Special, "BTN_ExtraSpin")]
    public void A_wheel_turns_without_the_other_one(ELuckyspinGrade grade, string button)
    {
        using var run = new GameRun();
        var wheel = Model.GetInstDict()[grade];
        var view = ObjectUtil.OpenView<LuckyspinView>("Luckyspin/LuckyspinView")!;
        bool isWon = false;
        // The dictionary holds only the grade under test, so looking up the other one would fail.
        // A press spins to the first item; the callback then calls seen as if the prize had been
        // looked at, and after that the button has to come back.
        view.Init(new Dictionary<ELuckyspinGrade, ILuckyspinRouletteInst> { [grade] = wheel }, () => grade, _ => view.Spin(
            grade, wheel.ItemList[0], seen =>
            {
                isWon = true;
                seen();
            }));
        run.Press(button);
        run.RunUntil(() => isWon, 10);
        run.RunUntil(() => run.IsShown(button), 10);
        Assert.Empty(run.Errors);
    }

    /// <summary>
    /// Adds up the wheels of both grades, so a free spin and a special one after it make 2.
    /// </summary>
    private static int Spins() => Model.GetInstDict().Values.Sum(static wheel => wheel.DailySpinCount);

    // Everything that a wheel can give.
    private static long Wealth() => UserDataManager.Wallet.Coin + UserDataManager.Wallet.Gem + SkinShopManager.Instance.HasSkinCount
        + UserDataManager.Upgrade.Level + UserDataManager.Upgrade.Speed + UserDataManager.Upgrade.Item + (User.NoAds ? 1 : 0);

    private static void TakeSkin(GameRun run)
    {
        // Gives the view of a won skin time to open. After any other prize there is none, and
        // nothing is pressed, so this can follow every spin.
        run.Run(2);
        if (run.Host.FindAll<SkinRewardView>().Count > 0) run.Press(run.IsShown("BTN_Equip") ? "BTN_Equip" : "BTN_TapToClaim");
    }

    private GameRun OpenWheel(string freeSpins, int seed = 1)
    {
        var run = new GameRun(seed, _folder, new Dictionary<string, string> { ["LS_RL_N_COUNT"] = freeSpins });
        run.GoToStage(3);
        // The snake at home eats coins too.
        run.Match!.Player.SceneObject.SetActive(false);
        LuckyspinManager.Instance.ShowView(isImmediate: true);
        return run;
    }
}
