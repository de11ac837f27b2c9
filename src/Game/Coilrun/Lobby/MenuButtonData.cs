using Engine;
using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>One tab of the bar, as content describes it.</summary>
public sealed class MenuButtonData : Component
{
    public ELobbyButtonType Type { get; init; }

    /// <summary>Something points at it from its opening until the player has been there.</summary>
    public bool UseGuide { get; init; }

    /// <summary>That guide darkens all else and waits until the player follows it.</summary>
    public bool UseGuideWithDim { get; init; }

    /// <summary>It has a speech balloon, at <c>Lobby/MenuBalloon</c>.</summary>
    public bool UseBalloon { get; init; }
}
