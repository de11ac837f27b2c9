/*
 * Init registers every entry with the console, and Show and Hide then only open and close it.
 * Labels are given as functions, so that their text can be read anew, while fields, sliders and
 * boxes are given the method that takes the input. The class keeps no progress of its own: entries
 * read and change the managers, such as UserDataManager and RemoteConfigOverrideManager. The
 * presets use the same setters as the input fields, so a change to one of those affects both.
 */
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.AutoPlay;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;
using Ostrel.Util.STM;
using Ostrel.Util.Cheat;

namespace Coilrun.Dev;

/// <summary>
/// Fills the developers' console with what this game has: facts, switches, the player's progress, remote values, and whole sets of
/// them. It exists only in builds for developers.
/// </summary>
public sealed partial class DevController : SingletonBase<DevController>
{
    /// <summary>
    /// How many frames the frame display is given for its average, about a second at 60 frames per
    /// second.
    /// </summary>
    private const int CountedFrames = 60;

    /// <summary>
    /// Looked up on each use and not stored, so that the static methods work without an instance of
    /// this class.
    /// </summary>
    private static CheatManager<ECheatGroup> Console => CheatManager<ECheatGroup>.Instance;

    public static void Show() => Console.Show();

    public static void Hide() => Console.Hide();

    /// <summary>
    /// Meant to be called once, before Show, since each call registers all entries again.
    /// </summary>
    public void Init()
    {
        FrameHelper.Instance.Init(useAvg: true, CountedFrames);
        FrameHelper.Instance.Visible = true;
        ScreenLogPrinter.Instance.UseDebugLogScreen = false;
        RegisterAppInfo();
        RegisterPlayerData();
        RegisterPlayerDataPresets();
        RegisterRemoteConfig();
        RegisterRemoteConfigPresets();
        RegisterUserPlayPresets();
    }

    /// <summary>
    /// These entries use the console's own AppInfo methods, for ECheatGroup has no member for them.
    /// </summary>
    private static void RegisterAppInfo()
    {
        Console.RegisterLabel_AppInfo("IsDev", "is dev version", static () => $"{BuildSetting.IS_DEV}");
        Console.RegisterLabel_AppInfo("IsDeployAll", "is deployed all", static () => $"{BuildSetting.IS_DeployAll}");
        Console.RegisterLabel_AppInfo("TotalPlayTime", "playtime (total)", static () => GetTimeText((float)UserDataManager.Playtime.TotalPlayTime));
        Console.RegisterLabel_AppInfo("DayPlayTime", "playtime (day)", static () => GetTimeText((float)UserDataManager.Playtime.DayPlayTime));
        Console.RegisterLabel_AppInfo(
            "SessionPlayTime", "playtime (session)", static () => GetTimeText((float)UserDataManager.Playtime.SessionPlayTime));
        Console.RegisterLabel_AppInfo("Banner", "is banner visible", static () => $"{BannerHelper.IsBannerVisible}");
        Console.RegisterSlider_AppInfo("Time Scale", "manipulate time scale amount", SetTimeScale);
        Console.RegisterButton_AppInfo("Show Log Viewer", "show log-viewer", ShowLogViewer);
        Console.RegisterCheckBox_AppInfo(
            "FrameHelper", "visible frame gui", static isOn => ScreenLogPrinter.Instance.UseDebugLogScreen = isOn, isFirstCall: true);
        // The two boxes for skipping ads are separate, so that rewarded videos can be skipped
        // while interstitials still show, or the reverse.
        Console.RegisterCheckBox_AppInfo(
            "Skip RV", "skip reward ads", static isOn => AdsHelper.RewardedVideo.IsOnSkippedCheat = isOn, isFirstCall: true);
        Console.RegisterCheckBox_AppInfo(
            "Skip IS", "skip intersital ads", static isOn => AdsHelper.Interstitial.IsOnSkippedCheat = isOn, isFirstCall: true);
        Console.RegisterCheckBox_AppInfo("AutoPlay", "auto play", static isOn => AutoPlayManager.Instance.SetActive(isOn));
    }

    /// <summary>
    /// Most values have a label that reads them and a field that sets them next to each other. The
    /// local functions at the end only fill in the group, so that an entry can't land in another
    /// one.
    /// </summary>
    private static void RegisterPlayerData()
    {
        Label("Stage", "stage number", static () => $"{UserDataManager.Stage.StageNumber}");
        Field("Set Stage", "set stage number", SetStage);
        Label("Stage Try Count", "attempt count (in stage)", static () => $"{UserDataManager.Stage.StageAttempt}");
        Field("Set Stage Try Count", "set stage attempt count", SetStageAttempt);
        Label("Total Try Count", "attempt count (total)", static () => $"{UserDataManager.Stage.TotalAttempt}");
        // SetAttempt changes the total over all stages, while SetStageAttempt above changes the
        // count within the current stage. The names are easily confused.
        Field("Set Total Try Count", "set attempt count", SetAttempt);
        Label("NoAds", "is purchased noads", static () => $"{User.NoAds}");
        Field("Add Coin", "add coin amount", AddCoin);
        Field("Set Coin", "set coin amount", SetCoin);
        Field("Add Gem", "add gem amount", AddGem);
        Field("Set Gem", "set gem amount", SetGem);
        Button("Get All Skin", "get all skin", GetAllSkin);
        Button("Get All Skin Always", "get all skin always", GetAllSkinAlwaysType);
        Button("Get All Skin Owner Only", "get all skin owner only", GetAllSkinOwnerOnlyType);
        Button("Get All Skin Never", "get all skin never", GetAllSkinNeverType);
        Button("Get All Feed", "get all feed skin", GetAllFeed);
        Button("Get All Frame", "get all frame", GetAllFrame);
        Button("Reset Data", "reset all data", ResetDataWithQuit);
        // One setter serves all three upgrades; the lambda adds which of them is meant, as the
        // field itself hands over only text.
        Field("Level Upgrade Count", "set upgrade count", static text => SetUpgradeCount(EUpgradeType.Level, text));
        Field("Speed Upgrade Count", "set upgrade count", static text => SetUpgradeCount(EUpgradeType.Speed, text));
        Field("Item Upgrade Count", "set upgrade count", static text => SetUpgradeCount(EUpgradeType.Item, text));
        Field("GlobalReward Frame Test", "Test Frame ID", GetFrame);

        static void Label(string name, string description, Func<string> getText) =>
            Console.RegisterLabel(ECheatGroup.PlayerData, name, description, getText);

        // What is typed goes to the action as it is, so reading it as a number and dealing with
        // empty text is up to each setter.
        static void Field(string name, string description, Action<string> apply) =>
            Console.RegisterInputField(ECheatGroup.PlayerData, name, description, apply);

        static void Button(string name, string description, Action press) =>
            Console.RegisterButton(ECheatGroup.PlayerData, name, description, press);
    }

    /// <summary>
    /// Offers one field for each key in RemoteConfig.Keys, so that a new key in that list appears
    /// here by itself.
    /// </summary>
    private static void RegisterRemoteConfig()
    {
        // Unlike a preset this doesn't quit the game. Its description tells the developer that the
        // change counts only after a restart.
        Console.RegisterButton(ECheatGroup.RemoteConfig, "테스트값 전체 삭제", "설정한 테스트값을 모두 삭제합니다. (재부팅 후 적용)", static () =>
        {
            RemoteConfigOverrideManager.ClearAll();
            SimpleToastMessage.Show("Initializes all values in local storage");
        });
        // Each pass has its own key, so every field's lambda keeps the one it was made for.
        foreach (string key in RemoteConfig.Keys)
        {
            // The value is put into the description once, at registration. After a change the
            // description still shows the earlier one, and only the toast tells the new one.
            Console.RegisterInputField(ECheatGroup.RemoteConfig, key, $"value: {RemoteConfigOverrideManager.GetValue(key)}", text =>
            {
                // The text is passed on unchecked, even when it is empty.
                RemoteConfigOverrideManager.ApplyOverride(key, text);
                SimpleToastMessage.Show($"{key} : {text}");
            });
        }
    }
}
