using Coilrun.Lobby;
using Ostrel.UIv2;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>Leads from the lobby to the race. It has no template yet, so it never shows.</summary>
public sealed class RestaurantPopupButton : UIBase
{
    public SideButton Body { get; init; } = null!;

    public void Init(Action onClick, Func<TimeSpan> getRemainingLiveTime, Func<int> getPlayerRank) =>
        _ = (onClick, getRemainingLiveTime, getPlayerRank);

    public void RefreshRankText()
    {
    }

    /// <summary>Lets the points of a match fly into the button.</summary>
    /// <param name="spawnEffectCount">How many icons fly.</param>
    /// <param name="oncePlayScore">What rises from the button after them.</param>
    /// <param name="doneCallback">Called exactly once, at once when the button can't be seen or is hidden meanwhile.</param>
    public void ShowIconEffect(int spawnEffectCount, int oncePlayScore, Action? doneCallback) => doneCallback?.Invoke();
}
