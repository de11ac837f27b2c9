using Engine;

namespace Coilrun.Lobby;

/// <summary>A feature that is entered by a button at the side of the lobby.</summary>
public interface ILobbyOffer : ILobbyFeature
{
    /// <summary>Its button, made when first asked for. None while there is nothing to enter.</summary>
    /// <param name="parent">Where it belongs.</param>
    /// <param name="isEnterDone">Whether the lobby is the player's by now.</param>
    IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone);
}
