using System.Globalization;
using Coilrun.BoostItem;
using Coilrun.CustomShop;
using Coilrun.FeedShop;
using Coilrun.Frame;
using Coilrun.GlobalEvent;
using Coilrun.Luckyspin;
using Coilrun.Mission;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.SkinShop;
using Coilrun.StepUp;
using Coilrun.Talent;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;
using Ostrel.Util.STM;

namespace Coilrun.Dev;

// What the cheats do. Text that is no number changes nothing.
public sealed partial class DevController
{
    /// <param name="position">From 0 to 1.</param>
    public static void SetTimeScale(float position) => Host.Current.Clock.TimeScale = float.Lerp(1, 10, Math.Clamp(position, 0, 1));

    public static void ShowLogViewer()
    {
        LogViewer.Instance.Show();
        Hide();
    }

    /// <returns>Hours, minutes and seconds.</returns>
    public static string GetTimeText(float seconds)
    {
        int whole = (int)seconds;
        return $"{whole / 3600:D2}:{whole / 60 % 60:D2}:{whole % 60:D2}";
    }

    public static void SetStage(string text)
    {
        if (!TryRead(text, out int stage)) return;
        if (stage <= 0)
        {
            SimpleToastMessage.Show("lesser than 1");
            return;
        }

        UserDataManager.Stage.SetStage_Cheat(stage);
        ShowLobby();
    }

    public static void SetStageAttempt(string text)
    {
        if (!TryRead(text, out int count)) return;
        UserDataManager.Stage.SetStageAttemptCount_Cheat(count);
        ShowLobby();
    }

    public static void SetAttempt(string text)
    {
        if (!TryRead(text, out int count)) return;
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(count);
        ShowLobby();
    }

    public static void AddCoin(string text) => AddValue(ECurrencyType.Coin, text);

    public static void SetCoin(string text) => SetValue(ECurrencyType.Coin, text);

    public static void AddGem(string text) => AddValue(ECurrencyType.Gem, text);

    public static void SetGem(string text) => SetValue(ECurrencyType.Gem, text);

    /// <param name="type">The upgrade.</param>
    /// <param name="text">The level that the lobby shows, which is one more than the player bought.</param>
    public static void SetUpgradeCount(EUpgradeType type, string text)
    {
        if (!TryRead(text, out int level)) return;
        UpgradeManager.Instance.SetUpgradeCount_Cheat(type, level - 1);
        GameFlowManager.Instance.ResetLobby_Cheat();
    }

    public static void GetAllSkin() => Get(SkinShopManager.Instance.PurchaseAllSkin_Cheat, "Success Purchase All Skin");

    public static void GetAllSkinAlwaysType() => GetAllSkin(ESkinVisibleType.Always);

    public static void GetAllSkinOwnerOnlyType() => GetAllSkin(ESkinVisibleType.OwnerOnly);

    public static void GetAllSkinNeverType() => GetAllSkin(ESkinVisibleType.Never);

    public static void GetAllFeed() => Get(FeedShopManager.Instance.PurchaseAllFeed_Cheat, "Success Purchase All Feed Skin");

    public static void GetAllFrame() => Get(FrameManager.AddAllFrame_Cheat, "Success Get All Frame");

    /// <summary>Opens everything to which the lobby would lead a new player first.</summary>
    public static void SkipOnboarding()
    {
        TalentManager.Instance.SkipOnboardingForCheat();
        MissionManager.Instance.SkipOnboardingForCheat();
        StepUpManager.Instance.SkipOnboardingForCheat();
        LuckyspinModel.Instance.SkipOnboardingForCheat();
        FeedShopManager.Instance.SkipOnboardingForCheat();
        CustomShopManager.Instance.ForceUnlockButton(ECustomType.Feed);
        BoostItemManager.SkipOnboardingForCheat();
    }

    /// <summary>
    /// Deletes all that the game has ever saved, and only that. From then on the running game saves nothing, so that the next start
    /// is that of a new player.
    /// </summary>
    public static void ResetData()
    {
        UserDataManager.EnableSave = GlobalEventManager.EnableSave = false;
        MissionManager.Instance.EnableSave = RestaurantEventManager.EnableSave = false;
        RemoteConfigOverrideManager.ClearAll();
        Host.Current.Preferences.DeleteAll();
        Host.Current.Preferences.Flush();
        // Whoever else counts, keeps a diary or remembers the session would write down the old state again.
        Host.Current.StopSaving();
        DeleteFiles(SavedFiles.All);
    }

    public static void ResetDataWithQuit()
    {
        ResetData();
        Host.Current.Quit();
    }

    /// <summary>Loses the player's skins and the record of his installation, as if his device had: what he bought must come back.</summary>
    public static void BreakDataForIAP()
    {
        Host.Current.StopSaving();
        DeleteFiles(new HashSet<string>(((string[])["cr_ssm_sd", "cr_sm_es", "cr_cs_na", "UserData"]).Select(SavedFiles.NameOf)));
        Host.Current.Quit();
    }

    private static bool TryRead<T>(string text, out T value)
        where T : struct, System.Numerics.IBinaryInteger<T> => T.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    private static void ShowLobby()
    {
        GameFlowManager.Instance.ResetLobby_Cheat();
        Hide();
    }

    private static void AddValue(ECurrencyType type, string text)
    {
        if (TryRead(text, out long amount)) UserDataManager.Wallet.AddValue_Cheat(type, amount, autoSave: true);
    }

    private static void SetValue(ECurrencyType type, string text)
    {
        if (TryRead(text, out long amount)) UserDataManager.Wallet.SetValue_Cheat(type, amount, autoSave: true);
    }

    private static void GetAllSkin(ESkinVisibleType type) =>
        Get(() => SkinShopManager.Instance.PurchaseSkinByVisibleType_Cheat(type), "Success Purchase All Skin");

    private static void GetFrame(string text)
    {
        if (TryRead(text, out int id)) FrameManager.AddFrameWithRewardView_Cheat(id);
        else Host.Current.Log.Error($"[DevController.GetFrame] \"{text}\" is no number of a frame");
    }

    private static void Get(Action purchase, string message)
    {
        purchase();
        SimpleToastMessage.Show(message);
        Hide();
    }

    private static void DeleteFiles(IReadOnlySet<string> names) => Host.Current.Files.DeleteAll(
        names, static e => Host.Current.Log.Warning($"[DevUI - DeleteFiles_FromDirectory] {e.Message}\n\n{e.StackTrace}"));
}
