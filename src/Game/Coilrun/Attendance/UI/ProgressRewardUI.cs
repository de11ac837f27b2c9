using System.Globalization;
using System.Numerics;
using Engine;
using Engine.Motion;

namespace Coilrun.Attendance.UI;

/// <summary>A day of the track that brings a reward.</summary>
public sealed class ProgressRewardUI : ProgressRewardUI_Base
{
    private const float DotScale = 2;
    private const float DotTime = 0.15f; // seconds

    /// <summary>Set by the template.</summary>
    public RewardUI Reward { get; init; } = null!;

    public int RewardDay { get; private set; }

    /// <summary>From where its coins fly.</summary>
    public Vector3 RewardUIPoint => Reward.RewardPoint;

    /// <param name="data">What it shows.</param>
    /// <param name="isLastReward">The one that the whole track leads to.</param>
    /// <param name="showInfo">Tells what the reward is.</param>
    public void SetView(RewardUIModel data, bool isLastReward, Action<RewardUI> showInfo)
    {
        RewardDay = data.RewardDay;
        TMP_RewardDay.Value = RewardDay.ToString(CultureInfo.InvariantCulture);
        IMG_Halo.SceneObject.SetActive(isLastReward);
        IMG_Gradation.SceneObject.SetActive(data.StateType == ERewardState.CanReceived);
        IMG_Check.SceneObject.SetActive(data.StateType == ERewardState.CompleteReceived);
        Reward.SetView(data, null, showInfo);
    }

    /// <summary>The track has reached it.</summary>
    public void StartReadySequence(Action doneCallback) =>
        IMG_Dot.ScaleTo(DotScale, DotTime).Loop(ELoop.Yoyo, 2).OnDone(doneCallback);

    public void StartReceiveSequence(Action doneCallback)
    {
        Transform.SetAsLastSibling();
        StampShow.Press(IMG_Check, doneCallback);
    }
}
