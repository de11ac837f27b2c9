using Engine;
using Ostrel.Statics;

namespace Coilrun.SessionEvent;

/// <summary>What the lobby needs to know of an event.</summary>
public interface IEventInLobby
{
    /// <summary>The place of its button.</summary>
    ELobbyButtonType ButtonType { get; }

    bool IsVisible();

    bool IsJoined();

    /// <summary>Its button, made when first asked for.</summary>
    IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone);

    /// <summary>Shows the event without being asked, if it has something to offer.</summary>
    /// <param name="closeCallback">Called exactly once, when the offer is over.</param>
    void AutoOffer(Action closeCallback);
}
