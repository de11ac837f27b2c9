using Coilrun.Field;
using Coilrun.GlobalReward;
using Coilrun.LeaderBoard.UI;
using Coilrun.Profile;
using Coilrun.SkinShop;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.LeaderBoard;

/// <summary>The ranking of the day, and the ladder of grades.</summary>
public sealed partial class LeaderBoardManager
{
    private const string PATH_LEADER_BOARD_VIEW = "LeaderBoard/LeaderBoardView";
    private const string PATH_LEADER_BOARD_GRADE_VIEW = "LeaderBoard/LeaderBoardGradeView";

    private LeaderBoardView? _leaderBoardView;
    private Action? _onHidden;
    private LeaderBoardGradeView? _leaderBoardGradeView;

    /// <summary>Opens the ranking of the day.</summary>
    /// <param name="enterType">Why.</param>
    /// <param name="result">The ranking of the match that brought points.</param>
    /// <param name="doneCallback">Called once: when the player has left it, or at once when there is nothing to see.</param>
    public void ShowLeaderBoard(EEnterType enterType, RankingView? result = null, Action? doneCallback = null) =>
        ShowLeaderBoard(enterType, result, isPromoted: false, doneCallback);

    /// <summary>Closes the ranking. Whoever waits for it goes on.</summary>
    public void HideLeaderBoard()
    {
        if (_leaderBoardView.IsGone()) return;
        TemporaryViewHelper.FadeAway(_leaderBoardView);
        _leaderBoardView = null;
        Save();
        RefreshButton();
        var onHidden = _onHidden;
        _onHidden = null;
        onHidden?.Invoke();
    }

    private static Dictionary<int, List<LeaderBoardRankingData>>? GetRankingDataDict(ELeaderBoardGrade grade)
    {
        if (LeaderBoardGradeData.GetData(grade) is not { } row)
            Printer.Error("GetRankingDataDict", $"{grade}등급에 해당하는 등급 데이터가 없습니다.");
        else if (LeaderBoardRankingData.GetRankDict(row.ranking_group) is not { Count: > 0 } ranks)
            Printer.Error("GetRankingDataDict", $"{grade}등급에 해당하는 데이터가 없습니다.");
        else
            return ranks;
        return null;
    }

    // Coins that grow with the player stand there as he would get them now.
    private static List<LeaderBoardRankingData>? GetShownRewards(List<LeaderBoardRankingData>? rewards) =>
        rewards is [{ is_single_reward: true } row] ? [row.WithAmount((int)CreateReward(row.RewardType, row.identifier).Value)] : rewards;

    // A ladder that lacks a rung isn't shown in part.
    private static List<GradeRewardInfo> GetBestRewardInfoList()
    {
        var infos = new List<GradeRewardInfo>();
        foreach (var grade in Enum.GetValues<ELeaderBoardGrade>().Where(static grade => grade != ELeaderBoardGrade.Unknown))
        {
            if (LeaderBoardGradeData.GetData(grade) is not { } row
                || LeaderBoardRankingData.GetDataList(row.ranking_group, 1) is not [var best, ..] rewards)
            {
                Printer.Error("GetBestRewardInfoList", $"{grade}등급에 해당하는 데이터가 없습니다.");
                return [];
            }

            int count = best.is_single_reward ? best.identifier : rewards.Count;
            infos.Add(new GradeRewardInfo(grade, best.RewardType, row.promotion_rank, count));
        }

        return infos;
    }

    private static ProfileInst? GetProfile(LeaderBoardRanker ranker) => ranker.IsPlayer
        ? PlayerInfoManager.Instance.ProfileInst
        : PlayerInfoManager.Instance.CreateProfileInst(ranker.SkinID, ranker.FrameID, ranker.SkinType);

    private static void ShowBestRewardInfo(ELeaderBoardGrade grade, RectTransform rtf, RectTransform parentTF) =>
        ShowRewardInfo(grade, 1, rtf, parentTF);

    // Tells in a bubble beside the first rectangle what is in the box of a rank. It hangs in the second.
    private static void ShowRewardInfo(ELeaderBoardGrade grade, int rank, RectTransform rtf, RectTransform parentTF)
    {
        if (GetRankingDataDict(grade)?.GetValueOrDefault(rank) is [{ is_single_reward: false } box, ..]
            && LeaderBoardRewardData.GetDataList(box.identifier) is { } rows)
            GlobalRewardManager.Instance.ShowInfoPopup([.. rows.Select(CreateReward)], rtf, parentTF);
    }

    private void ShowLeaderBoard(EEnterType enterType, RankingView? result, bool isPromoted, Action? doneCallback)
    {
        if (FindShownRanking() is not { } ranking || ObjectUtil.OpenView<LeaderBoardView>(PATH_LEADER_BOARD_VIEW) is not { } view)
        {
            doneCallback?.Invoke();
            return;
        }

        (_leaderBoardView, _onHidden) = (view, doneCallback);
        var before = (Player: ranking.Player.Clone(), Rank: ranking.PlayerRank);
        // Whoever has been paid for his place keeps it until the day is closed.
        if (_state.RewardCountInDay == 0) ranking.UpdateRanking(User.LocalNow);
        var rewards = GetRankingDataDict(ranking.Grade);
        view.Init(new LeaderBoardViewContext
        {
            EnterType = enterType,
            Result = result,
            IsPromoted = isPromoted,
            Day = _state.Day,
            Grade = ranking.Grade,
            PromotionRank = ranking.GetPromotionRank(),
            DueDate = ranking.DueDate,
            PrePlayer = before.Player,
            PreRank = before.Rank,
            NewPlayer = ranking.Player,
            NewRank = ranking.PlayerRank,
            Ranking = ranking.Ranking,
            GetProfile = GetProfile,
            GetRankingDataList = rank => GetShownRewards(rewards?.GetValueOrDefault(rank)),
            ShowRewardInfo = (rank, rtf, parentTF) => ShowRewardInfo(ranking.Grade, rank, rtf, parentTF),
            Hide = HideLeaderBoard,
            ShowGradeView = () => ShowGradeView(closed: null, hideCallback: null),
            CloseDay = OnCloseDaily,
            AddMinutes_Cheat = BuildSetting.IS_DEV ? AddMinutes : null,
            AddScore_Cheat = BuildSetting.IS_DEV ? ranking.AddPlayerScore : null,
        });
    }

    private LeaderBoardRankingInfo? FindShownRanking()
    {
        if (_rankingInfo is null) Printer.Log("ShowLeaderBoard", "Not Activated");
        else if (!_leaderBoardView.IsGone()) Printer.Log("ShowLeaderBoard", "리더보드창이 이미 활성화 되어 있습니다.");
        else if (_state.IsJoined) return _rankingInfo;
        return null;
    }

    /// <param name="closed">The day after which it comes by itself; none when the player asks for it.</param>
    /// <param name="hideCallback">Called once: when it has gone, or at once when it can't open.</param>
    private void ShowGradeView(ClosedDay? closed, Action? hideCallback)
    {
        if (_rankingInfo is not { } ranking || !_leaderBoardGradeView.IsGone())
        {
            hideCallback?.Invoke();
            return;
        }

        _leaderBoardGradeView = ObjectUtil.OpenView<LeaderBoardGradeView>(PATH_LEADER_BOARD_GRADE_VIEW, missing: hideCallback);
        _leaderBoardGradeView?.Init(new LeaderBoardGradeViewContext
        {
            IsAuto = closed is not null,
            GradeRewardInfoList = GetBestRewardInfoList(),
            Day = closed?.Day ?? _state.Day,
            Grade = closed?.Grade ?? ranking.Grade,
            Snake = SkinShopManager.Instance.GetEquippedSkinItem()?.Thumbnail,
            IsPromote = closed is { IsPromoted: true },
            ShowBounce = closed is null,
            ShowRewardInfo = ShowBestRewardInfo,
            Hide = () => HideGradeView(hideCallback),
        });
    }

    private void HideGradeView(Action? callback)
    {
        if (_leaderBoardGradeView.IsGone()) return;
        TemporaryViewHelper.FadeAway(_leaderBoardGradeView);
        _leaderBoardGradeView = null;
        callback?.Invoke();
    }

    // Lets time pass for the league, as if the season had begun so much earlier.
    private void AddMinutes(int minutes)
    {
        _state.StartDate = _state.StartDate.AddMinutes(-minutes);
        _rankingInfo?.AddMinutes(-minutes);
    }
}
