using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>A race for who eats most. There is none yet.</summary>
public sealed class RestaurantEventManager : SingletonBase<RestaurantEventManager>
{
    /// <summary>True when a race begins: the lobby presents its button.</summary>
    public bool TryStartLive() => false;

    /// <summary>Shows what the race has to tell whoever comes home.</summary>
    /// <param name="onDone">Called when it is told, or at once when there is nothing.</param>
    public void CheckEndLive(Action onDone) => onDone();

    /// <summary>A match begins: the end of the race waits for the next visit home.</summary>
    public void StopLiveTimeCheck()
    {
    }
}
