/*
 * Starts one host after another on the same folder and looks at what the static models read back.
 * Start opens a host at noon of the given day and loads the models; Begin stops short of loading,
 * for a test that must first lay out the first version's files. Write and Read go past the models
 * straight to the files, so a text written by hand is seen by the models only after the next
 * Start. Tests that need the models' own last save call Quit before it.
 */
using Coilrun.GlobalEvent;
using Coilrun.Profile;
using Coilrun.UserData;
using Engine;
using Engine.Device;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.UserData;

/// <summary>What the models keep from one start to the next.</summary>
public sealed class ModelTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("models-").FullName;
    /// <summary>
    /// Null until the first Begin, which also disposes the host before it.
    /// </summary>
    private Host? _host;

    public void Dispose()
    {
        // The host works in the folder, so it goes before the folder is deleted.
        _host?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Files_read_as_they_always_did()
    {
        Start("2026-06-01");
        UserDataManager.Wallet.UpdateCoin(100, new SourceInfo(ECurrencySource.RVReward));
        UserDataManager.Wallet.UpdateCoin(-30, new SourceInfo(ECurrencySource.Upgrade));
        // The 100 coins from a video raise the balance and the total, stage and video counts.
        // Spending 30 lowers only the balance, to 70, and is counted on its own. Order, spaces and
        // quoted numbers are all part of what is compared.
        Assert.Equal(
            """{"coin":"70", "total_coin_get":"100", "stage_coin_get":"100", "rv_coin_get":"100", "total_coin_spend":"30",""" +
            """ "gem":"0", "total_gem_get":"0", "stage_gem_get":"0", "rv_gem_get":"0", "total_gem_spend":"0"}""",
            Read("model_wallet"));
        Assert.Equal(
            """{"player_name":"Player", "isPlayerNameChanged":"false", "nation_code":"840", "equip_item":{"type":"1", "id":"108"},""" +
            """ "frame_item":{"frameId":"101", "isNew":"false"}, "checked_items":[ "Skin_108", "Feed_101" ],""" +
            """ "owned_frames":[ {"frameId":"101", "isNew":"false"} ], "OnboardingEnd":"false", "FrameUnlocked":"false"}""",
            Read("model_profile"));
        // The day is kept as midnight although the host started at noon.
        Assert.StartsWith("""{"last_play_date":"2026/06/01 00:00:00", "total_playtime":"0", """, Read("model_playtime"));
    }

    [Fact]
    public void Files_of_older_versions_fill_up_with_the_usual_values()
    {
        Start("2026-06-01");
        Write("model_wallet", """{"coin":100}""");
        Write("model_profile", """{"player_name":"Zoë", "equip_item":{"type":"2", "id":"0"}}""");
        // Loads what was just written. This relies on disposing the old host without Quit, which
        // must not save over those files.
        Start("2026-06-01");
        Assert.Equal((100, 0), (UserDataManager.Wallet.Coin, UserDataManager.Wallet.Gem));
        var profile = UserDataManager.Profile;
        // The file says nothing of a changed name; a name of his own is enough to count as one.
        Assert.Equal(("Zoë", true), (profile.PlayerName, profile.IsPlayerNameChanged));
        // The file wears type 2 with id 0, and the skin still comes out as 108, the one that a new
        // profile has.
        Assert.Equal(new ProfileItemInfo(EProfileItemType.Skin, 108), profile.SkinItem);
        Assert.False(profile.IsNewItem(EProfileItemType.Feed, 101));
        profile.AddOwnedFrame(103);
        profile.AddOwnedFrame(102);
        profile.AddOwnedFrame(103);
        // Adding 103 twice leaves one entry, and 101 is there although the file lists no frames.
        Assert.Equal([103, 102, 101], profile.OwnedFrames.Select(frame => frame.FrameId));
    }

    [Theory]
    [InlineData("model_wallet", """{"coin":null}""")]
    [InlineData("model_wallet", """{"coin":"many"}""")]
    [InlineData("model_wallet", """{"coin":{}}""")]
    [InlineData("model_wallet", """["5"]""")]
    [InlineData("model_profile", """{"player_name":null}""")]
    [InlineData("model_profile", """{"player_name":"Pip", "checked_items":[ "Skin_108", null ]}""")]
    [InlineData("model_profile", """{"player_name":"Pip", "owned_frames":"101"}""")]
    public void A_file_with_a_value_that_nobody_can_have_meant_gives_way_to_the_one_before(string name, string damaged)
    {
        Start("2026-06-01");
        UserDataManager.Wallet.UpdateCoin(7, new SourceInfo(ECurrencySource.Etc));
        UserDataManager.Profile.SetPlayerName("Zoë");
        // Replaces the newest file, so the good values can only come from the save before it.
        // "Pip" must not show up either: a file with one bad value is refused as a whole, not read
        // in part.
        Write(name, damaged);
        Start("2026-06-02");
        Assert.Equal((7, "Zoë"), (UserDataManager.Wallet.Coin, UserDataManager.Profile.PlayerName));
    }

    [Fact]
    public void More_coins_than_numbers_can_say_are_still_many()
    {
        Start("2026-06-01");
        // About 1e20, while a long ends near 9.2e18. Half of a long's range is then added on top,
        // which must not wrap round to a negative balance.
        Write("model_wallet", """{"coin":"99999999999999999999"}""");
        Start("2026-06-02");
        UserDataManager.Wallet.UpdateCoin(long.MaxValue / 2, new SourceInfo(ECurrencySource.Etc));
        Assert.True(UserDataManager.Wallet.Coin > int.MaxValue);
    }

    /// <summary>The first version's progress stays where it is until all of it stands in the new files.</summary>
    [Theory]
    [InlineData("model_wallet")]
    [InlineData("model_ingame_statistics")]
    public void A_failed_save_takes_nothing_from_the_first_version(string failing)
    {
        // Begin and not Start, because the old progress has to be in place before Init takes it
        // over.
        Begin("2026-06-01");
        User.Coin = 1234;
        User.Save();
        Write("PlayerData", """{"JamCoin":"7", "CurPlayStage":"12", "NickName":"Zoë", "Sound_Active":"false"}""");
        string obstacle = PathOf(failing) + ".new";
        // The link leads into a folder that does not exist, so nothing can be written at the
        // ".new" path and the save of this one model fails.
        File.CreateSymbolicLink(obstacle, Path.Combine(_folder, "missing", failing));
        UserDataManager.Init();
        Check();
        // The models already hold the values in memory, but one of them is not on disk, so the old
        // file has to stay.
        Assert.True(File.Exists(PathOf("PlayerData")));

        File.Delete(obstacle);
        Start("2026-06-02");
        Check();
        // With the obstacle gone the move is completed, and only now are the old file and the old
        // coins cleared.
        Assert.Equal((false, 0), (File.Exists(PathOf("PlayerData")), User.Coin));

        // This start has only the new files to go by; the amounts may be neither lost nor added a
        // second time.
        Start("2026-06-03");
        Check();

        static void Check()
        {
            Assert.Equal((1234, 7), (UserDataManager.Wallet.Coin, UserDataManager.Wallet.Gem));
            Assert.Equal((12, 12), (UserDataManager.Stage.StageNumber, User.Stage));
            Assert.Equal(("Zoë", true), (UserDataManager.Profile.PlayerName, UserDataManager.Profile.IsPlayerNameChanged));
            Assert.False(UserDataManager.Setting.SoundActive);
        }
    }

    /// <summary>The 31st and the 1st are two days, and so are the 1st of May and of June.</summary>
    [Theory]
    [InlineData("2026-05-31", "2026-05-31", 2)]
    [InlineData("2026-05-31", "2026-06-01", 1)]
    [InlineData("2026-05-01", "2026-06-01", 1)]
    public void Counts_of_a_day_begin_anew_on_the_next(string day, string next, int count)
    {
        Start(day);
        Visit();
        UserDataManager.Analytics.OnGetSubStepUp();
        _host!.Quit();

        Start(next);
        Visit();
        var counted = UserDataManager.Analytics;
        // Each Visit counts once: on the same day the two starts add up to 2, on a new day only
        // the second is left, 1.
        Assert.Equal((count, count), (counted.Shop_DailyVisitCount, counted.AppOpen_DailyCount));
        // Only the first start called OnGetSubStepUp, so 1 is left on the same day and 0 on a new
        // one. Visiting StepUp adds nothing here.
        Assert.Equal(count - 1, counted.Stepup_DailyRVShowCount);
        _host.Quit();

        Start(next);
        UserDataManager.Analytics.OnGetSubStepUp();
        // One more than before, without a Visit in this start: 2 on the same day, 1 on a new one.
        Assert.Equal(count, UserDataManager.Analytics.Stepup_DailyRVShowCount);

        static void Visit()
        {
            UserDataManager.Analytics.OnVisitSource(ESourceType.Shop);
            UserDataManager.Analytics.OnVisitSource(ESourceType.StepUp);
        }
    }

    [Fact]
    public void Play_time_goes_on_after_hundreds_of_hours_and_day_and_session_begin_at_nothing()
    {
        Start("2026-06-01");
        // The total is 500 hours in seconds. A float of that size moves in steps of 0.125, so
        // short frames added to it would vanish; the tolerance of 0.1 over 60 seconds shows
        // whether they do. The 99 of the day belongs to a date two days back, and the session's to
        // an earlier start.
        Write("model_playtime", """{"last_play_date":"2026/05/30 00:00:00", "total_playtime":"1800000.5", "day_playtime":"99", "session_playtime":"99"}""");
        Start("2026-06-01");
        _host!.Run(60);
        Assert.Equal(1800060.5, UserDataManager.Playtime.TotalPlayTime, 0.1);
        Assert.Equal(60, UserDataManager.Playtime.DayPlayTime, 0.1);
        Assert.Equal(60, UserDataManager.Playtime.SessionPlayTime, 0.1);
    }

    [Fact]
    public void Closing_the_window_keeps_what_was_only_counted()
    {
        Start("2026-06-01");
        _host!.Run(10);
        UserDataManager.InGameStatistics.AddCount(EAchievementEvent.KillEnemy);
        UserDataManager.Analytics.OnUpdateScore(5);
        GlobalEventManager.AddValue(EGlobalEventType.Eat_Feed, 3);
        // A match that was won is paid when everything else has been saved.
        _host.Quitting += static () => UserDataManager.Wallet.UpdateGem(2, new SourceInfo(ECurrencySource.GameReward));
        // The gems come while the host is quitting and also raise the count of Get_Gem, so the
        // counts have to be saved after the handlers have run.
        _host.Quit();

        Start("2026-06-01");
        Assert.Equal(10, UserDataManager.Playtime.DayPlayTime, 0.1);
        Assert.Equal(1, UserDataManager.InGameStatistics.GetCount(EAchievementEvent.KillEnemy));
        Assert.Equal(5, UserDataManager.Analytics.TotalScore);
        Assert.Equal(3, GlobalEventManager.GetAccumValue(EGlobalEventType.Eat_Feed));
        Assert.Equal(2, GlobalEventManager.GetAccumValue(EGlobalEventType.Get_Gem));
    }

    [Theory]
    [InlineData(ELanguage.Korean, ENationCode.KR)]
    [InlineData(ELanguage.ChineseSimplified, ENationCode.CH)]
    [InlineData(ELanguage.ChineseTraditional, ENationCode.TW)]
    [InlineData(ELanguage.Vietnamese, ENationCode.VN)]
    [InlineData(ELanguage.Portuguese, ENationCode.US)]
    public void A_new_player_comes_from_where_his_language_is_spoken(ELanguage language, ENationCode nation)
    {
        // The folder is empty, so there is no saved profile and the nation has to come from the
        // machine's language.
        Start("2026-06-01", new PlainMachine { Language = language });
        Assert.Equal((int)nation, UserDataManager.Profile.NationCode);
    }

    private void Start(string day, IMachine? machine = null)
    {
        Begin(day, machine);
        UserDataManager.Init();
    }

    private void Begin(string day, IMachine? machine = null)
    {
        _host?.Dispose();
        // Noon keeps the given day well clear of midnight on both sides.
        var clock = new SteppedDeviceClock(DateTime.Parse(day).AddHours(12));
        _host = new Host(new HostOptions { DataFolder = _folder, DeviceClock = clock, Machine = machine, FailuresStop = true });
        new SceneObject(nameof(App)).Add<App>();
        User.Init(dataClear: true);
    }

    private static string PathOf(string name) => FileSaveUtil.GetFullPath(name, true);

    private static string Read(string name) => FileSaveUtil.Load(name, true, true);

    /// <summary>
    /// A write that failed would leave the earlier file in place and the test would check the wrong
    /// thing, so success is asserted here.
    /// </summary>
    private static void Write(string name, string text) => Assert.True(FileSaveUtil.Save(name, text, true, true));
}
