/*
 * Uses the developers' tools on a data folder of its own and often starts the game again on it to
 * see what has lasted. The constructor lays out a temporary folder with the data, a link to the
 * game's content and settings that switch the tools on; Open starts a run over these. One run has
 * to be disposed before the next is opened, so what the second one knows comes from the files.
 * Some tests call DevController directly, others go through the buttons with Press.
 */
using System.Reflection;
using Coilrun;
using Coilrun.Dev;
using Coilrun.Progress;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Engine.Storage;
using Engine.UI;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util.Cheat;
using Players;

namespace Game.Tests.Coilrun.Dev;

public sealed class DevControllerTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("dev-").FullName;

    public DevControllerTests()
    {
        Directory.CreateDirectory(Data);
        // This host is needed just to learn where the content lies. It is linked, not copied, and
        // the settings file goes next to the link.
        using var host = new Host();
        Directory.CreateSymbolicLink(DevContent, host.Content.Folder);
        File.WriteAllText(Path.Combine(_folder, "settings.local.json"), """{ "IS_DEV": true }""");
    }

    private string Data => Path.Combine(_folder, "data");

    // The game's own content, beside the settings of a build for developers.
    private string DevContent => Path.Combine(_folder, "content");

    /// <summary>
    /// Deleting the folder removes the link to the content, not what it points to.
    /// </summary>
    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Numbers_are_set_and_all_else_changes_nothing()
    {
        using var run = Open();
        DevController.SetStage("7");
        // Words, nothing, zero, a negative number and one too large for 32 bits: the stage has to
        // stay at 7 after each.
        foreach (string text in (string[])["seven", "", "null", "0", "-3", "99999999999"]) DevController.SetStage(text);
        Assert.Equal(7, UserDataManager.Stage.StageNumber);
        DevController.SetUpgradeCount(EUpgradeType.Level, "5");
        DevController.SetCoin("300");
        DevController.AddCoin("-1000000");
        DevController.SetGem("12");
        DevController.AddGem("30");
        // Taking a million from 300 coins stops at 0, and 12 gems and 30 make 42. An upgrade count
        // of 5 reads back as level 4.
        Assert.Equal((4, 0, 42), (UserDataManager.Upgrade.Level, UserDataManager.Wallet.Coin, UserDataManager.Wallet.Gem));
        // 3725 seconds are 1 hour, 2 minutes and 5 seconds, and the fraction is dropped. Hours run
        // on past two digits instead of turning into days.
        Assert.Equal(("01:02:05", "100:00:00"), (DevController.GetTimeText(3725.9f), DevController.GetTimeText(360000)));
    }

    [Fact]
    public void Another_stage_can_be_set_in_the_middle_of_a_match()
    {
        using var run = Open();
        run.GoToStage(4);
        run.StartMatch();
        run.Run(5);
        // The tools are opened over a running match, so the new stage arrives while the old one is
        // still being played.
        run.Press("BTN_Dev");
        DevController.SetStage("9");
        run.ComeHome();
        Assert.True(run.IsShown("BTN_TapToStart"));
        Assert.Equal(9, UserDataManager.Stage.StageNumber);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_preset_is_there_at_the_next_start()
    {
        // The first run is closed at the end of this statement, so the preset has to have been
        // saved by then.
        using (var run = Open()) Press(run, ECheatGroup.UserPlayPreset, "Stage 11");
        using var next = Open();
        Assert.Equal((11, 11), (UserDataManager.Stage.StageNumber, UserDataManager.Stage.TotalAttempt));
        Assert.Equal((54, 67, 54), (UserDataManager.Upgrade.Level, UserDataManager.Upgrade.Speed, UserDataManager.Upgrade.Item));
        // A remote value that the preset set has to outlast the restart as well, not just the
        // player's data.
        Assert.Equal("102", RemoteConfig.BR_TM_GROUP.RemoteConfigAsString());
        // Nobody pays him for stages that he never played.
        Assert.Equal(11, ProgressManager.Instance.Stage);
    }

    [Theory]
    [InlineData(101)]
    [InlineData(201)]
    [InlineData(1001)]
    public void The_strongest_snakes_have_stages_of_their_own(int group)
    {
        using (var run = Open()) Press(run, ECheatGroup.UserPlayPreset, $"ct_group {group}");
        using var next = Open();
        // The preset has to put him on a stage whose row belongs to the group. A stage without a
        // row gives null and fails here too.
        Assert.Equal(group, StageData.GetData(UserDataManager.Stage.StageNumber)?.ct_group);
        Assert.Empty(next.Errors);
    }

    [Fact]
    public void A_preset_for_a_new_player_brings_back_nothing_of_the_last_one()
    {
        using (var run = Open())
        {
            // Skins, a name and a high stage are left behind on purpose; each is looked for again
            // after the preset and a restart.
            DevController.GetAllSkin();
            UserDataManager.Profile.SetPlayerName("Veteran");
            DevController.SetStage("40");
            Press(run, ECheatGroup.PlayerDataPreset, "RV");
            Assert.Empty(run.Errors);
        }

        using var next = Open();
        // Stage 1 with six attempts: the preset gives its own numbers, so a plain empty save would
        // not pass.
        Assert.Equal((1, 6, 9), (UserDataManager.Stage.StageNumber, UserDataManager.Stage.TotalAttempt, UserDataManager.Upgrade.Speed));
        Assert.Equal((20000, 20), (UserDataManager.Wallet.Coin, UserDataManager.Wallet.Gem));
        Assert.Equal(("1", "201"), (RemoteConfig.PB_TYPE.RemoteConfigAsString(), RemoteConfig.BF_GROUP.RemoteConfigAsString()));
        Assert.NotEqual("Veteran", UserDataManager.Profile.PlayerName);
        Assert.Equal(1, SkinShopManager.Instance.HasSkinCount);
    }

    [Fact]
    public void A_reset_leaves_what_others_have_in_the_folder()
    {
        // Names close to those of the game: one with a further ending, and one that is the same
        // but in a subfolder. A reset that went by pattern or searched subfolders would take them.
        string[] others = ["thesis.txt", "preferences.json.bak", "photos/preferences.json"];
        Directory.CreateDirectory(Path.Combine(Data, "photos"));
        foreach (string file in others) File.WriteAllText(Path.Combine(Data, file), "mine");
        File.CreateSymbolicLink(Path.Combine(Data, "link"), Path.Combine(_folder, "settings.local.json"));
        // A link under the name of the crash log. Neither the link nor the settings file behind it
        // may be deleted.
        File.CreateSymbolicLink(Path.Combine(Data, CrashLogName), Path.Combine(_folder, "settings.local.json"));
        using (var run = Open())
        {
            DevController.SetStage("12");
            // Gives the run time to write files of its own, so that the reset has something to
            // delete.
            run.Run(5);
            Press(run, ECheatGroup.PlayerData, "Reset Data");
            Assert.True(run.Host.HasQuit);
        }

        // Listed after the run is closed, so a file written on the way out would show up. The list
        // is complete: what others had is there, and nothing of the game.
        Assert.Equal(
            [CrashLogName, "link", "photos/preferences.json", "preferences.json.bak", "thesis.txt"],
            Directory.EnumerateFiles(Data, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(Data, file)).Order(StringComparer.Ordinal));
        Assert.True(File.Exists(Path.Combine(_folder, "settings.local.json")));
        using var next = Open();
        Assert.Equal((1, 0), (UserDataManager.Stage.StageNumber, UserDataManager.Stage.TotalAttempt));
    }

    [Fact]
    public void A_player_notices_nothing_of_what_developers_set_before()
    {
        // Leaves skipped ads, an overridden value and another stage behind, for the player's run
        // below to ignore.
        using (Open())
        {
            AdsHelper.RewardedVideo.IsOnSkippedCheat = AdsHelper.Interstitial.IsOnSkippedCheat = true;
            RemoteConfigOverrideManager.ApplyOverride(RemoteConfig.AB_CT, "7");
            DevController.SetTimeScale(1);
            DevController.SetStage("5");
        }

        string toolsFile = Path.Combine(Data, "cheat_metafile.json");
        // Deleted so that the last check can tell whether the player's run writes it again.
        File.Delete(toolsFile);
        // The same data but not the developers' content, so the settings that switch the tools on
        // are out of reach.
        using var run = new GameRun(dataFolder: Data);
        run.ComeHome();
        Assert.False(run.IsShown("BTN_Dev"));
        Assert.False(AdsHelper.RewardedVideo.IsOnSkippedCheat || AdsHelper.Interstitial.IsOnSkippedCheat);
        Assert.NotEqual("7", RemoteConfig.AB_CT.RemoteConfigAsString());
        Assert.Equal(1, run.Host.Clock.TimeScale);
        // Presses every key there is, in case one of them opens the tools.
        foreach (var key in Enum.GetValues<EKey>()) run.Host.Pointer.Press(key);
        run.Run(1);
        Assert.Empty(run.Host.FindAll<CheatView>());
        Assert.False(File.Exists(toolsFile));
    }

    [Fact]
    public void Every_file_of_the_game_is_known_by_its_name()
    {
        using (var run = Open())
        {
            // Finds the save files by reflection: each static field of type SaveFile in the game's
            // assembly, public or not. Open generic types are left out, since their static fields
            // can't be read. Whoever adds such a field has to add its file to SavedFiles.All as
            // well.
            var kept = typeof(GameFlowManager).Assembly.GetTypes()
                .Where(static type => !type.ContainsGenericParameters)
                .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public))
                .Where(static field => field.FieldType.IsGenericType && field.FieldType.GetGenericTypeDefinition() == typeof(SaveFile<>))
                .Select(static field => field.FieldType.GetProperty("Name")!.GetValue(field.GetValue(null)));
            Assert.All(kept, static name => Assert.Contains(SavedFiles.NameOf((string)name!), SavedFiles.All));
            // A real match makes the game write its files. Deleting by the list must then empty
            // the folder, which also catches files that no such field stands for.
            run.GoToStage(20);
            run.PlayMatch(Pilot.Decent(1));
        }

        using var folder = new DataFolder(Data, new Log());
        // The handler throws the error on, so a file that can't be deleted fails the test instead
        // of being passed over.
        folder.DeleteAll(SavedFiles.All, static e => throw e);
        Assert.Empty(Directory.GetFileSystemEntries(Data));
    }

    private const string CrashLogName = "errors.log";

    private GameRun Open() => new(dataFolder: Data, contentFolder: DevContent);

    // As on the screen: the button, the group, the cheat.
    private static void Press(GameRun run, ECheatGroup group, string cheat)
    {
        run.ComeHome();
        run.Press("BTN_Dev");
        // The group has to match by its whole name and be the only one. For the cheat a part of
        // the name is enough, and the first that contains it is taken, so the text passed in must
        // be distinct enough.
        run.Host.FindAll<CheatGroupButton>().Single(button => button.Header.NameText.Value == $"{group}").GroupButton.Click();
        run.Run(1);
        run.Host.FindAll<CheatItemButton>().First(button => button.Header.NameText.Value.Contains(cheat, StringComparison.Ordinal)).ExecuteButton.Click();
        // Lets the cheat take effect before the caller closes the run.
        run.Run(2);
    }
}
