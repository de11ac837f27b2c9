/*
 * Keeps the running missions and the chapter progress, from loading to saving. Init loads the
 * save; until then Show, Hide and Save do nothing. AddMission ties a mission to
 * GlobalEventManager, whose calls raise its progress and mark the data as changed. CompleteMission
 * pays, RemoveMission unties the mission and notes its ID, and Refresh fills the free places with
 * the chapter's next ones, or has the chapter reward fetched when none are left. _missionDict
 * holds the missions at work and _data what is stored; Save copies the first into the second.
 */
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.GlobalEvent;
using Coilrun.Lobby;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Mission;

/// <summary>Small goals, three at a time. Whoever has finished all of a chapter wins its skin or box, and the next one begins.</summary>
public sealed partial class MissionManager : SingletonBase<MissionManager>
{
    private const string KEY_SHOW_COUNT = "k_ms_v_s_c";

    private static readonly LogClassPrinter Printer = new("MissionManager", "#111132");
    private static readonly SaveFile<MissionSaveData> Saved = new("mi_sa_da", ESaveStyle.Plain);

    /// <summary>
    /// Keeps the order in which missions were added. The list shows them in it, and the save stores
    /// it.
    /// </summary>
    private readonly OrderedDictionary<int, MissionInst> _missionDict = [];
    private MissionSaveData _data = new();
    /// <summary>
    /// Something has changed since the last save that succeeded.
    /// </summary>
    private bool _dirty;
    private bool _isInited;

    /// <summary>Off while all data is deleted.</summary>
    public bool EnableSave { get; set; } = true;

    /// <summary>A reward is waiting.</summary>
    public bool IsClaimMission => _missionDict.Values.Any(static mission => mission.IsDone);

    /// <summary>Bonus chapters count, too.</summary>
    public int CompletedChapterCount => _data.Chapter + _data.BonusChapter - 1;

    /// <summary>0 until the player has taken his first reward, then 1.</summary>
    public int CompletedMissionViewShowCount
    {
        get => Host.Current.Preferences.GetInt(KEY_SHOW_COUNT);
        private set
        {
            Host.Current.Preferences.Set(KEY_SHOW_COUNT, value);
            // Written at once, because this count isn't part of _data and Save doesn't cover it.
            Host.Current.Preferences.Flush();
        }
    }

    private static int LastChapter => MissionChapterData.LastChapter;

    /// <summary>
    /// One past the last chapter stands for the bonus chapters: with 10 on the road, 11 leads
    /// there. Null if the tables have no row for it.
    /// </summary>
    private IMissionChapterData? CurrentChapter =>
        _data.Chapter > LastChapter ? CurrentBonusChapter : MissionChapterData.GetData(_data.Chapter);

    // The table may have had more rows when this was saved.
    private IMissionChapterData? CurrentBonusChapter =>
        MissionBonusChapterData.GetDataList() is { Count: > 0 } rows ? rows[_data.BonusOrder % rows.Count] : null;

    public void Init()
    {
        if (_isInited) return;
        Load();
        // Only after Load, whose AddMission reports progress: a Save in between would be refused.
        _isInited = true;
        // Saves on pausing and on coming back alike; the second does nothing if nothing has
        // changed.
        Host.Current.PauseChanged += _ => Save();
        LobbyManager.Instance.Add(ELobbyButtonType.Mission, new MissionTab());
        Printer.Log("Init", "미션 매니저 초기화 완료");
    }

    /// <summary>Writes what has changed since the last time.</summary>
    public void Save()
    {
        if (!_isInited || !EnableSave || !_dirty) return;
        if (_data.CompletedID.Count == 0 && _missionDict.Count == 0)
        {
            Printer.Log("Save", "저장할 데이터가 없습니다.");
            return;
        }

        // IDList and Progress belong together by place, so both are taken from the dictionary in
        // the same order.
        _data.IDList = [.. _missionDict.Keys];
        _data.Progress = [.. _missionDict.Values.Select(static mission => mission.CurrentProgress)];
        // A failed save leaves the data marked as changed, and the next call tries again.
        _dirty = !Saved.Save(_data);
        if (!_dirty) Printer.Log("Save", "저장 완료");
    }

    public void SkipOnboardingForCheat() => CompletedMissionViewShowCount = 1;

    private void Load()
    {
        _data = Saved.Load();
        // The road may have been longer.
        _data.Chapter = Math.Min(_data.Chapter, LastChapter + 1);
        // Zip stops at the shorter list, so the progress is padded with zeros: three IDs with one
        // stored value still give three missions, the last two at 0. IDs that the table no longer
        // has, or that come twice, are passed over.
        foreach (var (id, progress) in _data.IDList.Zip(_data.Progress.Concat(Enumerable.Repeat(0L, _data.IDList.Count))))
        {
            if (!MissionData.Contains(id)) Printer.Log("Load", $"{id} 데이터가 없습니다.");
            else if (!_missionDict.ContainsKey(id)) AddMission(MissionData.GetData(id)!, progress);
        }

        Printer.Log("Load", "미션 데이터 Load에 성공했습니다.");
    }

    // Fills up the missions, or ends a chapter that has none left.
    private void Refresh()
    {
        if (CurrentChapter is not { } chapter)
        {
            Printer.Error("RefreshData", $"{_data.Chapter}챕터의 데이터가 없습니다.");
        }
        else if (MissionData.GetDataList(chapter.MissionGroup) is not { Count: > 0 } rows)
        {
            Printer.Error("RefreshData", $"MissionGroup: {chapter.MissionGroup} 미션 그룹 데이터가 없습니다.");
        }
        else
        {
            // CompletedID keeps finished missions from coming back, and the dictionary keeps
            // running ones from being added twice.
            var open = rows.Where(row => !_data.CompletedID.Contains(row.unique_id) && !_missionDict.ContainsKey(row.unique_id));
            // Takes only as many as there are free places: with a maximum of 3 and two running,
            // one is added. ToList settles the choice before AddMission changes the dictionary
            // that the filter reads.
            foreach (var row in open.Take(MissionView.MAX_MISSION_COUNT - _missionDict.Count).ToList()) AddMission(row, 0);
            RefreshChapter();
            RefreshView(chapter, rows);
        }

        // Also after an error above, so that a mission just completed is stored.
        Save();
    }

    private void AddMission(MissionData row, long startProgress)
    {
        var mission = new MissionInst(row, startProgress, OnRefreshProgress);
        _missionDict.Add(mission.ID, mission);
        // An accumulating mission is told the total and replaces its progress; any other is told
        // the step and adds it.
        GlobalEventManager.AddListner(
            mission.MissionType, KeyOf(mission), row.is_accum, row.is_accum ? mission.RefreshProgress : mission.AddProgress);
        // The total may have grown before the mission began, so the saved progress is replaced
        // right away. A total of 7 with a goal of 5 is cut to 5, and the mission starts out done.
        if (row.is_accum) mission.RefreshProgress(GlobalEventManager.GetAccumValue(mission.MissionType));
        _dirty = true;
        Printer.Log("AddMission", $"ID: {mission.ID} 미션이 추가되었습니다.");
        AnalyticsHelper.Mission.SendEvent_Mission_TaskStart(mission.Group, mission.ID);
    }

    private void RemoveMission(MissionInst mission)
    {
        _missionDict.Remove(mission.ID);
        _data.CompletedID.Add(mission.ID);
        GlobalEventManager.RemoveListner(mission.MissionType, KeyOf(mission));
        _dirty = true;
        Printer.Log("RemoveMission", $"ID: {mission.ID} 미션이 삭제되었습니다.");
    }

    /// <summary>
    /// Adding and removing a listener must use the same key, or a finished mission would go on
    /// listening.
    /// </summary>
    private static string KeyOf(MissionInst mission) => $"{mission.ID}";

    private void OnRefreshProgress()
    {
        _dirty = true;
        // A match that is booked while the program ends comes after the last pause.
        if (Host.Current.HasQuit) Save();
    }

    // Told where on the screen the reward flies off.
    private void CompleteMission(MissionInst mission, Vector3 position)
    {
        // A second tap on a mission that is already gone must not pay again.
        if (!_missionDict.ContainsKey(mission.ID)) return;
        Pay(mission, position);
        Printer.Log("CompleteMission", $"ID:{mission.ID} 미션을 완료합니다.");
        // Before Refresh, which needs the free place and the noted ID to pick the next mission.
        RemoveMission(mission);
        Refresh();
        _missionView?.ActivePanelGuide(false);
        if (CompletedMissionViewShowCount == 0)
        {
            CompletedMissionViewShowCount = 1;
            LobbyManager.Instance.GuideHome();
        }

        AnalyticsHelper.Mission.SendEvent_Mission_TaskComplete(mission.Group, mission.ID);
    }

    private static void Pay(MissionInst mission, Vector3 position)
    {
        var source = new SourceInfo(ECurrencySource.Mission, "Mission", mission.ID);
        // Whatever isn't gems is paid as coins, in the amount settled when the mission was
        // created.
        if (mission.RewardType == EMissionRewardType.Gem) Payout.GiveGems(mission.RewardValue, source, position);
        else Payout.GiveCoins(mission.RewardValue, source, position);
    }

    // The missions of the next bonus chapter can be done again.
    private void ResetBonusMission()
    {
        // After the last row it starts over: with 3 rows, 2 is followed by 0. An empty table gives
        // 0, too, and the next line returns.
        if (_data.BonusOrder >= MissionBonusChapterData.GetDataList().Count) _data.BonusOrder = 0;
        if (CurrentBonusChapter is not { } chapter || MissionData.GetDataList(chapter.MissionGroup) is not { Count: > 0 } rows) return;
        // Only this chapter's IDs are forgotten; the other finished missions stay noted.
        _data.CompletedID.RemoveAll(id => rows.Exists(row => row.unique_id == id));
    }

    // For developers: begins all missions anew.
    private void Reset()
    {
        // Must precede Clear, since the keys of the listeners come from the missions in the
        // dictionary.
        foreach (var mission in _missionDict.Values) GlobalEventManager.RemoveListner(mission.MissionType, KeyOf(mission));
        _missionDict.Clear();
        _data = new MissionSaveData();
        CompletedMissionViewShowCount = 0;
        // Read before Hide, which lets go of the list. Show then opens it in the same place, and
        // its Refresh adds the first missions.
        var screen = _missionView?.Transform.Parent;
        Hide();
        Show(screen);
    }
}
