using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Attendance.UI;

/// <summary>Lets each day with coins show more of them than the one before, and each day with gems.</summary>
internal sealed class RewardPiles
{
    private int _coinRewardCount;
    private int _gemRewardCount;

    /// <summary>The picture of the next reward, or none where it has one of its own.</summary>
    public Picture? Next(EPublicRewardType type) => type switch
    {
        EPublicRewardType.Coin_Fixed => RewardUIModel.GetCoinIcon(++_coinRewardCount),
        EPublicRewardType.Gem => RewardUIModel.GetGemIcon(++_gemRewardCount),
        _ => null,
    };
}
