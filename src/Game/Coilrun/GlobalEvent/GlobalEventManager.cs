using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.GlobalEvent;

/// <summary>Tells whoever counts them what the player does.</summary>
public sealed class GlobalEventManager : SingletonBase<GlobalEventManager>
{
    /// <summary>Something happened so many times.</summary>
    public event Action<EGlobalEventType, long>? Counted;

    public void AddCount(EGlobalEventType type, long amount = 1) => Counted?.Invoke(type, amount);
}
