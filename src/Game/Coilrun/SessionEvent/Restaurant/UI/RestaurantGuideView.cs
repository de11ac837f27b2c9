using Ostrel.UIv2;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>Tells what the race is about. It has no template yet, so it never opens.</summary>
public sealed class RestaurantGuideView : UIBase
{
    /// <param name="onTapToContinue">The player has read it.</param>
    /// <param name="multiplierDatas">What the points of a match are multiplied with, step by step.</param>
    public void Init(Action onTapToContinue, IReadOnlyList<float> multiplierDatas) => _ = (onTapToContinue, multiplierDatas);
}
