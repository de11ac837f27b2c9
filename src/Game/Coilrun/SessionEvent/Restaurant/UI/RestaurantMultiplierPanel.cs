using Ostrel.UI;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>The ladder of multipliers with the player's step, and the time left.</summary>
public sealed class RestaurantMultiplierPanel : RestaurantMultiplierPanel_Base
{
    /// <summary>Set by the template like what follows.</summary>
    public MultiplierLadder Ladder { get; init; } = null!;

    public Countdown Time { get; init; } = null!;

    public void Init(IReadOnlyList<float> multiplierDatas, int activeIndex, Func<TimeSpan> getRemainingLiveTime)
    {
        Ladder.Init(multiplierDatas);
        Ladder.Show(activeIndex);
        Time.Begin(getRemainingLiveTime);
    }
}
