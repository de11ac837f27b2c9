using Engine.Storage;
using Ostrel.Util;
using Services.CrashLog;
using Services.Diary;
using Services.Notifications;

namespace Coilrun.Dev;

/// <summary>
/// The names of all files that the game writes into its data folder, so that they can be deleted among those of others. A test
/// misses whatever isn't listed here.
/// </summary>
public static class SavedFiles
{
    private static readonly string[] Plain =
    [
        Preferences.FileName,
        DataFolder.JournalName,
        EventDiary.FileName,
        EventDiary.FileName + ".old",
        CrashLogFile.FileName,
        CrashLogFile.FileName + ".old",
        ReminderList.FileName,
        "versions.txt",
        "session_data.json",
        "device_info.json",
        "device_installation_info.json",
        "cheat_metafile.json",
    ];

    private static readonly string[] Encoded =
    [
        "PlayerData", "UserData", "UserData_BigCoin",
        "model_achievement", "model_analytics", "model_ingame_statistics", "model_playtime", "model_profile", "model_setting",
        "model_shadow_skin.json", "model_stage", "model_upgrade", "model_wallet",
        "lobby_button_save", "lobby_talent_remind", "menu_balloon_shop", "upgrade_save_data", "Progress_Data", "SNS_Follow",
        "gl_ev_sa_da", "global_reward_owed", "match_owed", "mi_sa_da", "no_tavi_sa_da", "sp_tavi_sa_da", "le_bo_in_da",
        "ATTStartAccessDateTime", "po_pa_sa_da", "we_pa_sa_da", "luckyspin", "StepUp_SaveData",
        "cr_ssm_sd", "cr_sm_es", "cr_cs_na", "cr_rv_gem", "cr_p_ft", "skin_slot_cards", "custom_shop_data", "feed_shop_save",
        "shop_purchases", "gem_da_off", "boost_item_save_data", "a3_am_pes",
        "rest_a_f_n", "rest_p_f_n", "rest_r_f_n", "rest_a_w_f_n", "rest_re_sa_da", "rest_analytics_data",
        "ch_ev_sa_da_2024-11", "model_pb", "time_pb", "t_r_f", "qv_ft_di", "sa_umph", "cu_r_c_da", "db_f_e_s",
    ];

    public static IReadOnlySet<string> All { get; } = new HashSet<string>([.. Plain, .. Encoded.Select(NameOf)]);

    /// <summary>How a file is called on the disk whose name the game encodes.</summary>
    public static string NameOf(string name) => StringExtensions.EncodeToBase64(name);
}
