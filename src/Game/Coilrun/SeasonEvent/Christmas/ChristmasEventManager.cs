using Ostrel.Util;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>The winter season, when baubles lie in the arena. There is none yet.</summary>
public sealed class ChristmasEventManager : SingletonBase<ChristmasEventManager>
{
    public bool IsLive { get; }
}
