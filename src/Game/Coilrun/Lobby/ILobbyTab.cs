using Engine.UI;

namespace Coilrun.Lobby;

/// <summary>A feature that is entered by the bar at the bottom of the lobby.</summary>
public interface ILobbyTab : ILobbyFeature
{
    /// <summary>Something waits there: the tab wears a red dot.</summary>
    bool HasNews { get; }

    /// <param name="screen">The place for its view.</param>
    /// <param name="identifier">What to show first, an enum or its name; none for the usual.</param>
    void Show(RectTransform screen, object? identifier);

    void Hide();
}
