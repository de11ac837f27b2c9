/*
 * Builds what the leaderboard samples show: a fixed list of grades and, through Day, a whole view
 * context. Day makes the rivals, puts the player in at his new rank with a score to match, and
 * keeps a copy of him with a lower score as his earlier self. Samples then change single values
 * with a with expression.
 */
using Coilrun.LeaderBoard;
using Ostrel.Core;
using Ostrel.Statics;
using Samples.Coilrun.Profile;

namespace Samples.Coilrun.LeaderBoard;

/// <summary>A day of the league with thirty rivals.</summary>
internal static class SampleLeague
{
    /// <summary>
    /// The player comes on top of these, so a ranking has 31 entries and newRank runs from 1 to 31.
    /// </summary>
    private const int Rivals = 30;
    private const int PromotionRank = 8;
    private const int CoinPrize = 28_800;

    /// <summary>What their best players win.</summary>
    public static IReadOnlyList<GradeRewardInfo> Grades { get; } =
    [
        new(ELeaderBoardGrade.Bronze, ELeaderBoardRewardType.Box_Bronze, -1, 1),
        new(ELeaderBoardGrade.Silver, ELeaderBoardRewardType.Box_Silver, 10, 1),
        new(ELeaderBoardGrade.Gold, ELeaderBoardRewardType.Box_Gold, 8, 2),
        new(ELeaderBoardGrade.Platinum, ELeaderBoardRewardType.Box_Platinum, 6, 1),
        new(ELeaderBoardGrade.Diamond, ELeaderBoardRewardType.Box_Diamond, 5, 3),
    ];

    /// <param name="enterType">Why it opens.</param>
    /// <param name="preRank">Where the player stood.</param>
    /// <param name="newRank">Where he stands now.</param>
    public static LeaderBoardViewContext Day(EEnterType enterType, int preRank, int newRank)
    {
        // Scores fall by 13 a place, from 412 for the first rival to 35 for the last.
        var ranking = Enumerable.Range(0, Rivals).Select(static i => new LeaderBoardRanker { NameID = i + 1, Score = 412 - (13 * i) }).ToList();
        var player = LeaderBoardRanker.CreatePlayer();
        // Five above the rival whose place he takes, which keeps the order as the gaps are 13:
        // rank 3 gives 386 + 5 = 391, under the 399 of rank 2.
        player.Score = newRank > Rivals ? 0 : ranking[newRank - 1].Score + 5;
        ranking.Insert(newRank - 1, player);
        // A clone, so that lowering its score leaves the player in the ranking as he is.
        var before = player.Clone();
        before.Score -= 28;
        // A missing table or rank yields null in the callback below.
        var rewards = LeaderBoardRankingData.GetRankDict(3);
        return new LeaderBoardViewContext
        {
            EnterType = enterType,
            Day = 4,
            Grade = ELeaderBoardGrade.Gold,
            PromotionRank = PromotionRank,
            DueDate = User.LocalNow.AddHours(17.5),
            PrePlayer = before,
            PreRank = preRank,
            NewPlayer = player,
            NewRank = newRank,
            Ranking = ranking,
            GetProfile = ranker => SampleProfile.Of(ranker.IsPlayer ? 0 : ranker.NameID),
            GetRankingDataList = rank => rewards?.GetValueOrDefault(rank)?.ConvertAll(static row =>
                row.RewardType == ELeaderBoardRewardType.Coin_StageBased ? row.WithAmount(CoinPrize) : row),
            ShowRewardInfo = static (_, _, _) => { },
            Hide = static () => { },
            ShowGradeView = static () => { },
            CloseDay = static () => { },
        };
    }
}
