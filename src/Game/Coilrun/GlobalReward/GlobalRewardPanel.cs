using System.Numerics;
using Coilrun.Util;
using Engine.Motion;
using Ostrel.UI;

namespace Coilrun.GlobalReward;

/// <summary>One reward of the reward view. It only keeps its place until it is shown.</summary>
public sealed class GlobalRewardPanel : GlobalRewardPanel_Base
{
    private const float BounceTime = 0.35f; // seconds

    public float BounceScale { get; init; } = 1.5f;

    public Curve BounceCurve { get; init; } = null!;

    public RewardCell Cell { get; init; } = null!;

    /// <param name="face">What it shows.</param>
    /// <param name="scale">How large.</param>
    /// <param name="landed">It has come to rest.</param>
    public void Show(RewardFace face, float scale, Action landed)
    {
        Cell.Show(face.Picture, face.Amount, face.Grade);
        Cell.Transform.LocalScale = new Vector3(scale);
        Cell.SceneObject.SetActive(true);
        StartRoutine(SimpleLerp.Co_BounceScale(Transform, new Vector3(BounceScale), BounceCurve, BounceTime, () =>
        {
            GO_FX.SetActive(true);
            landed();
        }));
    }
}
