using Coilrun.AdBreak;
using Coilrun.Attendance;
using Coilrun.Audio;
using Coilrun.BoostItem;
using Coilrun.CoinReward;
using Coilrun.CurrencyHUD;
using Coilrun.CustomShop;
using Coilrun.Dev;
using Coilrun.Feed;
using Coilrun.Field;
using Coilrun.FreeSkinTrial;
using Coilrun.GlobalEvent;
using Coilrun.GlobalReward;
using Coilrun.InterstitialAds;
using Coilrun.LeaderBoard;
using Coilrun.Lobby;
using Coilrun.Luckyspin;
using Coilrun.Mission;
using Coilrun.Optimize;
using Coilrun.Popup;
using Coilrun.Profile;
using Coilrun.PushNotification;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Shop;
using Coilrun.Skin;
using Coilrun.Social;
using Coilrun.StepUp;
using Coilrun.Talent;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Coilrun.Util;
using Coilrun.WebIndexing;
using Engine;
using Engine.Storage;
using Ostrel.Ads.Intervals;
using Ostrel.AutoPlay;
using Ostrel.BuildTools;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun;

/// <summary>How the game opens: all features once, and each is told what the others need of it.</summary>
public sealed partial class GameFlowManager
{
    /// <summary>What must stand before the game opens.</summary>
    public static void PreAppOpen()
    {
        var host = Host.Current;
        if (BuildSetting.IS_DEV) InitOverrides(host.Preferences);
        ObjectLayer.Register(host.Contacts.Layers);
        MultiTouchHelper.ResetMultiTouch();
    }

    /// <summary>Reads what the player has, then opens everything that works with it.</summary>
    public void AppOpen()
    {
        UserDataManager.Init();
        AnalyticsHelper.Init(new PlayerFacts());
        ListenToAds();
        InitStaticData();
        LocalPushMananger.Instance.CancelAll();
        LocalPushMananger.Instance.SendRetentionMessages();
        ShopUserData.Load();
        UpgradeManager.Instance.Init(OnUpgrade);
        SensoryFeedbackManager.Instance.Init();
        AudioHelper.InitSfxMixer();
        AudioHelper.SetTestGroup(RemoteConfig.AB_SFX.RemoteConfigAsInt() == 1);
        SensoryFeedbackManager.Instance.Haptics.IsOn = UserDataManager.Setting.HapticActive;
        ShopManager.Instance.Init(
            DataBase.GetValuesToList<ShopIapData>(DataBase.TYPE_BY.ID),
            DataBase.GetValuesToList<ShopIgpData>(DataBase.TYPE_BY.ID),
            BoostItemBuff.Datas);
        AfterAppOpen();
    }

    /// <summary>Puts the remote values of a developer in place of the others.</summary>
    internal static void InitOverrides(Preferences kept) => RemoteConfigOverrideManager.Init(
        () => kept.GetText(RemoteConfigOverrideManager.KEY_LOCAL_STORAGE),
        text =>
        {
            kept.Set(RemoteConfigOverrideManager.KEY_LOCAL_STORAGE, text);
            kept.Flush();
        });

    // The features in the order in which they need each other, and at last the lobby.
    private void AfterAppOpen()
    {
        CurrencyHUDManager.Instance.Init(OnClickHUDShortcut);
        CurrencyHUDManager.Instance.AddHUD(ECurrencyHUDType.Coin);
        CurrencyHUDManager.Instance.AddHUD(ECurrencyHUDType.Gem);
        TemporaryNoAdsManager.Instance.Init();
        SkinManager.Instance.Init();
        FeedManager.Instance.Init();
        // Before the skin shop, which shows the skins of a winter only as long as that lasts.
        ChristmasEventManager.Instance.Init(ShopManager.Instance.GetIapPackage(EProductName.eventpass_xmas24));
        CustomShopManager.Instance.Init(OnEquipSkin, OnEquipFeed);
        PlayerInfoManager.Instance.Init();
        TalentManager.Instance.Init(OnPurchaseTalent);
        FieldGroundManager.Instance.Init();
        // The lobby shows it, and all of what follows takes longer.
        FieldGroundManager.Instance.GetPlaneMaterial(UserDataManager.Stage.StageNumber)?.Prepare();
        RestaurantEventManager.Instance.Init();
        PiggybankEventManager.Instance.Init();
        AdBreakManager.Instance.Init();
        AttendanceManager.Instance.Init();
        FreeSkinTrialManager.Instance.Init();
        WebIndexingManager.Instance.Init();
        CoinBoostManager.Instance.Init();
        SocialManager.Instance.Init();
        ObstacleManager.Instance.Init();
        MissionManager.Instance.Init();
        StepUpManager.Instance.Init();
        // It looks at what the player has to see which of the rewards that he was owed he got: before he can earn more.
        _ = GlobalRewardManager.Instance;
        LuckyspinManager.Instance.Init();
        LeaderBoardManager.Instance.Init();
        // These read their templates behind the loading bar, not when the first match begins.
        _ = (FieldItemPool.Instance, FieldFXPool.Instance);
        // Before he comes home: there he sees the stage that he won.
        MatchOutcome.SettleOwed();
        LobbyManager.Instance.Init(StartGame);
        ShopManager.Instance.AutoFixNoAds(ShopManager.Instance.CheckNoAds());
        CustomShopManager.Instance.AutoFixVipSkins(ShopManager.Instance.CheckVIP());
        DynamicIntervalManager.Instance.Init(BuildSetting.IS_DEV);
        DynamicIntervalManager.Instance.StartUpdate();
        FlowEvents.Invoke(EFlowType.App_Open);
        AnalyticsHelper.SendCustomEvent_ProgressionStatus();
        GlobalEventManager.AddValue(EGlobalEventType.App_Open, 1);
        EnterLobby();
        SaveNotice.Init();
        if (BuildSetting.IS_DEV) InitTools();
    }

    private static void InitTools()
    {
        var printer = ScreenLogPrinter.Instance;
        (printer.FontSize, printer.SpacingNormal) = (18, 0.01875f);
        printer.GetPrinterHandler("Spec").Log = UIAtlasManager.Log;
        AutoPlayManager.Instance.Init(EDefaultType.None, IsScreenHeld);
        DevController.Instance.Init();
    }

    private void ListenToAds()
    {
        AdsHelper.Interstitial.AddListner(UserDataManager.Analytics.OnWatchIS);
        AdsHelper.RewardedVideo.AddListner(() =>
        {
            UserDataManager.Analytics.OnWatchRV();
            UserDataManager.Achievement.OnDataChanged(EAchievementEvent.WatchRewardedAd);
        });
        AdsHelper.Paused.Init();
        AdsHelper.Paused.RegisterOnShowAd(OnShowPausedAds);
        AdsHelper.Paused.RegisterOnHideAd(OnHidePausedAds);
        LobbyInterstitalManager.Instance.Init();
    }

    private static void InitStaticData()
    {
        CurrencyTestHelper.Init();
        CurrencyRewardCalculator.Init();
        BoostItemBuff.Init();
        BoostRVBuff.Init(RemoteConfig.BR_BF_GROUP.RemoteConfigAsInt());
        BoostRVTime.Init(RemoteConfig.BR_TM_GROUP.RemoteConfigAsInt());
        BossFightData.Init(RemoteConfig.BF_GROUP.RemoteConfigAsInt());
        AchievementData.Init(DataBase.GetValuesToList<AchievementData>(DataBase.TYPE_BY.ID));
        AchievementReward.Init(DataBase.GetValuesToList<AchievementReward>(DataBase.TYPE_BY.ID));
        FrameData.Init(DataBase.GetValuesToList<FrameData>(DataBase.TYPE_BY.ID));
    }

    // What a popup still needs to know must not change behind it, and whoever left a guide for the shop would find that dark as well.
    private static void OnClickHUDShortcut(ECurrencyHUDType type)
    {
        if (TalentManager.Instance.IsBlockHud || FocusOverlayHelper.IsActive) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        var section = type switch
        {
            ECurrencyHUDType.Coin => EShopScrollType.Coin,
            ECurrencyHUDType.Gem => EShopScrollType.Gem,
            _ => EShopScrollType.Unknown,
        };
        if (PopupManager.Instance.LastPopup is { IsRestrictedInput: true }) ShopManager.Instance.ShowStandaloneShop(section, null);
        else LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop, section);
    }

    private void OnShowPausedAds() => _fieldManager?.PauseExternal(true);

    private void OnHidePausedAds() => _fieldManager?.PauseExternal(false);

    private void OnUpgrade(EUpgradeType type) => _fieldManager?.OnUpgrade(type);

    private void OnPurchaseTalent() => _fieldManager?.OnPurchaseTalent();

    private void OnEquipSkin(SkinItem skin) => _fieldManager?.OnEquipSkin(skin);

    private void OnEquipFeed()
    {
        _fieldManager?.OnEquipFeed();
        if (!_lobbyScenery.IsGone()) _lobbyScenery.OnEquipFeed(EquippedFeed);
    }
}
