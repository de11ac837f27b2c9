/*
 * Decides once whether the player is in the coin test and passes that decision on to prices, video
 * rewards and data tables. Init compares the remote switch and cut-off date with the player's
 * creation time, stores the result in the host's Answer, then gives the tables their group
 * numbers. Later reads go through Choose, which picks the test or the default remote key by that
 * stored result. Init therefore has to run before anything here is read.
 */
using System.Globalization;
using Coilrun.BoostItem;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.CoinReward;

/// <summary>Whether this player earns coins by the rules that are being tried out, and which tables go with them.</summary>
public static class CurrencyTestHelper
{
    /// <summary>
    /// Parsing is exact: each part after the year needs two digits, and slashes stand even before
    /// hours and minutes.
    /// </summary>
    private const string DateFormat = "yyyy/MM/dd/HH/mm";

    private static readonly LogClassPrinter Printer = new("BalanceController", "#FF0000");

    public static bool IsTestGroup => Current.IsTestGroup;

    public static string UserGroup => IsTestGroup ? "CT_GroupA" : "CT_Default";

    /// <summary>How many coins each further upgrade costs more.</summary>
    public static int UpgradePriceStep =>
        Choose(RemoteConfig.CT_UPGRADE_TEST_VALUE, RemoteConfig.CT_UPGRADE_DF_VALUE).RemoteConfigAsInt();

    /// <summary>What a video in the lobby pays.</summary>
    public static CoinRvData LobbyCoinRvData => new(
        IsTestGroup ? ECoinRewardType.StageBased : ECoinRewardType.UpgradeBased,
        Choose(RemoteConfig.CT_LOBBYRV_TEST_VALUE, RemoteConfig.CT_LOBBYRV_DF_VALUE).RemoteConfigAsFloat() * 0.01f);

    /// <summary>
    /// Held by the current host, not in a static field, so the result belongs to that host.
    /// </summary>
    private static Answer Current => Host.Current.Get<Answer>();

    /// <summary>Decides for the whole run, before any table is asked for its group.</summary>
    public static void Init()
    {
        // Only players that came after the cut-off date take part.
        DateTime.TryParseExact(
            RemoteConfig.CT_CUTOF_DATE.RemoteConfigAsString(), DateFormat,
            CultureInfo.InvariantCulture, DateTimeStyles.None, out var cutOff);
        bool isOn = RemoteConfig.AB_CT.RemoteConfigAsInt() == 1;
        // A player created exactly at the cut-off takes part. Text that does not parse leaves
        // cutOff at DateTime.MinValue, which every creation time passes.
        Current.IsTestGroup = isOn && User.CreateTime >= cutOff;
        if (isOn && !IsTestGroup)
            Printer.Log("Init", "테스트 그룹을 활성화 시켰지만, 유저 가입일이 컷오프 날짜 이전이므로, 테스트 그룹 비활성화");
        Printer.Log("Init", $"테스트 그룹 활성화 여부: {IsTestGroup}");
        // Must follow the assignment above, because GroupOf reads IsTestGroup through Choose.
        ChooseTables();
    }

    private static void ChooseTables()
    {
        StageData.SetUserGroup(GroupOf(RemoteConfig.CT_STAGE_TEST_GROUP, RemoteConfig.CT_STAGE_DF_GROUP));
        ProgressData.SetUserGroup(GroupOf(RemoteConfig.CT_PROGRESS_TEST_GROUP, RemoteConfig.CT_PROGRESS_DF_GROUP));

        // Read once and shared, so the three mission tables get the same group.
        int mission = GroupOf(RemoteConfig.CT_MISSION_TEST_GROUP, RemoteConfig.CT_MISSION_DF_GROUP);
        MissionChapterData.SetUserGroup(mission);
        MissionBonusChapterData.SetUserGroup(mission);
        MissionData.SetUserGroup(mission);

        TalentItemData.SetUserGroup(GroupOf(RemoteConfig.CT_TALENT_TEST_GROUP, RemoteConfig.CT_TALENT_DF_GROUP));

        int luckyspin = GroupOf(RemoteConfig.CT_LUCKYSPIN_TEST_GROUP, RemoteConfig.CT_LUCKYSPIN_DF_GROUP);
        LuckyspinItemData.SetUserGroup(luckyspin);
        LuckyspinRouletteData.SetUserGroup(luckyspin);

        int megabox = GroupOf(RemoteConfig.CT_MEGABOX_TEST_GROUP, RemoteConfig.CT_MEGABOX_DF_GROUP);
        StepUpBoxRewardData.SetUserGroup(megabox);
        SubStepUpRewardData.SetUserGroup(megabox);

        int piggybank = GroupOf(RemoteConfig.CT_PIGGYBANK_TEST_GROUP, RemoteConfig.CT_PIGGYBANK_DF_GROUP);
        PiggybankRVData.SetUserGroup(piggybank);
        PiggybankIAPData.SetUserGroup(piggybank);
    }

    private static int GroupOf(string testKey, string defaultKey) => Choose(testKey, defaultKey).RemoteConfigAsInt();

    /// <summary>
    /// Returns the key, not its value; callers convert it to int or float themselves.
    /// </summary>
    private static string Choose(string testKey, string defaultKey) => IsTestGroup ? testKey : defaultKey;

    private sealed class Answer
    {
        /// <summary>
        /// False until Init has run, which means the default keys.
        /// </summary>
        public bool IsTestGroup { get; set; }
    }
}
