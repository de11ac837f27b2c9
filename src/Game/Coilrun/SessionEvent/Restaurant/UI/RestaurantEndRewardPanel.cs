using System.Numerics;
using Engine;
using Engine.Motion;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>The player's place at the end of the race, and what it wins.</summary>
public sealed class RestaurantEndRewardPanel : RestaurantEndRewardPanel_Base
{
    private const float PopTime = 1; // seconds

    /// <summary>Set by the template.</summary>
    public RankRewardUI RankRewardUI { get; init; } = null!;

    /// <param name="rank">From 1.</param>
    /// <param name="rewardData">None for a place that wins nothing.</param>
    public void Init(int rank, RewardUIModel? rewardData)
    {
        TMP_Rank.Value = $"#{rank}";
        Pop(RTF_Rank);
        GO_Reward.SetActive(rewardData is not null);
        if (rewardData is null) return;
        RankRewardUI.SetView(rewardData);
        Pop(GO_Reward.Transform);
    }

    private static void Pop(Transform part)
    {
        part.LocalScale = Vector3.Zero;
        part.ScaleTo(1, PopTime).Ease(EEase.OutBack);
    }
}
