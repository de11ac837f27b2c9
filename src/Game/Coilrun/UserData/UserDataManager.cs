using Engine;
using Ostrel.Core;

namespace Coilrun.UserData;

/// <summary>Everything that the player has and did, in models that each keep a file of their own.</summary>
public static partial class UserDataManager
{
    public static string UserDeviceId => Current.DeviceId;

    public static WalletModel Wallet => Current.Wallet;

    public static ProfileModel Profile => Current.Profile;

    public static SettingModel Setting => Current.Setting;

    public static UpgradeModel Upgrade => Current.Upgrade;

    public static StageModel Stage => Current.Stage;

    public static PlaytimeModel Playtime => Current.Playtime;

    public static ShadowSkinModel ShadowSkin => Current.ShadowSkin;

    public static AnalyticsModel Analytics => Current.Analytics;

    public static AchievementModel Achievement => Current.Achievement;

    public static InGameStatisticsModel InGameStatistics => Current.InGameStatistics;

    public static bool EnableSave
    {
        get => !BaseModel.SkipSave_Cheat;
        set => BaseModel.SkipSave_Cheat = !value;
    }

    private static Models Current => Host.Current.Get<Models>();

    /// <summary>Opens all models. Called once, before any feature reads them.</summary>
    public static void Init()
    {
        var models = Current;
        models.DeviceId = DeviceIdHelper.LoadOrGenerate();
        var playerData = PlayerData.Load();
        Host.Current.Log.Info(playerData is null
            ? "[UserDataManager.Init] 마이그레이션할 데이터가 없어 완료된 것으로 간주합니다."
            : "[UserDataManager.Init] 마이그레이션할 데이터가 존재하여 마이그레이션을 진행합니다.");
        bool isAllSafe = true;
        foreach (var model in models.All) isAllSafe &= model.Open(playerData);
        User.Stage = User.CurStage = models.Stage.StageNumber;
        // Only now, or a full disk would take the player's old progress with it.
        if (playerData is not null && isAllSafe) EndMigration(playerData);
        models.Playtime.Begin();
        models.Analytics.Begin();
        Host.Current.PauseChanged += SaveWhenPaused;
    }

    private static void EndMigration(PlayerData playerData)
    {
        User.Coin = 0;
        User.Save();
        playerData.DoneMigrate();
    }

    // These count all the time, so they don't write at each step.
    private static void SaveWhenPaused(bool isPaused)
    {
        if (!isPaused) return;
        Playtime.TrySaveData();
        Analytics.TrySaveData();
        InGameStatistics.TrySaveData();
        Achievement.SaveChanges();
    }

    private sealed class Models
    {
        public string DeviceId { get; set; } = "";

        public WalletModel Wallet { get; } = new();

        public ProfileModel Profile { get; } = new();

        public SettingModel Setting { get; } = new();

        public UpgradeModel Upgrade { get; } = new();

        public StageModel Stage { get; } = new();

        public PlaytimeModel Playtime { get; } = new();

        public ShadowSkinModel ShadowSkin { get; } = new();

        public AnalyticsModel Analytics { get; } = new();

        public AchievementModel Achievement { get; } = new();

        public InGameStatisticsModel InGameStatistics { get; } = new();

        // Whatever stands above: a model that wasn't opened would overwrite its file with the usual values.
        public IEnumerable<BaseModel> All => typeof(Models).GetProperties().Select(model => model.GetValue(this)).OfType<BaseModel>();
    }
}
