using Ostrel.Util;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>The winter season, when baubles lie in the arena. There is none yet.</summary>
public sealed class ChristmasEventManager : SingletonBase<ChristmasEventManager>
{
    public bool IsLive { get; }

    /// <summary>Shows what the event sells. It isn't there yet.</summary>
    public void ShowShopView()
    {
    }

    /// <param name="onDone">Called when the pass is closed, or at once when there is none.</param>
    public void ShowPassView(Action? onDone) => onDone?.Invoke();
}
