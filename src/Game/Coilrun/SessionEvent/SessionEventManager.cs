/*
 * Holds the list of lobby events, set once without duplicates, and finds one by its button type.
 */
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent;

/// <summary>All events of this run.</summary>
public sealed class SessionEventManager : SingletonBase<SessionEventManager>
{
    private IReadOnlyList<IEventInLobby>? _sessionEventControllers;

    /// <summary>Only the first call counts.</summary>
    public void Initialize(IEnumerable<IEventInLobby> sessionEventControllers) =>
        _sessionEventControllers ??= [.. sessionEventControllers.Distinct()];

    /// <summary>
    /// Empty before Initialize, never null.
    /// </summary>
    public IReadOnlyList<IEventInLobby> GetEventControllers() => _sessionEventControllers ?? [];

    /// <summary>
    /// Null when no event has this type; if several do, the first in the list wins.
    /// </summary>
    public IEventInLobby? GetEventController(ELobbyButtonType type) =>
        GetEventControllers().FirstOrDefault(controller => controller.ButtonType == type);
}
