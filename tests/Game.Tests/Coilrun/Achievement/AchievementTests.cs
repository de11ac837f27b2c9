/*
 * Tests achievements with real save files in a temporary folder: what claims pay, when they are
 * written, and how the page and its guidance behave. Start opens a host on a folder and fills the
 * managers that claims reach; NewPage then gives the context on which views and ClaimEverything
 * work. The user data and managers are static, so Start has to come before Model or NewPage is
 * used, and starting again on another folder replaces what they hold.
 */
using Coilrun.Achievement;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.GlobalReward;
using Coilrun.Profile;
using Coilrun.Profile.UI;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.Achievement;

/// <summary>Nothing is paid twice or lost, and nobody waits for the disk.</summary>
public sealed class AchievementTests : IDisposable
{
    private static readonly SourceInfo Somewhere = new(ECurrencySource.Etc);

    /// <summary>
    /// xUnit makes a new instance for each case, so no two cases share a folder. Dispose deletes it
    /// after the test has closed its hosts.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("achievements-");

    private static AchievementModel Model => UserDataManager.Achievement;

    private static string SaveFile => FileSaveUtil.GetFullPath("model_achievement", true);

    public void Dispose() => _folder.Delete(recursive: true);

    /// <summary>The game is killed between any two writes, and goes on from there.</summary>
    [Fact]
    public void Each_claim_pays_once_wherever_the_game_is_killed()
    {
        var killed = new List<string>();
        (long, long, int, int, int) all;
        using (var host = Start(Path.Combine(_folder.FullName, "whole")))
        {
            UserDataManager.Stage.SetTotalAttemptCount_Cheat(12);
            UserDataManager.Wallet.UpdateGem(30, Somewhere);
            Model.Unlock();
            Model.SaveChanges();
            // Listening begins after the preparation is saved, so the copies show moments of the
            // claiming itself. The count is read before the new entry is added, which numbers the
            // copies from 0.
            host.Files.Touched += () => killed.Add(CopyFolder(killed.Count));
            host.Post(ClaimEverything);
            host.Step(0.1);
            all = Owned();
        }

        // Without copies the loop below would pass without having tested anything.
        Assert.True(killed.Count > 3);
        foreach (string folder in killed)
        {
            using var host = Start(folder);
            // Claims whatever the copied state still holds open. The totals must then match those
            // of the undisturbed run: more would mean something was paid twice, less that it was
            // lost.
            ClaimEverything();
            Assert.Equal(all, Owned());
        }
    }

    [Fact]
    public void A_frame_writes_once_and_only_what_has_changed()
    {
        using var host = Start(_folder.FullName);
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(1000);
        // Deleting the file makes the next write visible: it exists again only if something has
        // saved since.
        File.Delete(SaveFile);
        Model.Unlock();
        // Unlocking only marks the change; the file appears with the next frame, so several
        // changes in a frame cost one write.
        Assert.False(File.Exists(SaveFile));
        host.Step(0.1);
        Assert.True(File.Exists(SaveFile));

        File.Delete(SaveFile);
        // One coin does change the wallet, but nothing that the achievements keep, so their file
        // must stay away.
        UserDataManager.Wallet.UpdateCoin(1, Somewhere);
        host.Step(0.1);
        Assert.False(File.Exists(SaveFile));

        // The last frame is over, and yet a match is booked.
        host.Quit();
        // After Quit no frame comes to save what has changed, so the booking itself has to write.
        UserDataManager.Wallet.UpdateCoin(1_000_000, Somewhere);
        Assert.True(File.Exists(SaveFile));
    }

    /// <summary>A gem comes before it, and another frame behind it.</summary>
    [Theory]
    [InlineData(10, false)]
    [InlineData(30, true)]
    public void Only_who_wins_a_frame_is_led_to_his_frames(int points, bool isLed)
    {
        using var host = Start(_folder.FullName);
        var frames = FrameData.GetFrameList();
        // Replaces the prizes that Start read from the tables, so it must follow it. 10 points
        // reach only the gem, 30 reach all three steps. The gem's value is also the ID of a frame,
        // so code that looked at the value without the type would take it for one.
        AchievementReward.Init(
        [
            new() { step = 1, need_point = 10, reward_type = (int)EGlobalRewardType.Gem, reward_value = frames[3].ID },
            new() { step = 2, need_point = 20, reward_type = (int)EGlobalRewardType.TargetFrame, reward_value = frames[1].ID },
            new() { step = 3, need_point = 30, reward_type = (int)EGlobalRewardType.TargetFrame, reward_value = frames[2].ID },
        ]);
        PlayerInfoManager.Instance.Init();
        PlayerInfoManager.Instance.Show();
        Model.AddAchievementPoints(points);
        int previous = 0;
        NewPage().ClaimPointRewards(step => previous = step);
        host.Run(1);
        // Already now: he may leave the game before he has seen what he won.
        Assert.Equal(isLed, UserDataManager.Profile.IsFrameUnlocked);
        // Single also proves that one view shows all prizes together. Closing it must not change
        // what was already booked before.
        host.FindAll<GlobalRewardView>().Single().SceneObject.Destroy();
        Assert.Equal((1, isLed), (previous, UserDataManager.Profile.IsFrameUnlocked));
        // With 10 points, steps 2 and 3 remain open, so this holds only for 30.
        Assert.Equal(isLed, Model.AllRewardsClaimed);
    }

    [Fact]
    public void Whoever_leaves_the_page_while_points_are_counted_finds_them_counted()
    {
        using var host = Start(_folder.FullName);
        // The context's GetTrack reads this variable and not a copy, so giving it a new value
        // further down changes what the view finds when it is shown again.
        var track = NewPage().GetTrack()! with { Points = 1850 };
        var view = ObjectUtil.OpenView<AchievementView>("Achievement/AchievementView")!;
        view.Init(NewPage() with { GetTrack = () => track }, static () => { }, static _ => { });
        view.PointTrack.AddPointsEffect(500);
        // Short enough to hide the view while the points are still being counted; the two seconds
        // after that give any leftover of the count time to run.
        host.Run(0.3);
        view.Hide();
        host.Run(2);
        track = track with { Points = 1900 };
        view.Show();
        // The text must show the 1900 the track now has, and neither the old 1850 nor a stage of
        // the broken-off count. The space after the number keeps longer numbers from matching.
        Assert.StartsWith("1900 ", host.FindAll<Text>().Single(static text => text.Name == "TMP_ProgressCount").Value, StringComparison.Ordinal);
    }

    /// <summary>His button, then the page, and from then on nobody leads him there again.</summary>
    [Fact]
    public void A_player_is_led_to_his_achievements_until_he_has_found_them()
    {
        // Both unlock conditions are set to 1, so that a single match is enough to open
        // achievements and start the guidance.
        using var run = new GameRun(isGuided: true, remote: new Dictionary<string, string> { ["AC_UNLOCK_ATTEMPT"] = "1", ["AC_UNLOCK_STAGE"] = "1" });
        GameRun.EnterLobbyAfter(matches: 1);
        run.RunUntil(static () => FocusOverlayHelper.IsActive, 20);
        run.Press("BTN_ProfileButton");
        run.Press("Achievements/BTN_Tab");
        Assert.False(FocusOverlayHelper.IsActive);
        run.Press("BTN_Close");
        run.Press("BTN_TapToStart");
        // The guidance counts as done once the tab was pressed, and the flag must still hold after
        // the page is closed and the game goes on.
        Assert.True(Model.IsOnboardingCompleted);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Nobody_waits_for_a_show_without_its_template()
    {
        using var host = TestHost.StartWithSamples();
        UserDataManager.Init();
        int calls = 0;
        var hidden = new SceneObject("Profile");
        hidden.SetActive(false);
        // Whoever starts the guidance goes on only in this callback. When nothing can be shown it
        // must still be called, and just once, as a second call would carry on twice.
        new AchievementController(Model, 0, 0).TryShowOnboarding(hidden.Add<PlayerInfoButton>(), () => calls++);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void What_was_reached_before_counts_and_what_is_locked_does_not_call()
    {
        using var host = Start(_folder.FullName);
        // The attempts are booked while achievements are still locked. They must not raise a red
        // dot yet, but have to count as soon as Unlock is called.
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(1000);
        Assert.False(Model.HasRedDot());
        Model.Unlock();
        Assert.True(Model.HasRedDot());
        // An achievement may have a lock of its own, which neither the general Unlock nor the many
        // attempts open.
        Assert.True(Model.IsEventLocked(EAchievementEvent.ReceiveAttendanceReward));
        Assert.Equal(EAchievementPanelState.Locked, NewPage().GetFace((int)EAchievementEvent.ReceiveAttendanceReward).State);
    }

    /// <summary>
    /// The tables must be loaded before the Init calls, which read their rows from DataBase. A
    /// folder that already holds saves is continued from them, which the test of killed games
    /// relies on. The caller disposes of the host.
    /// </summary>
    private static Host Start(string folder)
    {
        var host = new Host(new HostOptions { FailuresStop = true, DataFolder = folder }).WithTables();
        UserDataManager.Init();
        AchievementData.Init(DataBase.GetValuesToList<AchievementData>(DataBase.TYPE_BY.ID));
        AchievementReward.Init(DataBase.GetValuesToList<AchievementReward>(DataBase.TYPE_BY.ID));
        FrameData.Init(DataBase.GetValuesToList<FrameData>(DataBase.TYPE_BY.ID));
        SkinManager.Instance.Init();
        FeedManager.Instance.Init();
        FeedShopManager.Instance.Init();
        SkinShopManager.Instance.Init(static _ => { });
        return host;
    }

    private static AchievementViewContext NewPage() => new AchievementController(Model, 0, 0).CreateContext();

    private static void ClaimEverything()
    {
        var page = NewPage();
        // One pass is not enough, because a claim can open the next step of the same group. With
        // goals of 5, 10 and 20 and a progress of 12, the first pass claims step 1 and the second
        // step 2. Each face is read just before its claim, so it reflects the claims made earlier
        // in the pass.
        while (page.HasClaimable())
        {
            foreach (int group in page.Groups)
                if (page.GetFace(group) is { State: EAchievementPanelState.Claimable } face) page.ClaimListReward(face.Row, default, false);
            page.ClaimPointRewards(static _ => { });
        }
    }

    /// <summary>
    /// Holds each kind of gain that the test of killed games compares; a kind left out could be
    /// paid twice without being noticed.
    /// </summary>
    private static (long Coins, long Gems, int Points, int Skins, int Frames) Owned() => (
        UserDataManager.Wallet.Total_Coin_Get,
        UserDataManager.Wallet.Total_Gem_Get,
        Model.TotalPoints,
        SkinShopManager.Instance.HasSkinCount,
        UserDataManager.Profile.OwnedFrames.Count);

    /// <summary>
    /// Copies the files directly in "whole" and no subfolders. The copy lies beside that folder and
    /// not in it, so later copies do not contain earlier ones.
    /// </summary>
    private string CopyFolder(int number)
    {
        string copy = Path.Combine(_folder.FullName, $"killed-{number}");
        Directory.CreateDirectory(copy);
        foreach (string file in Directory.GetFiles(Path.Combine(_folder.FullName, "whole"))) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        return copy;
    }
}
