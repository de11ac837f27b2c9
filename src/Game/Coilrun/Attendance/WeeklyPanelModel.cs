using System.Numerics;
using System.Text.Json.Serialization;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Attendance;

/// <summary>The board of seven days: which one the player is on, and what he took of it.</summary>
public sealed class WeeklyPanelModel
{
    private const string WEEKLY_PANEL_SAVE_DATA = "we_pa_sa_da";

    private static readonly SaveFile<SaveData> Saved = new(WEEKLY_PANEL_SAVE_DATA, ESaveStyle.Plain);
    private static readonly LogClassPrinter Printer = new("WeeklyPanelModel", "#fff8dc");

    private Dictionary<int, List<ATDWeeklyPanelData>> _rewardDatas = [];
    private SaveData _state = new();
    private ReceiveRewardEvent? _receiveReward;

    /// <summary>The day that is claimed next, from 1; 8 when the board is done and the next one not yet there.</summary>
    public int ReceiveDay => _state.ReceiveDay;

    /// <summary>
    /// The day of the week for the open board. It stays while the player looks at it: what he was offered before midnight he may
    /// take after it.
    /// </summary>
    public int Today { get; private set; }

    public void Init(ReceiveRewardEvent receiveReward)
    {
        Load();
        CheckLastGroup();
        ReadToday();
        _receiveReward = receiveReward;
    }

    public void ReadToday() => Today = AttendanceTimeTracker.GetDaysSinceStart();

    /// <summary>Brings the next board when this one is done; after the last that of the remote configuration.</summary>
    public void CheckLastGroup()
    {
        if (_state.ReceiveDay > ATDWeeklyPanelData.LAST_REWARD_DAY)
        {
            int next = _state.Group + 1;
            Begin(next > ATDWeeklyPanelData.LastGroup ? RemoteConfig.ATD_SHOT_RECYCLE_GROUP.RemoteConfigAsInt() : next);
        }

        ReadRewards();
    }

    /// <summary>The rewards of a day of this board, or none.</summary>
    public IReadOnlyList<ATDWeeklyPanelData>? GetRewards(int day) => _rewardDatas.GetValueOrDefault(day);

    /// <summary>The coins that a video brings on the next day.</summary>
    public int GetBonusCoin() => GetRewards(ReceiveDay)?[0].bonus_value ?? 0;

    /// <summary>The day is today's, and wasn't taken yet.</summary>
    public bool IsClaimable(int day) => Today == ReceiveDay && day == ReceiveDay;

    public bool IsNextClaimable(int day) => day == ReceiveDay;

    public ERewardState GetRewardState(int day)
    {
        if (_state.ReceivedDays.Contains(day)) return ERewardState.CompleteReceived;
        return IsClaimable(day) ? ERewardState.CanReceived : ERewardState.CantReceived;
    }

    /// <summary>Pays the next day. Call <see cref="UpdateReceiveData"/> right after it.</summary>
    /// <param name="doneCallback">Called when the player has seen its last reward.</param>
    public void ReceiveReward(Vector3 currencyPos, bool isDouble, ERewardedPlacement placement, Action doneCallback)
    {
        if (GetRewards(ReceiveDay) is not { } rows || _receiveReward is null)
        {
            Printer.Error("ReceiveReward", $"{_state.Group} 그룹에 {ReceiveDay} 일 보상이 없습니다.");
            doneCallback();
            return;
        }

        foreach (var row in rows)
        {
            var source = new SourceInfo(ECurrencySource.Attendance, "Daily", row.id);
            var reward = new AttendanceReward(source, row.RewardType, row.reward_value, currencyPos, isDouble, placement);
            _receiveReward(reward, row == rows[^1] ? doneCallback : null);
            AnalyticsHelper.Attendance.SendEvent_Atdweekly_Reward(row.reward_day, row.reward_type, row.reward_value, _state.Group);
        }
    }

    /// <summary>To be called when the next day was taken.</summary>
    public void UpdateReceiveData()
    {
        _state.ReceivedDays.Add(ReceiveDay);
        _state.ReceiveDay++;
        Printer.Log("UpdateReceiveData", $"다음 단기보상 받을날을 갱신합니다 _receiveDay : {ReceiveDay}");
        Save();
    }

    /// <summary>The player missed days: he begins anew, on the board before this one.</summary>
    public void SetDataToUnDefence()
    {
        int before = _state.Group - 1;
        Begin(before < ATDWeeklyPanelData.FirstGroup ? ATDWeeklyPanelData.SecondGroup : before);
        ReadRewards();
    }

    private void Begin(int group)
    {
        _state.Group = group;
        _state.ReceivedDays.Clear();
        _state.ReceiveDay = ATDWeeklyPanelData.START_REWARD_DAY;
        Save();
    }

    private void ReadRewards()
    {
        _rewardDatas = ATDWeeklyPanelData.GetDatas(_state.Group);
        if (_rewardDatas.Count > 0) return;
        Printer.Error("ReadRewards", $"ATDWeeklyPanelData 에 {_state.Group} 그룹이 없습니다. 첫번째 그룹으로 초기화 합니다.");
        _state.Group = ATDWeeklyPanelData.FirstGroup;
        Save();
        _rewardDatas = ATDWeeklyPanelData.GetDatas(_state.Group);
    }

    private void Load()
    {
        bool isNew = !Saved.Exists;
        _state = Saved.Load();
        if (isNew) Save();
        else Printer.Log("Load", $"WeeklyPanelModel 데이터 로드, _group:{_state.Group}, _receiveDay:{ReceiveDay}");
    }

    private void Save()
    {
        if (Saved.Save(_state)) Printer.Log("Save", $"WeeklyPanelModel 데이터 저장, _group:{_state.Group}, _receiveDay:{ReceiveDay}");
    }

    private sealed class SaveData
    {
        [JsonRequired]
        public int Group { get; set; } = ATDWeeklyPanelData.FirstGroup;

        [JsonRequired]
        public int ReceiveDay
        {
            get;
            set => field = Math.Clamp(value, ATDWeeklyPanelData.START_REWARD_DAY, ATDWeeklyPanelData.LAST_REWARD_DAY + 1);
        }
        = ATDWeeklyPanelData.START_REWARD_DAY;

        [JsonRequired]
        public List<int> ReceivedDays { get; init; } = [];
    }
}
