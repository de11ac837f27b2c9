/*
 * Plays the whole game with its screens and checks that the coins of a full bank reach the wallet
 * once. Fill writes a save with a full bank into folder 0 and must run before the first Start.
 * Start runs the game on the folder numbered by _starts. Kill copies the data to the next number,
 * and the next Start goes on from that copy, so whatever the old run writes while it shuts down
 * has no effect. In between, the tests press buttons by name and wait for states, with a limit in
 * seconds.
 */
using Coilrun.CurrencyHUD;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Players;
using static Coilrun.SessionEvent.Piggybank.PiggybankModel;

namespace Game.Tests.Coilrun.SessionEvent.Piggybank;

/// <summary>The player gets what a full bank holds, whatever its clock, the store or the window does.</summary>
public sealed class PiggybankTests : IDisposable
{
    /// <summary>
    /// Handed to the game as a remote setting, and used by the tests to place the end of the
    /// purchase time inside a match.
    /// </summary>
    private const int MatchTime = 8; // seconds

    private static readonly DateTime FirstDay = new(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("piggy-");
    /// <summary>
    /// The folder the next run uses. Only Kill raises it, so runs without a Kill between them share
    /// their data.
    /// </summary>
    private int _starts;

    private static PiggybankModel Bank => PiggybankEventManager.Instance.GetModel()!;

    /// <summary>
    /// Counts from zero after Fill, so the tests can compare it directly with the sum of the
    /// piggies.
    /// </summary>
    private static long Earned => UserDataManager.Wallet.Total_Coin_Get;

    public void Dispose() => _folder.Delete(recursive: true);

    /// <summary>Killed after each video while the hammer is in the air, and started again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_piggy_pays_once_though_the_game_is_killed_between_video_and_coins(int round)
    {
        Fill(round, EPiggybankPurchaseType.RV);
        List<long> piggies = [];
        long paid = 0;
        // The list of piggies is empty until the first run has read it, so the first pass must not
        // depend on its length.
        for (int order = 1; order == 1 || order <= piggies.Count; order++)
        {
            using var run = Start();
            // The first thing to close is the bank, later that for which he was owed.
            Reopen(run);
            run.Press("BTN_PurchaseByRV");
            piggies = Bank.GetCurrRoundRewards();
            // Checked before anything is smashed: the piggy of the previous run has been paid by
            // now, and the bank stands at the next one.
            Assert.Equal((order, paid), (Bank.CurrRewardOrder, Earned));
            run.Press("Finish");
            // The coins are owed but not yet in the wallet. The copy is made in exactly this gap.
            run.RunUntil(static () => Bank.OwedCoin > 0, 5);
            paid += Bank.OwedCoin;
            Kill(run);
        }

        // The last piggy was also cut off, so one more start is needed to pay it before the sum
        // can be right.
        using var last = Start();
        last.Press("BTN_Close");
        last.ComeHome();
        Assert.Equal((piggies.Sum(), EStateType.BreakTime), (Earned, Bank.ProgressState));
        last.Press("BTN_TapToStart");
        Assert.Empty(last.Errors);
    }

    /// <summary>The store answers only the next start, and that twice.</summary>
    [Theory]
    [InlineData(0, EStateType.BreakTime)]
    [InlineData(30, EStateType.Collecting)]
    public void A_bank_that_the_store_delivers_later_pays_once_also_when_its_round_is_over(int days, EStateType state)
    {
        Fill(1, EPiggybankPurchaseType.IAP);
        long coins;
        using (var run = Start("later"))
        {
            run.Press("BTN_PurchaseByIAP");
            // Twelve seconds without an answer from the store: nothing is paid, nothing is owed,
            // and the bank stays open for purchase.
            run.Run(12);
            coins = Bank.GetRewardCoin();
            Assert.Equal((0, 0, EStateType.PurchaseTime), (Earned, Bank.OwedCoin, Bank.ProgressState));
            run.Press("BTN_Close");
            run.Press("BTN_TapToStart");
            Kill(run);
        }

        // No Kill lies between these two starts, so the second sees what the first saved and must
        // not pay again. On the same day the round is in its break; 30 days later the next one is
        // collecting.
        for (int start = 0; start < 2; start++)
        {
            using var run = Start(day: days);
            run.ComeHome();
            Assert.Equal((coins, state), (Earned, Bank.ProgressState));
            Assert.Empty(run.Errors);
        }
    }

    /// <summary>The coins come, and then the last offer for what is left.</summary>
    [Fact]
    public void A_bank_whose_time_ends_under_the_hammer_pays_and_lets_the_player_go_on()
    {
        Fill(3, EPiggybankPurchaseType.RV);
        using var run = Start();
        Reopen(run);
        run.Press("BTN_PurchaseByRV");
        run.Press("Finish");
        run.RunUntil(static () => Bank.OwedCoin > 0, 5);
        long coins = Bank.OwedCoin;
        // The time runs out after the video but before the coins arrive.
        EndPurchaseTime(run);
        run.RunUntil(static () => Earned > 0, 10);
        // The state is still PurchaseTime although its time is over: the change waits for the last
        // offer.
        Assert.Equal((coins, EStateType.PurchaseTime), (Earned, Bank.ProgressState));
        ExpectLastOffer(run);
    }

    [Fact]
    public void A_bank_whose_time_ends_while_it_is_open_becomes_the_last_offer()
    {
        Fill(2, EPiggybankPurchaseType.RV);
        using var run = Start();
        Reopen(run);
        run.Run(3);
        EndPurchaseTime(run);
        ExpectLastOffer(run);
    }

    [Fact]
    public void A_bank_whose_time_ends_in_a_match_waits_until_the_player_is_home()
    {
        Fill(2, EPiggybankPurchaseType.RV);
        using var run = Start();
        run.Press("BTN_Close");
        run.RunUntil(() => run.IsShown("BTN_TapToStart"), 10);
        // Leaves 7 seconds, since the helper aims one second past the end and then holds back 8.
        // They run out within the 8 seconds waited for below.
        EndPurchaseTime(run, later: MatchTime);
        run.StartMatch();
        run.RunUntil(static () => Bank.GetLeftPurchaseTime() == TimeSpan.Zero, MatchTime);
        run.Run(1);
        // The end of the time must neither pause nor finish the match, nor change the bank, until
        // the player is home.
        Assert.Equal((false, null, EStateType.PurchaseTime), (run.Match!.IsPaused, run.Match.Outcome, Bank.ProgressState));
        Assert.False(run.IsShown("BTN_PurchaseByRV"));
        run.Press("BTN_TapToContinue", 60);
        run.Press("BTN_NoThanks");
        ExpectLastOffer(run);
    }

    /// <summary>The next screen would cover them.</summary>
    [Fact]
    public void The_last_piggy_stays_until_its_coins_have_landed()
    {
        Fill(1, EPiggybankPurchaseType.RV);
        using var run = Start();
        Reopen(run);
        run.Press("BTN_PurchaseByRV");
        run.Press("Finish");
        // Waits for the flight to begin first; otherwise the last check would also hold if no coin
        // had ever flown.
        run.RunUntil(static () => Payout.IsInFlight, 10);
        run.RunUntil(() => !run.Host.FindAll<PiggybankView>().Any(), 10);
        Assert.False(Payout.IsInFlight);
    }

    // It greets him once, and then waits behind its button.
    private static void Reopen(GameRun run)
    {
        run.Press("BTN_Close");
        run.RunUntil(() => run.IsShown("BTN_TapToStart"), 10);
        PiggybankEventManager.Instance.ShowView();
    }

    /// <summary>
    /// Lands one second past the end. A positive later stops that many seconds before this point.
    /// </summary>
    private static void EndPurchaseTime(GameRun run, double later = 0) =>
        run.Host.Step(Bank.GetLeftPurchaseTime().TotalSeconds + 1 - later);

    private static void ExpectLastOffer(GameRun run)
    {
        // Waits for both, because the button alone is also there during the normal purchase time.
        run.RunUntil(() => run.IsShown("BTN_PurchaseByRV") && Bank.ProgressState == EStateType.BreakTime, 30);
        Assert.False(Bank.IsAutoLastOffer);
        run.Press("BTN_Close");
        // The offer counts as made when it is closed, not when it is shown.
        Assert.True(Bank.IsAutoLastOffer);
        // A further attempt proves that the lobby let the player go on into a match.
        int attempts = UserDataManager.Stage.TotalAttempt;
        run.StartMatch();
        run.RunUntil(() => UserDataManager.Stage.TotalAttempt > attempts, 10);
        Assert.Empty(run.Errors);
    }

    // A bank that has collected enough opens when the player comes home.
    private void Fill(int round, EPiggybankPurchaseType type)
    {
        using var host = new Host(new HostOptions { DataFolder = Folder(0) });
        UserDataManager.Init();
        // One attempt is just what the unlock setting in Start asks for.
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(1);
        // The bank is far over its goal but still marked as collecting, so the game itself has to
        // open it for purchase.
        new SaveFile<PiggybankState>("model_pb").Save(new PiggybankState
        {
            Round = round, PurchaseType = type, TargetStage = 1, AccrueCoin = 1_000_000, IsCompletedTutorial = true, State = EStateType.Collecting,
        });
    }

    private string Folder(int start) => Path.Combine(_folder.FullName, $"{start}");

    private GameRun Start(string store = "", int day = 0) => new(
        dataFolder: Folder(_starts), store: store, start: FirstDay.AddDays(day),
        remote: new Dictionary<string, string> { ["ATD_ON"] = "0", ["AB_P_T"] = $"{MatchTime}", ["PB_UNLOCK_ATTEMPT"] = "1" });

    /// <summary>What is saved from now on is lost.</summary>
    private void Kill(GameRun run) => run.CopyData(Folder(++_starts));
}
