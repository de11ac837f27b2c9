using Coilrun.LeaderBoard.UI;
using Coilrun.Lobby;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.LeaderBoard;

/// <summary>
/// The weekly league. A season has seven days, each with a ranking of its own: who ends one near the top is paid and rises to the
/// next grade. Then it rests, and begins anew.
/// </summary>
public sealed partial class LeaderBoardManager : SingletonBase<LeaderBoardManager>, ILobbyOffer
{
    private const int WEEK_DAYS = 7;
    private const string PATH_LEADER_BOARD_BUTTON = "LeaderBoard/LeaderBoardButton";

    private static readonly LogClassPrinter Printer = new("LeaderBoardManager", "#999999");
    private static readonly SaveFile<LeaderBoardState> Saved = new("le_bo_in_da");

    private readonly LeaderBoardState _state = Saved.Load();
    private bool _initiated;
    private LeaderBoardRankingInfo? _rankingInfo; // none while the league is off, or not reached yet
    private LeaderBoardButton? _leaderBoardButton;

    /// <summary>Seasons that the player has joined.</summary>
    public int ResetCount => _state.ResetCount;

    /// <summary>When the last day of the season ends.</summary>
    public DateTime ExpireDate => _state.StartDate.AddDays(WEEK_DAYS);

    /// <summary>When the next season can begin.</summary>
    public DateTime RestartDate =>
        ExpireDate.AddDays(DataBase.Get<LeaderBoardConfig>(LeaderBoardConfig.RESTART_TIME_DAY)?.value ?? 0);

    bool ILobbyFeature.IsUnlocked => ResetCount > 0;

    public void Init()
    {
        LobbyManager.Instance.Add(ELobbyButtonType.LeaderBoard, this);
        // One that has begun goes on before he comes home: the last match may still owe him points.
        if (_state.Ranking.Count > 0) Activate();
    }

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone)
    {
        Activate();
        // It was begun while the clock was wrong, and would stand still until then.
        if (_rankingInfo is not null && _state.StartDate.Date > User.LocalNow.Date) ResetData();
        if (_rankingInfo is null)
        {
            Printer.Log("ShowButton", "Not Activated");
            return null;
        }

        if (_leaderBoardButton.IsGone())
        {
            _leaderBoardButton = ObjectUtil.OpenView<LeaderBoardButton>(PATH_LEADER_BOARD_BUTTON, parent);
            _leaderBoardButton?.Init(() => ShowLeaderBoard(EEnterType.Manual_Entry), static () => LobbyManager.Instance.IsQuiet);
        }

        RefreshButton();
        return _leaderBoardButton?.Body;
    }

    /// <summary>Lets the button count down to what comes next: the end of the day, or of the pause.</summary>
    public void RefreshButton()
    {
        if (_leaderBoardButton.IsGone() || _rankingInfo is not { } ranking) return;
        if (_state.IsJoined) _leaderBoardButton.Refresh(true, ranking.DueDate, () => ShowLeaderBoard(EEnterType.Auto_Entry));
        else _leaderBoardButton.Refresh(false, RestartDate, BeginNextSeason);
    }

    /// <summary>Gives the player points for a match. They count when he next sees the ranking.</summary>
    /// <param name="rank">His place in the match, from 1.</param>
    /// <returns>The points, or -1 when there is no league.</returns>
    public int AddPlayerScore(int rank)
    {
        if (_rankingInfo is null) return -1;
        var row = LeaderBoardScoreData.GetScoreData(rank);
        int score = row is null ? 0 : Host.Current.Chance.Range(row.min_score, row.max_score + 1);
        _rankingInfo.AddPlayerScore(score);
        Save();
        return score;
    }

    private static DateTime AtResetHour(DateTime date) => date.Date.AddHours(RemoteConfig.DC_RESET_HOUR.RemoteConfigAsInt());

    // When the player comes home for the first time, or before. What the remote configuration says then holds for the whole run.
    private void Activate()
    {
        if (_initiated || UserDataManager.Stage.TotalAttempt < RemoteConfig.LB_UNLOCK_ATTEMPT.RemoteConfigAsInt()) return;
        _initiated = true;
        if (RemoteConfig.LB_ON.RemoteConfigAsInt() != 1)
        {
            Printer.Log("Load", "리모트 off로 데이터를 초기화하지 않습니다.");
            return;
        }

        if (_state.Ranking.Count == 0)
        {
            Printer.Log("Load", "저장된 바이너리 데이터가 없어 초기화합니다.");
            ResetData();
            return;
        }

        // The hour at which days begin may have changed.
        _state.StartDate = AtResetHour(_state.StartDate);
        _state.DueDate = AtResetHour(_state.DueDate);
        _rankingInfo = new LeaderBoardRankingInfo(_state);
    }

    private void BeginNextSeason()
    {
        ResetData();
        RefreshButton();
    }

    // Its days count from the reset hour before now, so the first one is shorter than the others.
    private void ResetData()
    {
        var now = User.LocalNow;
        var start = AtResetHour(now);
        _state.StartDate = start > now ? start.AddDays(-1) : start;
        (_state.IsJoined, _state.Day, _state.RewardCountInDay) = (true, 1, 0);
        _state.ResetCount++;
        _rankingInfo = new LeaderBoardRankingInfo(ELeaderBoardGrade.Bronze, _state.StartDate.AddDays(1));
        AnalyticsHelper.SendCustomEvent_Leaderboard_Start(ResetCount);
        Save();
    }

    private void Save()
    {
        _rankingInfo?.Save(_state);
        Saved.Save(_state);
    }
}
