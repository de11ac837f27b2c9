using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>The piggy bank that fills while the player earns. There is none yet.</summary>
public sealed class PiggybankEventManager : SingletonBase<PiggybankEventManager>
{
    /// <summary>True when a new round begins: the lobby presents its button.</summary>
    public bool TryStartEvent() => false;

    /// <param name="onDone">Called when the offer is closed, or at once when none is due.</param>
    public void AutoOffer(Action onDone) => onDone();
}
