using System.Numerics;
using System.Text.Json.Serialization;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Attendance;

/// <summary>The track beside the board. It counts every claimed day, missed ones or not, and some counts bring a reward.</summary>
public sealed class ProgressPanelModel
{
    private const string PROGRESS_PANEL_SAVE_DATA = "po_pa_sa_da";

    private static readonly SaveFile<SaveData> Saved = new(PROGRESS_PANEL_SAVE_DATA, ESaveStyle.Plain);
    private static readonly LogClassPrinter Printer = new("ProgressPanelModel", "#fff8dc");

    private List<ATDProgressPanelData> _rewardDatas = [];
    private SaveData _state = new();
    private ReceiveRewardEvent? _receiveReward;

    /// <summary>The days that were claimed on this track.</summary>
    public int CumulativeDay => _state.CumulativeDay;

    /// <summary>The days that were claimed on all tracks together.</summary>
    public int TotalDay => _state.TotalDay;

    public int ReceiveDay => CumulativeDay;

    /// <summary>The day of the last reward.</summary>
    public int MaxReceiveDay => _rewardDatas[^1].reward_day;

    /// <summary>In the order of their days.</summary>
    public IReadOnlyList<ATDProgressPanelData> Rewards => _rewardDatas;

    public void Init(ReceiveRewardEvent receiveReward)
    {
        Load();
        CheckLastGroup();
        _receiveReward = receiveReward;
    }

    /// <summary>Brings the next track when the last reward of this one was taken; after the last that of the remote configuration.</summary>
    public void CheckLastGroup()
    {
        ReadRewards();
        // Who left the game just before his last reward still has it to come.
        if (CumulativeDay < MaxReceiveDay || CanClaimRewardToday()) return;
        int next = _state.Group + 1;
        _state.Group = next > ATDProgressPanelData.LastGroup ? GetRecycleGroup() : next;
        _state.ReceivedDays.Clear();
        _state.CumulativeDay = 0;
        Save();
        ReadRewards();
    }

    /// <summary>The count brings a reward that wasn't taken yet.</summary>
    public bool CanClaimRewardToday()
    {
        if (FindReward() is null) return false;
        bool isReceived = _state.ReceivedDays.Contains(CumulativeDay);
        Printer.Log("CanClaimRewardToday", isReceived ? $"{CumulativeDay} 일 보상을 이미 받았습니다." : $"{CumulativeDay} 일 보상날에 해당합니다.");
        return !isReceived;
    }

    /// <summary>Pays the reward of the count. Ask <see cref="CanClaimRewardToday"/> before.</summary>
    /// <param name="doneCallback">Called when the player has seen it.</param>
    public void ReceiveReward(Vector3 currencyPos, Action doneCallback)
    {
        if (FindReward() is not { } row || _receiveReward is null)
        {
            doneCallback();
            return;
        }

        var source = new SourceInfo(ECurrencySource.Attendance, "Progress", row.id);
        _receiveReward(new AttendanceReward(source, row.RewardType, row.reward_value, currencyPos), doneCallback);
        AnalyticsHelper.Attendance.SendEvent_Atdprogress_Reward(row.reward_day, row.reward_type, row.reward_value);
        _state.ReceivedDays.Add(row.reward_day);
        Save();
    }

    /// <summary>To be called when a day was claimed.</summary>
    public void UpdateCumulativeData()
    {
        _state.TotalDay++;
        _state.CumulativeDay++;
        Printer.Log("UpdateCumulativeData", $"다음 장기보상 받을날을 갱신합니다 _cumulativeDay : {CumulativeDay}");
        Save();
    }

    public ERewardState GetRewardState(int day)
    {
        if (_state.ReceivedDays.Contains(day)) return ERewardState.CompleteReceived;
        return day == CumulativeDay ? ERewardState.CanReceived : ERewardState.CantReceived;
    }

    private static int GetRecycleGroup()
    {
        int group = RemoteConfig.ATD_LONG_RECYCLE_GROUP.RemoteConfigAsInt();
        if (ATDProgressPanelData.HasGroup(group)) return group;
        Printer.Error(
            "CheckLastGroup",
            $"ATDProgressPanelData 의 그룹중 RemoteConfig 의 ATD_LONG_RECYCLE_GROUP : {group} 그룹에 해당하는 그룹이 없습니다. "
            + "리사이클 그룹을 ATDProgressPanelData 의 그룹중 가장 첫번째 그룹으로 초기화 합니다.");
        return ATDProgressPanelData.FirstGroup;
    }

    private ATDProgressPanelData? FindReward() => _rewardDatas.Find(row => row.reward_day == CumulativeDay);

    private void ReadRewards()
    {
        if (ATDProgressPanelData.GetDatas(_state.Group) is not { } rows)
        {
            _state.Group = ATDProgressPanelData.FirstGroup;
            Save();
            rows = ATDProgressPanelData.GetDatas(_state.Group)!;
        }

        _rewardDatas = rows;
    }

    private void Load()
    {
        bool isNew = !Saved.Exists;
        _state = Saved.Load();
        if (isNew) Save();
        else Printer.Log("Load", "SaveData 데이터 로드 완료");
    }

    private void Save()
    {
        if (Saved.Save(_state)) Printer.Log("Save", "SaveData 데이터 저장 완료");
    }

    private sealed class SaveData
    {
        [JsonRequired]
        public int Group { get; set; } = ATDProgressPanelData.FirstGroup;

        [JsonRequired]
        public int CumulativeDay { get; set => field = Math.Max(0, value); }

        [JsonRequired]
        public List<int> ReceivedDays { get; init; } = [];

        /// <summary>Older files know only the days of one track.</summary>
        public int TotalDay { get => Math.Max(field, CumulativeDay); set; }
    }
}
