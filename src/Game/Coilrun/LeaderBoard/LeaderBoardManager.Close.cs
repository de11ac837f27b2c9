/*
 * Closes a day of the league in a coroutine that starts from the ranking's CloseDay callback. It
 * pays the rewards for the player's place one by one, then moves the saved state on to the next
 * day. While the season lasts it shows the ladder of grades and reopens the ranking; otherwise it
 * only hides the ranking. ClosedDay keeps the old day and grade, because RenewData replaces them
 * before the ladder is shown.
 */
using System.Collections;
using Coilrun.GlobalReward;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.LeaderBoard;

/// <summary>The close of a day: rewards, next grade, next day.</summary>
public sealed partial class LeaderBoardManager
{
    private bool _isClosing;

    private static GlobalRewardInst CreateReward(LeaderBoardRewardData row) => CreateReward(row.RewardType, row.value);

    private static GlobalRewardInst CreateReward(ELeaderBoardRewardType type, int value) =>
        GlobalRewardInst.CreateCommonReward(LeaderBoardUtil.GetGlobalRewardType(type), value);

    private static void ShowReward(LeaderBoardRankingData row, Action done)
    {
        // A single reward carries its amount in identifier; otherwise identifier is the key of a
        // group of rows, given together.
        List<GlobalRewardInst> rewards = row.is_single_reward
            ? [CreateReward(row.RewardType, row.identifier)]
            : [.. (LeaderBoardRewardData.GetDataList(row.identifier) ?? []).Select(CreateReward)];
        var source = new SourceInfo(ECurrencySource.LeaderBoard);
        var box = LeaderBoardUtil.GetRewardBoxType(row.RewardType);
        if (rewards.Count == 0)
        {
            Printer.Error("Co_ShowRewardView", $"{row.identifier} 그룹의 보상 데이터가 없습니다.");
            done();
        }
        else if (box == ERewardBoxType.Unknown)
        {
            GlobalRewardManager.Instance.ShowRewardView(rewards, source, done);
        }
        else
        {
            GlobalRewardManager.Instance.ShowBoxOpenView(box, rewards, source, done);
        }
    }

    private void OnCloseDaily()
    {
        // A second call while the coroutine runs would pay and advance the day alongside it.
        if (_isClosing || _rankingInfo is not { } ranking) return;
        _isClosing = true;
        Printer.Log("OnCloseDaily", $"{_state.Day}일자 리더보드를 마감합니다.");
        var closed = new ClosedDay(_state.Day, ranking.Grade, ranking.IsEnablePromote());
        AnalyticsHelper.SendCustomEvent_Leaderboard_Day_Close((int)closed.Grade, closed.IsPromoted, closed.Day);
        App.Coroutine(Co_CloseDay(ranking, closed));
    }

    private IEnumerator Co_CloseDay(LeaderBoardRankingInfo ranking, ClosedDay closed)
    {
        yield return Co_ShowRewardView(ranking);
        RenewData(closed);
        if (_state.IsJoined)
        {
            yield return CoroutineWaiter.Call(done => ShowGradeView(closed, done));
            // ShowLeaderBoard opens nothing while a ranking is still up, so the old one must go
            // first.
            HideLeaderBoard();
            ShowLeaderBoard(EEnterType.Refresh_Day, result: null, closed.IsPromoted, doneCallback: null);
        }
        else
        {
            HideLeaderBoard();
            Printer.Log("CloseDay", $"운영 시간 [{ExpireDate}]이 지나 리더보드 비활성화.");
        }

        _isClosing = false;
    }

    // Each is counted before it is handed over: from then on it is sure to be paid, also when the game ends before the player has
    // seen it.
    private IEnumerator Co_ShowRewardView(LeaderBoardRankingInfo ranking)
    {
        int rank = ranking.PlayerRank;
        if (GetRankingDataDict(ranking.Grade)?.GetValueOrDefault(rank) is not { } rows)
        {
            Printer.Log("ShowRewardView", $"{rank}랭크에 보상이 없어 보상 연출을 스킵합니다.");
            yield break;
        }

        // With a saved count of 2, payment resumes at the third row. ShowLeaderBoard doesn't
        // update the ranking until the count is 0 again, so the rank stays the same.
        foreach (var row in rows.Skip(_state.RewardCountInDay))
        {
            _state.RewardCountInDay++;
            Save();
            yield return CoroutineWaiter.Call(done => ShowReward(row, done));
        }
    }

    // Days that passed without the player are skipped.
    private void RenewData(ClosedDay closed)
    {
        _state.RewardCountInDay = 0;
        // Closing day 2 when 4.3 days have passed since StartDate gives max(2, 4) + 1 = 5; at 2.1
        // days it gives 3.
        _state.Day = Math.Max(closed.Day, (int)(User.LocalNow - _state.StartDate).TotalDays) + 1;
        _state.IsJoined = _state.Day <= WEEK_DAYS;
        if (_state.IsJoined)
        {
            // IsPromoted is false when the next grade has no row, so this can't step off the
            // ladder.
            var grade = closed.IsPromoted ? closed.Grade + 1 : closed.Grade;
            _rankingInfo = new LeaderBoardRankingInfo(grade, _state.StartDate.AddDays(_state.Day));
        }

        Save();
    }
}
