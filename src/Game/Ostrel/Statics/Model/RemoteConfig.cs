using System.Globalization;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>
/// A value that can change without an update of the game. The row holds its text: first the table's, then the fetched one.
/// Whoever needs it parses it at that moment.
/// </summary>
public sealed class RemoteConfig : Data
{
    // The app itself
    public const string AO_MV = "AO_MV";
    public const string USPATH_A = "USPATH_A";
    public const string NEW_HAPTIC_ON = "NEW_HAPTIC_ON";
    public const string DC_RESET_HOUR = "DC_RESET_HOUR";

    // The match: its time (AB_P_T), boosts for videos (BR), more time (T_E) and boss fights (BF)
    public const string AB_P_T = "AB_P_T";
    public const string T_S_AI_INTERVAL = "T_S_AI_INTERVAL";
    public const string T_E_POPUP_ON = "T_E_POPUP_ON";
    public const string T_E_POPUP_COUNT = "T_E_POPUP_COUNT";
    public const string IS_INGAME_BOOST_ON = "IS_INGAME_BOOST_ON";
    public const string BR_TM_GROUP = "BR_TM_GROUP";
    public const string BR_BF_GROUP = "BR_BF_GROUP";
    public const string BF_GROUP = "BF_GROUP";
    public const string BF_ATTEMPT = "BF_ATTEMPT";
    public const string AB_SFX = "AB_SFX";
    public const string FIELD_FX = "FIELD_FX";
    public const string DB_EXPAND_FX_ATTEMPT = "DB_EXPAND_FX_ATTEMPT";
    public const string MP_RV_CURVE_TYPE = "MP_RV_CURVE_TYPE";

    // What lies in the arena, and what the player brings along (BI)
    public const string BONUS_STAGE_ON = "BONUS_STAGE_ON";
    public const string BONUS_STAGE_BOX_ON = "BONUS_STAGE_BOX_ON";
    public const string FEED_SCALE_ADAPT = "FEED_SCALE_ADAPT";
    public const string AB_OBSTACLE = "AB_OBSTACLE";
    public const string AB_BI = "AB_BI";
    public const string BI_ATTEMPT = "BI_ATTEMPT";

    // The break in a match: half-time (HT) or boost chance (BC)
    public const string ADBREAK_TYPE_V2 = "ADBREAK_TYPE_V2";
    public const string ADBREAK_NOADS_V2 = "ADBREAK_NOADS_V2";
    public const string ADBREAK_ATTEMPT_V2 = "ADBREAK_ATTEMPT_V2";
    public const string HT_LEVELUP_PERCENT = "HT_LEVELUP_PERCENT";
    public const string HT_LEVELUP_MAX = "HT_LEVELUP_MAX";
    public const string AB_BC_RV = "AB_BC_RV";
    public const string BC_LEVELUP_PERCENT = "BC_LEVELUP_PERCENT";
    public const string BC_LEVELUP_MAX = "BC_LEVELUP_MAX";

    // What things cost and pay (CT): one set of tables for most players, another one for those of a test
    public const string AB_CT = "AB_CT";
    public const string CT_CUTOF_DATE = "CT_CUTOF_DATE";
    public const string CT_STAGE_DF_GROUP = "CT_STAGE_DF_GROUP";
    public const string CT_PROGRESS_DF_GROUP = "CT_PROGRESS_DF_GROUP";
    public const string CT_MISSION_DF_GROUP = "CT_MISSION_DF_GROUP";
    public const string CT_TALENT_DF_GROUP = "CT_TALENT_DF_GROUP";
    public const string CT_LUCKYSPIN_DF_GROUP = "CT_LUCKYSPIN_DF_GROUP";
    public const string CT_MEGABOX_DF_GROUP = "CT_MEGABOX_DF_GROUP";
    public const string CT_UPGRADE_DF_VALUE = "CT_UPGRADE_DF_VALUE";
    public const string CT_LOBBYRV_DF_VALUE = "CT_LOBBYRV_DF_VALUE";
    public const string CT_PIGGYBANK_DF_GROUP = "CT_PIGGYBANK_DF_GROUP";
    public const string CT_STAGE_TEST_GROUP = "CT_STAGE_TEST_GROUP";
    public const string CT_PROGRESS_TEST_GROUP = "CT_PROGRESS_TEST_GROUP";
    public const string CT_MISSION_TEST_GROUP = "CT_MISSION_TEST_GROUP";
    public const string CT_TALENT_TEST_GROUP = "CT_TALENT_TEST_GROUP";
    public const string CT_LUCKYSPIN_TEST_GROUP = "CT_LUCKYSPIN_TEST_GROUP";
    public const string CT_MEGABOX_TEST_GROUP = "CT_MEGABOX_TEST_GROUP";
    public const string CT_UPGRADE_TEST_VALUE = "CT_UPGRADE_TEST_VALUE";
    public const string CT_LOBBYRV_TEST_VALUE = "CT_LOBBYRV_TEST_VALUE";
    public const string CT_PIGGYBANK_TEST_GROUP = "CT_PIGGYBANK_TEST_GROUP";
    public const string CT_COIN_PERCENT_CLEAR = "CT_COIN_PERCENT_CLEAR";
    public const string CT_COIN_PERCENT_FAIL = "CT_COIN_PERCENT_FAIL";
    public const string CT_GEM_AMOUNT_CLEAR = "CT_GEM_AMOUNT_CLEAR";
    public const string CT_GEM_AMOUNT_FAIL = "CT_GEM_AMOUNT_FAIL";
    public const string CT_COIN_MIN = "CT_COIN_MIN";
    public const string CT_GEM_FTUE_COUNT = "CT_GEM_FTUE_COUNT";
    public const string CT_GEM_FTUE_AMOUNT = "CT_GEM_FTUE_AMOUNT";

    // Ads: between matches (IS) and how far apart (DISWP), on boards and posters (NA), over a pause (PD)
    public const string IS_ON = "IS_ON";
    public const string IS_N_SECSHOW = "IS_N_SECSHOW";
    public const string IS_START_LV = "IS_START_LV";
    public const string IS_INTERVAL = "IS_INTERVAL";
    public const string IS_ATTEMPT = "IS_ATTEMPT";
    public const string IS_STAGE_ATTEMPT = "IS_STAGE_ATTEMPT";
    public const string IS_LOBBY_ON = "IS_LOBBY_ON";
    public const string IS_LOBBY_CNTDN_DELAY = "IS_LOBBY_CNTDN_DELAY";
    public const string IS_LOBBY_CNTDN = "IS_LOBBY_CNTDN";
    public const string DISWP_G_ID = "DISWP_G_ID";
    public const string DISWP_P_A = "DISWP_P_A";
    public const string ADS_NR = "ADS_NR";
    public const string NA_PLATFORM = "NA_PLATFORM";
    public const string NA_INGAME_ON = "NA_INGAME_ON";
    public const string NA_BOSS_ON = "NA_BOSS_ON";
    public const string NA_RANKUI_ON = "NA_RANKUI_ON";
    public const string NA_REWARDUI_ON = "NA_REWARDUI_ON";
    public const string PD_ON = "PD_ON";
    public const string PD_INTERVAL = "PD_INTERVAL";
    public const string BD_REWARD_VALUE = "BD_REWARD_VALUE";

    // Lobby and player screens
    public const string YOUTUBE_LINK_AOS = "YOUTUBE_LINK_AOS";
    public const string INSTAGRAM_LINK_AOS = "INSTAGRAM_LINK_AOS";
    public const string TIKTOK_LINK_AOS = "TIKTOK_LINK_AOS";
    public const string FS_ATTEMPT = "FS_ATTEMPT";
    public const string TA_REMIND_ATTEMPT = "TA_REMIND_ATTEMPT";
    public const string TA_REMIND_COUNT = "TA_REMIND_COUNT";
    public const string SNS_POPUP_ATTEMPT = "SNS_POPUP_ATTEMPT";
    public const string SNS_POPUP_DAYPLAYTIME = "SNS_POPUP_DAYPLAYTIME";

    // When buttons of the lobby open: no code names most of these, but the rows of LobbyButtonData do
    public const string NOADS_ON = "NOADS_ON";
    public const string MISSION_ATTEMPT = "MISSION_ATTEMPT";
    public const string LOBBY_TALENT_ICON_ON = "LOBBY_TALENT_ICON_ON";
    public const string LS_UNLOCK_ATTEMPT = "LS_UNLOCK_ATTEMPT";
    public const string SU_UNLOCK_ATTEMPT = "SU_UNLOCK_ATTEMPT";

    // Shops and skins
    public const string IS_NOTICE_ON = "IS_NOTICE_ON";
    public const string IS_NOTICE_ATTEMPT = "IS_NOTICE_ATTEMPT";
    public const string SS_GROUP = "SS_GROUP";
    public const string S_RV_VALUE = "S_RV_VALUE";
    public const string S_RV_W_COUNT = "S_RV_W_COUNT";
    public const string AB_S_RV = "AB_S_RV";
    public const string SHOP_DO_GEM_COUNT_FREE = "SHOP_DO_GEM_COUNT_FREE";
    public const string SHOP_DO_GEM_COUNT = "SHOP_DO_GEM_COUNT";
    public const string SHOP_DO_RV_COUNT = "SHOP_DO_RV_COUNT";
    public const string REVIVE_VIP_ON_TRY_COUNT = "REVIVE_VIP_ON_TRY_COUNT";

    // Lucky spin (LS), skins to try on (FT) and piggy banks (PB)
    public const string LS_RL_N_COOLTIME = "LS_RL_N_COOLTIME";
    public const string LS_RL_N_COUNT = "LS_RL_N_COUNT";
    public const string LS_RL_S_COOLTIME = "LS_RL_S_COOLTIME";
    public const string LS_RL_S_COUNT = "LS_RL_S_COUNT";
    public const string FT_ITEM_SKINGROUP = "FT_ITEM_SKINGROUP";
    public const string FT_ITEM_ACTIVE = "FT_ITEM_ACTIVE";
    public const string FT_ITEM_ATTEMPT = "FT_ITEM_ATTEMPT";
    public const string FT_ITEM_ATTEMPT_FIRST = "FT_ITEM_ATTEMPT_FIRST";
    public const string FT_ITEM_DAY_COUNT = "FT_ITEM_DAY_COUNT";
    public const string FT_ITEM_COOLTIME = "FT_ITEM_COOLTIME";
    public const string PB_TYPE = "PB_TYPE";
    public const string PB_UNLOCK_ATTEMPT = "PB_UNLOCK_ATTEMPT";
    public const string PB_COUNT = "PB_COUNT";

    // Upgrades (UP) and achievements (AC)
    public const string UP_FIRST_ATTEMPT = "UP_FIRST_ATTEMPT";
    public const string UP_REMIND_FIRST_ATTEMPT = "UP_REMIND_FIRST_ATTEMPT";
    public const string UP_REMIND_ATTEMPT = "UP_REMIND_ATTEMPT";
    public const string UP_REMIND_COUNT = "UP_REMIND_COUNT";
    public const string AC_ON = "AC_ON";
    public const string AC_UNLOCK_STAGE = "AC_UNLOCK_STAGE";
    public const string AC_UNLOCK_ATTEMPT = "AC_UNLOCK_ATTEMPT";

    // Attendance (ATD) and league (LB)
    public const string ATD_ON = "ATD_ON";
    public const string ATD_UNLOCK_ATT_COUNT = "ATD_UNLOCK_ATT_COUNT";
    public const string ATD_LONG_RECYCLE_GROUP = "ATD_LONG_RECYCLE_GROUP";
    public const string ATD_SHOT_RECYCLE_GROUP = "ATD_SHOT_RECYCLE_GROUP";
    public const string LB_ON = "LB_ON";
    public const string LB_UNLOCK_ATTEMPT = "LB_UNLOCK_ATTEMPT";

    // Events: winter (C_E) with its packs (C_P), and the race of the restaurant (E_O_EAT)
    public const string C_E_ON = "C_E_ON";
    public const string C_E_SHOP_ATTEMPT = "C_E_SHOP_ATTEMPT";
    public const string C_E_START_DATE = "C_E_START_DATE";
    public const string C_E_END_DATE = "C_E_END_DATE";
    public const string C_E_SHOP_EXTRA_MINUTE = "C_E_SHOP_EXTRA_MINUTE";
    public const string C_P_ON = "C_P_ON";
    public const string C_P_START_DATE = "C_P_START_DATE";
    public const string C_P_END_DATE = "C_P_END_DATE";
    public const string E_O_EAT_ON = "E_O_EAT_ON";
    public const string E_O_EAT_ATTEMPT_FIRST = "E_O_EAT_ATTEMPT_FIRST";
    public const string E_O_EAT_ATTEMPT = "E_O_EAT_ATTEMPT";
    public const string E_O_EAT_DURATION = "E_O_EAT_DURATION";
    public const string E_O_EAT_ON_COOL_TIME = "E_O_EAT_ON_COOL_TIME";
    public const string E_O_EAT_TRY_COUNT = "E_O_EAT_TRY_COUNT";
    public const string E_O_EAT_SCR_ATTEMPT = "E_O_EAT_SCR_ATTEMPT";
    public const string E_O_EAT_SCR_MIN = "E_O_EAT_SCR_MIN";
    public const string E_O_EAT_SCR_MAX = "E_O_EAT_SCR_MAX";

    // Known to the service, read by nothing
    public const string DISWP_P_I = "DISWP_P_I";
    public const string IAP_CIS = "IAP_CIS";
    public const string USPATH_I = "USPATH_I";
    public const string WR_DATA_ID = "WR_DATA_ID";
    public const string IS_INFINITE_INTERVAL = "IS_INFINITE_INTERVAL";
    public const string IS_TEAM_INTERVAL = "IS_TEAM_INTERVAL";
    public const string INACTIVE_INFINITE = "INACTIVE_INFINITE";
    public const string BOOST_POPUP = "BOOST_POPUP";
    public const string BOOSTDATA_GROUP = "BOOSTDATA_GROUP";
    public const string YOUTUBE_LINK_IOS = "YOUTUBE_LINK_IOS";
    public const string INSTAGRAM_LINK_IOS = "INSTAGRAM_LINK_IOS";
    public const string TIKTOK_LINK_IOS = "TIKTOK_LINK_IOS";
    public const string CH_TO_START_DATE = "CH_TO_START_DATE";
    public const string CH_TO_END_DATE = "CH_TO_END_DATE";
    public const string PF_ON = "PF_ON";
    public const string NP_DYNAMIC_ON = "NP_DYNAMIC_ON";

    /// <summary>Names the test that a player takes part in.</summary>
    internal const string TestKey = "AB_TEST";

    /// <summary>Puts a developer into another group of it.</summary>
    internal const string TestingKey = "cfg_testing";

    public string value = "";

    /// <summary>All of the above, in their order.</summary>
    public static IEnumerable<string> Keys => Parser.KeysOf(typeof(RemoteConfig));

    /// <summary>What is wrong with a value that somebody wrote by hand; nothing when the game can use it.</summary>
    public static string? FindFault(string key, string value)
    {
        // They choose among the others, and have no row of their own.
        if (key is TestKey or TestingKey) return null;
        if (DataBase.Get<RemoteConfig>(key) is not { } row) return $"there is no remote value {key}";
        if (IsNumber(row.value) && !IsNumber(value)) return $"{key} is a number, and can't be \"{value}\"";
        if (IsDate(row.value) && !IsDate(value)) return $"{key} is a date like {TimeUtil.DEFAULT_DATE_FORMAT}, and can't be \"{value}\"";
        return null;
    }

    private static bool IsNumber(string text) => text.DoubleValue(double.NaN) is not double.NaN;

    private static bool IsDate(string text) =>
        DateTime.TryParseExact(text, TimeUtil.DEFAULT_DATE_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out _);
}
