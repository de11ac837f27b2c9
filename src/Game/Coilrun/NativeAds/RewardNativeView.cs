using System.Numerics;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.NativeAds;

/// <summary>A television with a poster, below what the player has earned.</summary>
public sealed class RewardNativeView : RewardNativeView_Base
{
    private const float SCALE_TV_DURATION = 1; // seconds
    private const float SCALE_SNAKE_DURATION = 0.5f;
    private const float FoldedTv = 0.1f;

    /// <summary>How large the television is while it unfolds, and stays.</summary>
    public Curve LargeScaleCurve { get; init; } = null!;

    /// <summary>The same while a race takes most of its room.</summary>
    public Curve NormalScaleCurve { get; init; } = null!;

    /// <summary>Where it hangs during a race.</summary>
    public Vector2 PlaceInRace { get; init; }

    public void Show(bool isRestaurantEventActive)
    {
        if (isRestaurantEventActive) ((RectTransform)Transform).AnchoredPosition = PlaceInRace;
        var size = isRestaurantEventActive ? NormalScaleCurve : LargeScaleCurve;
        Transform.LocalScale = Vector3.Zero;
        GO_Tv.Transform.LocalScale = new Vector3(FoldedTv);
        SceneObject.SetActive(true);
        Transform.ScaleTo(1, SCALE_SNAKE_DURATION).Ease(EEase.OutBack).OnDone(() => Tween.Number(
            0, 1, SCALE_TV_DURATION, share => GO_Tv.Transform.LocalScale = new Vector3(size.Evaluate(share))).TiedTo(this));
    }
}
