using System.Text.Json.Serialization;
using Coilrun.Skin;
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.FreeSkinTrial;

/// <summary>Lets players try a skin in some of their matches. Afterwards they may keep it.</summary>
public sealed partial class FreeSkinTrialManager : SingletonBase<FreeSkinTrialManager>
{
    private static readonly LogClassPrinter Printer = new("FreeSkinTrialManager", "#c86bd6");
    private static readonly SaveFile<Counts> SavedCounts = new("cr_p_ft");

    private Counts? _counts;
    private FreeSkinTrialGoupData? _pickFreeSkinData;

    // Since the game was opened or a skin was tried last.
    private int _localAttemptCount;

    /// <summary>Brings the item into every match. For developers only.</summary>
    public bool IsActiveFreeSkinItem { get; set; }

    private Counts Saved => _counts ??= Load();

    public void Init() => _ = Saved;

    /// <summary>Whether the item that brings the skin may appear in the match that begins.</summary>
    public bool CheckTrial()
    {
        if (RemoteConfig.FT_ITEM_ACTIVE.RemoteConfigAsInt() != 1) return Refuse("무료스킨체험 리모트기능이 꺼져있습니다.");
        var (begun, now) = (Saved.LastRefresh.Date, User.LocalNow);
        // A day from the future was begun while the clock was wrong, and would last until then.
        if (now < begun || now > begun.AddDays(1).AddHours(RemoteConfig.DC_RESET_HOUR.RemoteConfigAsInt()))
        {
            (Saved.DailyTrials, Saved.LastRefresh) = (0, now);
            Save();
        }

        int most = RemoteConfig.FT_ITEM_DAY_COUNT.RemoteConfigAsInt();
        if (Saved.DailyTrials >= most) return Refuse($"오늘 최대 체험횟 수 {most} 이상 체험했습니다.");
        int needed = (Saved.IsFirstTrial ? RemoteConfig.FT_ITEM_ATTEMPT_FIRST : RemoteConfig.FT_ITEM_ATTEMPT).RemoteConfigAsInt();
        Printer.Log("CheckTrial", $"필요한 도전횟수 : {needed}");
        if (needed == 0) return true;
        Printer.Log("CheckTrial", $"앱을 킨직후 도전횟수 : {_localAttemptCount}");
        return _localAttemptCount % needed == 0 || Refuse("아직 도전 횟수를 만족하지못했습니다.");
    }

    /// <summary>Counts a match that begins.</summary>
    public void SetLocalAttemptCountUp() => _localAttemptCount++;

    /// <summary>Draws the skin to try, or none when there is no other than the worn one.</summary>
    public SkinItem? GetRandomSkinItem(int equipSkinID)
    {
        _pickFreeSkinData = FreeSkinTrialData.GetRandomSkinData(
            RemoteConfig.FT_ITEM_SKINGROUP.RemoteConfigAsInt(), UserDataManager.Stage.StageNumber, equipSkinID);
        Printer.Log("GetRandomSkinItem", $"선별된 무료체험스킨 ID : {_pickFreeSkinData?.skin_id}");
        return _pickFreeSkinData is null ? null : SkinManager.Instance.GetSkinItem(_pickFreeSkinData.skin_id);
    }

    /// <summary>Counts a skin that is tried on.</summary>
    public void SetDailyTrialCountUp()
    {
        Saved.DailyTrials++;
        Saved.IsFirstTrial = false;
        _localAttemptCount = 0;
        Printer.Log("SetDailyTrialCountUp", $"오늘 스킨 체험한 횟수 : {Saved.DailyTrials}");
        Save();
    }

    private static bool Refuse(string reason)
    {
        Printer.Log("CheckTrial", reason);
        return false;
    }

    private static Counts Load()
    {
        var counts = SavedCounts.Load();
        if (counts.LastRefresh == DateTime.MinValue) counts.LastRefresh = User.LocalNow;
        return counts;
    }

    private void Save() => SavedCounts.Save(Saved);

    private sealed class Counts
    {
        /// <summary>When the day of the count began.</summary>
        [JsonPropertyName("fs_k_t_r_d")]
        public DateTime LastRefresh { get; set; }

        /// <summary>Skins tried on that day.</summary>
        [JsonPropertyName("fs_k_t_t_c")]
        public int DailyTrials { get; set; }

        /// <summary>He hasn't tried any yet.</summary>
        [JsonPropertyName("fs_k_f_t")]
        public bool IsFirstTrial { get; set; } = true;

        /// <summary>How often he was asked whether he wants to keep one.</summary>
        [JsonPropertyName("fs_k_o_p_c")]
        public int OffersShown { get; set; }
    }
}
