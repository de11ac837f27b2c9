using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.StepUp;

/// <summary>A gift of today's ladder, with coins that grow with the player settled.</summary>
/// <param name="id">Names it to the reports.</param>
/// <param name="rewardType">What it is.</param>
/// <param name="rewardValueMax">The most that it can be.</param>
/// <param name="rewardValueMin">The least.</param>
/// <param name="rvCount">How many videos it takes. 0 is free.</param>
public sealed class StepUpRewardInst(
    int id, EStepUpRewardType rewardType, long rewardValueMax, long rewardValueMin, int rvCount)
{
    private Action<RectTransform>? _showGuide;

    public int ID => id;

    public EStepUpRewardType RewardType => rewardType;

    public long RewardValueMax => rewardValueMax;

    public long RewardValueMin => rewardValueMin;

    public int RVCount => rvCount;

    public void SetGuide(Action<RectTransform> showGuide) => _showGuide = showGuide;

    /// <summary>Points at the button that takes it, if somebody wants to.</summary>
    public void ShowGuide(RectTransform rtf) => _showGuide?.Invoke(rtf);
}
