/*
 * Registers console buttons that each put the game into a prepared state, made of player data,
 * remote config overrides or both. The three Register methods only hand labels and actions to
 * RegisterPreset, and nothing is changed until a button is pressed. A press runs its action to the
 * end and then starts Co_ApplicationQuit. The user play presets share SetCommonRemotePreset as
 * their base and put their own values on top, so that base has to run first.
 */
using System.Collections;
using Coilrun.CoinReward;
using Coilrun.FeedShop;
using Coilrun.Talent;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;
using Ostrel.Util.STM;

namespace Coilrun.Dev;

// Each preset ends the game: the next start has it.
public sealed partial class DevController
{
    private const float TimeToRead = 1.5f; // seconds

    /// <summary>
    /// Runs over several frames, so it has to be started as a coroutine; merely calling it does
    /// nothing.
    /// </summary>
    public static IEnumerator Co_ApplicationQuit()
    {
        SimpleToastMessage.Show("Applying...");
        // Keeps the developer from pressing anything else between the toast and the end of the
        // game.
        TemporaryViewHelper.CreateTouchBlocker();
        // What was set may have taken longer than that, and its frame doesn't count.
        yield return null;
        yield return CoroutineUtil.WaitForSeconds(TimeToRead);
        Host.Current.Quit();
    }

    private static void RegisterPlayerDataPresets()
    {
        Add("플레이어 데이터 리셋", ResetDataWithQuit);
        Add("Skin 및 UserData 강제 삭제\n(iap 결제 상품 복원 테스트용)", BreakDataForIAP);
        // This button and the next differ only in the PB_TYPE that they pass; Sprint21_Default
        // sets all the rest alike.
        Add("Sp21 업적,피기뱅크RV 테스트", static () => Sprint21_Default((RemoteConfig.PB_TYPE, "1")));
        Add("Sp21 업적,피기뱅크IAP 테스트", static () => Sprint21_Default((RemoteConfig.PB_TYPE, "2")));

        static void Add(string label, Action set) =>
            RegisterPreset(ECheatGroup.PlayerDataPreset, label, "테스트를 위해 테스트 값을 세팅합니다", set);
    }

    /// <summary>
    /// The pairs are only remembered here and are applied when the button is pressed. A preset
    /// names just the keys that it needs and doesn't touch the others.
    /// </summary>
    private static void RegisterRemoteConfigPresets()
    {
        Add("인터스티셜예고", (RemoteConfig.IS_NOTICE_ON, "1"));
        Add("지형지물", (RemoteConfig.AB_OBSTACLE, "1"));
        Add("다이나믹부스트RV", (RemoteConfig.BR_TM_GROUP, "100"));
        Add("부스트아이템", (RemoteConfig.AB_BI, "1"), (RemoteConfig.BI_ATTEMPT, "0"));
        // The start and end lie decades apart, so that the event is running whenever someone tests
        // it.
        Add(
            "크리스마스 이벤트",
            (RemoteConfig.C_E_ON, "1"),
            (RemoteConfig.C_E_SHOP_ATTEMPT, "4"),
            (RemoteConfig.C_E_START_DATE, "2024/12/07/00/00"),
            (RemoteConfig.C_E_END_DATE, "2054/12/31/23/59"),
            (RemoteConfig.C_E_SHOP_EXTRA_MINUTE, "1440"));
        Add(
            "크리스마스 패키지",
            (RemoteConfig.C_P_ON, "1"),
            (RemoteConfig.C_P_START_DATE, "2024/12/07/00/00"),
            (RemoteConfig.C_P_END_DATE, "2054/01/07/23/59"));
        Add("재화밸런싱 ON", (RemoteConfig.AB_CT, "1"));
        Add("재화밸런싱 OFF", (RemoteConfig.AB_CT, "0"));
        Add("네이티브 광고 Anzu", (RemoteConfig.NA_PLATFORM, "1"));
        Add("네이티브 광고 Google", (RemoteConfig.NA_PLATFORM, "0"));

        // The values come as an array and not as a span like in Override, because the lambda keeps
        // them until the press and a span can't be captured.
        static void Add(string label, params (string Key, string Value)[] values) =>
            RegisterPreset(ECheatGroup.RemoteConfigPreset, label, " 테스트를 위해 리모트 컨피그 값을 세팅합니다", () => Override(values));
    }

    /// <summary>
    /// The numbers are stage, level, speed and item, in that order. The first entry reads "Stage 3"
    /// and sets stage 3 with upgrades of 15, 16 and 17.
    /// </summary>
    private static void RegisterUserPlayPresets()
    {
        Add("극 초반 유저 세팅\n- Stage {0}", 3, 15, 16, 17);
        Add("초반 유저 세팅\n- Stage {0}", 11, 55, 68, 55);
        Add("중반 유저 세팅\n- Stage {0}", 19, 85, 202, 199);
        Add("후반 유저 세팅\n- Stage {0}", 31, 405, 199, 423);
        AddMost(101);
        AddMost(201);
        AddMost(1001);

        // The stage serves twice: it fills the {0} of the label at once, and it is set as progress
        // on the press.
        static void Add(string label, int stage, int level, int speed, int item) => Register(string.Format(null, label, stage), () =>
        {
            SetCommonRemotePreset();
            SetProgress(stage, level, speed, item);
        });

        // The group is both shown in the label and written to CT_STAGE_TEST_GROUP, the only value
        // in which these presets differ.
        static void AddMost(int group) => Register($"최대치 유저 세팅\n- StageData ct_group {group}", () =>
        {
            SetCommonRemotePreset();
            Override((RemoteConfig.CT_STAGE_TEST_GROUP, $"{group}"));
            SetProgress(30, 1000, 1000, 1000);
            TalentManager.Instance.EnableAllTalentsForCheat();
        });

        static void Register(string label, Action set) =>
            RegisterPreset(ECheatGroup.UserPlayPreset, label, "테스트를 위해 리모트 컨피그 값을 세팅합니다", set);
    }

    /// <summary>
    /// If the action throws, the coroutine isn't started and the game keeps running.
    /// </summary>
    private static void RegisterPreset(ECheatGroup group, string label, string purpose, Action set) =>
        Console.RegisterButton(group, label, label + purpose, () =>
        {
            set();
            App.Coroutine(Co_ApplicationQuit());
        });

    /// <summary>
    /// Applies the pairs in the order given, so a key that comes twice is passed on twice, the
    /// later value last.
    /// </summary>
    private static void Override(params ReadOnlySpan<(string Key, string Value)> values)
    {
        foreach (var (key, value) in values) RemoteConfigOverrideManager.ApplyOverride(key, value);
    }

    // In a run of its own: the one that the developer sees still has all that the last player did.
    private static void Sprint21_Default((string Key, string Value) piggybank)
    {
        ResetData();
        // Lasts until the method returns, so that all steps below, the overrides and the
        // onboarding included, still happen within this run.
        using var newcomer = Host.Current.StartOver();
        App.LoadStatics();
        // Has to come before the Override call below, as it hands the newcomer's preferences to
        // the overrides.
        GameFlowManager.InitOverrides(newcomer.Preferences);
        UserDataManager.Init();
        CurrencyTestHelper.Init();
        FeedShopManager.Instance.Init();
        UserDataManager.Stage.SetStage_Cheat(1);
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(6);
        // The cast gives the list a type, without which foreach can't go through it. All three
        // upgrades end at 9.
        foreach (var type in (EUpgradeType[])[EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item])
            UserDataManager.Upgrade.SetValue(type, 9, autoSave: true);
        UserDataManager.Wallet.SetValue_Cheat(ECurrencyType.Coin, 20000, autoSave: true);
        UserDataManager.Wallet.SetValue_Cheat(ECurrencyType.Gem, 20, autoSave: true);
        UserDataManager.Wallet.ResetData_Cheat();
        // The piggy bank's pair comes from the caller and is applied last.
        Override(
            (RemoteConfig.MP_RV_CURVE_TYPE, "2"),
            (RemoteConfig.BF_GROUP, "201"),
            (RemoteConfig.BR_BF_GROUP, "201"),
            (RemoteConfig.NA_BOSS_ON, "1"),
            (RemoteConfig.AB_BI, "1"),
            (RemoteConfig.AC_ON, "1"),
            piggybank);
        SkipOnboarding();
    }

    /// <summary>
    /// The amounts are text because these setters are the same ones that the console's input fields
    /// call with what was typed.
    /// </summary>
    private static void SetCommonRemotePreset()
    {
        SkipOnboarding();
        SetGem("0");
        SetCoin("0");
        SetStageAttempt("0");
        Override(
            (RemoteConfig.AB_CT, "1"),
            (RemoteConfig.BR_TM_GROUP, "102"),
            (RemoteConfig.AB_BI, "1"),
            (RemoteConfig.AB_OBSTACLE, "1"),
            (RemoteConfig.NEW_HAPTIC_ON, "1"),
            (RemoteConfig.NA_BOSS_ON, "1"),
            (RemoteConfig.NA_RANKUI_ON, "1"),
            (RemoteConfig.NA_REWARDUI_ON, "1"),
            (RemoteConfig.FIELD_FX, "1"));
    }

    /// <summary>
    /// The stage number is also taken as the total attempt count, as if each stage had taken one
    /// try: stage 19 gives 19 attempts.
    /// </summary>
    private static void SetProgress(int stage, int level, int speed, int item)
    {
        SetStage($"{stage}");
        SetAttempt($"{stage}");
        SetUpgradeCount(EUpgradeType.Level, $"{level}");
        SetUpgradeCount(EUpgradeType.Speed, $"{speed}");
        SetUpgradeCount(EUpgradeType.Item, $"{item}");
    }
}
