/*
 * Supplies a race in progress to the restaurant samples. Multiplier describes the player's step on
 * the ladder, and Ranking builds a leaderboard from Cards, once for the present and, if asked,
 * once for the past. The scores also choose each card's look.
 */
using Coilrun;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.SessionEvent.Restaurant.UI;
using Coilrun.Skin;
using Ostrel.Statics;
using Samples.Coilrun.Profile;

namespace Samples.Coilrun.SessionEvent.Restaurant;

internal static class SampleRace
{
    /// <summary>
    /// Steps count from 0, so valid ones run from 0 to 4.
    /// </summary>
    public static readonly float[] Ladder = [1, 1.5f, 2, 3, 5];

    public static RestaurantMultiplierContext Multiplier(int step) => new()
    {
        MultiplierDatas = Ladder,
        ActiveIndex = step,
        OncePlayScore = 12_345,
        GetRemainingLiveTime = static () => new TimeSpan(0, 24, 31),
        ShowGuide = static () => { },
    };

    /// <summary>Best first, with the player in some place.</summary>
    public static IReadOnlyList<RankCardData> Cards(int playerRank)
    {
        // Names repeat after nine: ranks 1 and 10 are both Duke, and rank 9 wraps to Wilhelmina.
        string[] names = ["Wilhelmina", "Duke", "Nari", "Maximiliane", "Bo", "Lulu", "Tobi", "Pip", "Zoe"];
        // Scores fall from 24,766 at rank 1 to 1,320 at rank 20. A player rank outside 1 to 20
        // leaves the player out.
        return
        [
            .. Enumerable.Range(1, 20).Select(rank => rank == playerRank
                ? RankCardData.CreatePlayer(rank, 26_000 - (rank * 1234))
                : new RankCardData
                {
                    Rank = rank, Name = names[rank % names.Length], Score = 26_000 - (rank * 1234),
                    SkinType = EProfileItemType.Skin, SkinID = 100 + rank, FrameID = 1,
                }),
        ];
    }

    /// <summary>
    /// Without a past rank there are no past cards.
    /// </summary>
    public static RestaurantLeaderBoardViewContext Ranking(int rank, bool isOver = false, int? pastRank = null)
    {
        SkinManager.Instance.Init();
        // Score / 1234 comes to 21 minus the rank, so rank 1 gets look 20 and rank 20 gets look 1.
        // Rewards end after place 10; later places get null.
        return new RestaurantLeaderBoardViewContext
        {
            RankCards = Cards(rank),
            PastRankCards = pastRank is { } past ? Cards(past) : null,
            MultiplierDatas = Ladder,
            PlayerMultiplierIndex = 2,
            GetRemainingLiveTime = static () => new TimeSpan(0, 24, 31),
            IsOver = isOver,
            GetProfile = static card => SampleProfile.Of(card.Score / 1234),
            GetRewardData = static place => place switch
            {
                <= 3 => new RewardUIModel(ERewardState.CanReceived, EPublicRewardType.Box, 1, 0),
                <= 6 => new RewardUIModel(ERewardState.CanReceived, EPublicRewardType.Gem, 120, 0),
                <= 10 => new RewardUIModel(ERewardState.CanReceived, EPublicRewardType.Coin_Fixed, 123_456, 0),
                _ => null,
            },
            OnClose = static () => { },
            OnShowGuide = static () => { },
        };
    }
}
