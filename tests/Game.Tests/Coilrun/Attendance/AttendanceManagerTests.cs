/*
 * Drives the attendance board through a simulated game: when it opens, what its buttons pay and
 * when its caller is told that it closed. Open prepares a run with the test's own board, track and
 * save records, and the tests then call TryShow or go to the lobby and press buttons by name.
 * Close counts the callbacks, which shows whether the lobby would be left waiting or be released
 * twice. Tests about a killed game copy the data folder in the middle of a reward and start a
 * second run from the copy. Each test has its own temporary folder, deleted in Dispose.
 */
using Coilrun;
using Coilrun.Attendance;
using Coilrun.Lobby;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Attendance;

/// <summary>A board of its own pays 100 on each day, and coins for a video besides.</summary>
public sealed class AttendanceManagerTests : IDisposable
{
    private const int Board = 900;
    private const int Track = 900;
    private const int Coins = (int)EPublicRewardType.Coin_Fixed;
    private const int Skin = (int)EPublicRewardType.RandomSkin_Rare;
    private const int Roulette = (int)EPublicRewardType.RandomSkin_All_Select_One;
    private const int Bonus = 30;
    private const double ShowTime = 3; // seconds, until the board has built up

    /// <summary>
    /// The remote setting that turns the board on. A second run needs it as well, since it does not
    /// go through Open.
    /// </summary>
    private static readonly Dictionary<string, string> On = new() { [RemoteConfig.ATD_ON] = "1" };

    private readonly string _folder = Directory.CreateTempSubdirectory("board-").FullName;
    private int _closed;

    private static AttendanceManager Manager => AttendanceManager.Instance;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_lobby_waits_for_the_board_though_its_window_lost_the_focus()
    {
        using var run = Open(Coins, isNew: true);
        Manager.TryShow(Close);
        run.Run(ShowTime);
        run.Press("BTN_Claim");
        Assert.Equal(100, UserDataManager.Wallet.Coin);
        run.Host.SetFocus(false);
        run.Host.SetFocus(true);
        // A second request while the board is open must not replace the first caller's callback.
        // If it did, the count after BTN_Close would stay at 0.
        Manager.TryShow(null);
        run.Press("BTN_OBDone");
        Assert.Equal(0, _closed);
        run.Press("BTN_Close");

        Assert.Equal((1, false, 1, true), (_closed, Manager.IsOnView, Manager.CumulativeDay, Manager.IsLive));
        // Today's reward is already claimed, so nothing opens and the caller is called back at
        // once.
        Manager.TryShow(Close);
        Assert.Equal((2, false), (_closed, Manager.IsOnView));
        Assert.Empty(run.Errors);
    }

    /// <summary>The league would open beneath it.</summary>
    [Fact]
    public void What_comes_by_itself_at_home_waits_for_the_board()
    {
        using var run = Open(Coins);
        GameFlowManager.Instance.EnterLobby();
        run.ComeHome();
        Assert.True(LobbyManager.Instance.IsQuiet);
        // Makes a new day due without moving the clock. The board appears when the game regains
        // the focus, hence the two calls after it.
        AttendanceTimeTracker.AddDayForCheat(-1);
        run.Host.SetFocus(false);
        run.Host.SetFocus(true);
        Assert.Equal((true, false), (Manager.IsOnView, LobbyManager.Instance.IsQuiet));
        run.Run(ShowTime);
        run.Press("BTN_Claim");
        run.Press("BTN_Close");
        Assert.True(LobbyManager.Instance.IsQuiet);
    }

    /// <summary>Over another screen or beneath it, one of the two could no longer be left.</summary>
    [Theory]
    [InlineData("CVG_Setting")] // a screen over home
    [InlineData("CoinHUD/Plus")] // another tab
    public void The_board_of_a_new_day_waits_until_the_player_is_back_at_home(string away)
    {
        using var run = Open(Coins);
        GameFlowManager.Instance.EnterLobby();
        run.ComeHome();
        run.Press(away);
        AttendanceTimeTracker.AddDayForCheat(-1);
        run.Host.SetFocus(false);
        run.Host.SetFocus(true);
        // Waits as long as a board needs to build up, so that one opened wrongly would be noticed.
        run.Run(ShowTime);
        Assert.False(Manager.IsOnView);
        // Going home is enough to bring up the board that was held back; no further change of
        // focus is needed.
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        run.RunUntil(static () => Manager.IsOnView, 2);
        run.Run(ShowTime);
        run.Press("BTN_Claim");
        run.Press("BTN_Close");
        Assert.False(Manager.IsOnView);
    }

    [Fact]
    public void A_board_that_lies_open_over_midnight_still_pays_and_can_be_left()
    {
        // Starts 30 seconds before midnight, so the 40 seconds below carry the open board into the
        // next day.
        using var run = Open(Coins, new DateTime(2026, 6, 1, 23, 59, 30, DateTimeKind.Utc));
        Manager.TryShow(Close);
        run.Run(40);
        run.Press("BTN_Claim");
        run.Press("BTN_Close");
        Assert.Equal((100, 1), (UserDataManager.Wallet.Coin, _closed));

        // The late claim counted for yesterday, so the new day still has its own 100 to pay.
        Manager.TryShow(Close);
        run.Run(ShowTime);
        run.Press("BTN_Claim");
        run.Press("BTN_Close");
        Assert.Equal((200, 2), (UserDataManager.Wallet.Coin, _closed));
        Assert.Empty(run.Errors);
    }

    /// <summary>Whatever a video was watched for comes, also when the game is killed at once.</summary>
    [Theory]
    [InlineData(Coins, "BTN_ADGetDouble", 200)]
    [InlineData(Skin, "BTN_ADGetDoubleBonus", Bonus)]
    public void A_video_brings_more_also_to_who_is_gone_right_after_it(int reward, string button, int expected)
    {
        string killed = Path.Combine(_folder, "killed");
        using (var run = Open(reward))
        {
            Manager.TryShow(Close);
            run.Run(ShowTime);
            run.Press(button);
            run.Press("Finish");
            // The copy is made as soon as the day counts as claimed, which is the worst moment to
            // be killed: a skin's bonus is recorded by then but not yet paid.
            run.RunUntil(() => Manager.CumulativeDay == 1, 10);
            run.CopyData(killed);
            if (reward == Skin) run.Press("BTN_Equip");
            // The first run goes on to its end, to show that the full amount also arrives without
            // an interruption.
            run.RunUntil(() => UserDataManager.Wallet.Coin == expected, 20);
            Assert.Empty(run.Errors);
        }

        using var next = new GameRun(dataFolder: killed, remote: On);
        // Stops the snake from eating coins, which would spoil the difference measured below.
        next.Match!.Player.SceneObject.SetActive(false);
        long had = UserDataManager.Wallet.Coin;
        next.ComeHome();
        // The doubled coins were in the copied wallet already, so coming home adds 0. The skin's
        // bonus was still owed and adds 30. The day stays at 1 and is not claimed again.
        Assert.Equal((1, reward == Skin ? Bonus : 0), (Manager.CumulativeDay, UserDataManager.Wallet.Coin - had));
    }

    [Fact]
    public void A_roulette_that_was_left_turns_again_with_the_next_start()
    {
        string killed = Path.Combine(_folder, "killed");
        int skins;
        using (var run = Open(Roulette))
        {
            // Counted before the claim, so the skin that the second run hands out is the one
            // added.
            skins = SkinShopManager.Instance.HasSkinCount;
            Manager.TryShow(Close);
            run.Run(ShowTime);
            run.Press("BTN_Claim");
            run.CopyData(killed);
        }

        using var next = new GameRun(dataFolder: killed, remote: On);
        next.ComeHome();
        Assert.Equal(skins + 1, SkinShopManager.Instance.HasSkinCount);
    }

    /// <summary>
    /// With the video the week goes on: day 3 is claimed and day 4 is next. Without it the week
    /// starts over: day 1 is claimed and day 2 is next. Either way today's 100 is paid.
    /// </summary>
    [Theory]
    [InlineData("BTN_DefenseRV", 4)]
    [InlineData("BTN_Close", 2)]
    public void Who_missed_a_day_can_claim_whatever_he_answers(string answer, int nextDay)
    {
        using var run = Open(Coins, receiveDay: 3);
        AttendanceTimeTracker.AddDayForCheat(-1);
        Manager.TryShow(Close);
        run.Run(ShowTime);
        run.Run(ShowTime); // the hammer strikes
        run.Press(answer);
        if (answer == "BTN_DefenseRV") run.Press("Finish");
        run.Press("BTN_Claim");
        run.Press("BTN_Close");
        Assert.Equal((100, nextDay, 1), (UserDataManager.Wallet.Coin, Manager.GetModel()!.WeeklyReceiveDay, _closed));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Nobody_waits_for_a_board_without_its_template()
    {
        // Uses a bare host instead of a full run, so the table rows and the remote setting are
        // parsed here by hand.
        using var host = TestHost.StartWithSamples();
        UserDataManager.Init();
        AddRows(Coins);
        DataBase.Parse<RemoteConfig>("""[{"key": "key"}, {"key": "ATD_ON", "value": "1"}]""");
        var errors = host.Lines(ELogKind.Error);
        Manager.TryShow(Close);
        // The callback has to come even though no view can be built, or the lobby would wait for
        // good.
        Assert.Equal(1, _closed);
        Assert.Single(errors);
    }

    /// <summary>
    /// Fills two boards of eight rows, groups 899 and 900. Days run from 1 to 7 and the eighth row
    /// is a second one for day 7: row 15 gives group 900, day 7. The track's first reward lies at
    /// day 100, out of reach here, so it adds no coins to the sums.
    /// </summary>
    private static void AddRows(int reward)
    {
        DataBase.Parse<ATDWeeklyPanelData>("[{\"id\": \"row\"}" + string.Concat(Enumerable.Range(0, 16).Select(row => $$"""
            , {"id": {{(Board * 100) + row}}, "group_id": {{Board - 1 + (row / 8)}}, "reward_day": {{Math.Min((row % 8) + 1, 7)}}, "reward_type": {{reward}}, "reward_value": 100, "bonus_value": {{Bonus}}, "can_defense": true}
            """)) + "]");
        DataBase.Parse<ATDProgressPanelData>("[{\"id\": \"row\"}" + string.Concat(Enumerable.Range(1, 5).Select(row => $$"""
            , {"id": {{(Track * 10) + row}}, "group_id": {{Track}}, "reward_day": {{row * 100}}, "reward_type": 1, "reward_value": 100}
            """)) + "]");
    }

    /// <summary>
    /// Starts a run whose saved records point at the test's board and track. The records are
    /// written before the model is first asked for, so that it starts from them. With isNew the
    /// preference stays unset, and the board shows its introduction, which ends with BTN_OBDone.
    /// </summary>
    private GameRun Open(int reward, DateTime? start = null, int receiveDay = 1, bool isNew = false)
    {
        var run = new GameRun(dataFolder: _folder, remote: On, start: start);
        AddRows(reward);
        FileSaveUtil.Save("we_pa_sa_da", $$"""{"Group":{{Board}},"ReceiveDay":{{receiveDay}},"ReceivedDays":[]}""", true, true);
        FileSaveUtil.Save("po_pa_sa_da", $$"""{"Group":{{Track}},"CumulativeDay":0,"ReceivedDays":[]}""", true, true);
        if (!isNew) run.Host.Preferences.Set("att_o_k", 1);
        while (Manager.GetModel() is null) UserDataManager.Stage.OnStartGame();
        // The snake at home eats coins too.
        run.Match!.Player.SceneObject.SetActive(false);
        return run;
    }

    private void Close() => _closed++;
}
