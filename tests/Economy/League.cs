using Coilrun.GlobalReward;
using Coilrun.LeaderBoard;
using Engine;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>The league of somebody who looks at the ranking after each match, and closes a day when he comes back after it.</summary>
internal sealed class League
{
    private const int SeasonDays = 7;

    private LeaderBoardRankingInfo? _ranking; // none in the pause between two seasons
    private DateTime _begin;

    public ELeaderBoardGrade Grade { get; private set; }

    /// <summary>The best one that he ever was in.</summary>
    public ELeaderBoardGrade Highest { get; private set; }

    public int Rank => _ranking?.PlayerRank ?? 0;

    private static int PauseDays => DataBase.Get<LeaderBoardConfig>(LeaderBoardConfig.RESTART_TIME_DAY)!.value;

    /// <summary>Pays for the last day when it is over, and begins the next one.</summary>
    public void Visit(DateTime now)
    {
        if (_ranking is { } ranking && now < ranking.DueDate) return;
        bool isPromoted = false;
        if (_ranking is not null)
        {
            _ranking.UpdateRanking(now);
            PayPlace();
            isPromoted = _ranking.IsEnablePromote();
            _ranking = null;
        }

        int day = (now.Date - _begin).Days;
        if (day >= SeasonDays && day < SeasonDays + PauseDays) return;
        if (day >= SeasonDays) (_begin, Grade) = (now.Date, ELeaderBoardGrade.Bronze);
        else if (isPromoted) Grade++;
        if (Grade > Highest) Highest = Grade;
        _ranking = new LeaderBoardRankingInfo(Grade, now.Date.AddDays(1));
    }

    /// <param name="place">The player's in the match.</param>
    /// <param name="now">When it ended.</param>
    public void AddMatch(int place, DateTime now)
    {
        if (_ranking is null || LeaderBoardScoreData.GetScoreData(place) is not { } row) return;
        _ranking.AddPlayerScore(Host.Current.Chance.Range(row.min_score, row.max_score + 1));
        _ranking.UpdateRanking(now);
    }

    private void PayPlace()
    {
        int group = LeaderBoardGradeData.GetData(Grade)!.ranking_group;
        foreach (var row in LeaderBoardRankingData.GetDataList(group, Rank) ?? [])
        {
            if (row.is_single_reward) Pay(row.RewardType, row.identifier);
            else foreach (var one in LeaderBoardRewardData.GetDataList(row.identifier) ?? []) Pay(one.RewardType, one.value);
        }

        static void Pay(ELeaderBoardRewardType type, int value) => GlobalRewardManager.Instance.GetReward(
            GlobalRewardInst.CreateCommonReward(LeaderBoardUtil.GetGlobalRewardType(type), value), new SourceInfo(ECurrencySource.LeaderBoard));
    }
}
