using System.Numerics;
using Engine.Motion;

namespace Coilrun.NativeAds;

/// <summary>A television with a poster, below what the player has earned.</summary>
public sealed class RewardNativeView : RewardNativeView_Base
{
    private const float SCALE_TV_DURATION = 1; // seconds
    private const float SCALE_SNAKE_DURATION = 0.5f;
    private const float FoldedTv = 0.1f;

    /// <summary>How the television unfolds.</summary>
    public Curve LargeScaleCurve { get; init; } = null!;

    public void Show()
    {
        Transform.LocalScale = Vector3.Zero;
        GO_Tv.Transform.LocalScale = new Vector3(FoldedTv);
        SceneObject.SetActive(true);
        Transform.ScaleTo(1, SCALE_SNAKE_DURATION).Ease(EEase.OutBack)
            .OnDone(() => GO_Tv.Transform.ScaleTo(1, SCALE_TV_DURATION).Ease(LargeScaleCurve));
    }
}
