using Coilrun;
using Coilrun.Lobby;
using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Game.Tests.Coilrun.Lobby;

/// <summary>Plays any feature of the lobby.</summary>
internal sealed class StandIn : ILobbyTab, ILobbyOffer
{
    private SideButton? _button;

    public bool IsUnlocked { get; init; }

    public bool HasNews { get; init; } = true;

    /// <summary>For a feature at the side: there is something to enter.</summary>
    public bool HasButton { get; set; } = true;

    public bool IsShown { get; private set; }

    /// <summary>What it was asked to show first.</summary>
    public object? Identifier { get; private set; }

    public void Show(RectTransform screen, object? identifier) => (IsShown, Identifier) = (true, identifier);

    public void Hide() => IsShown = false;

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone) =>
        HasButton ? _button ??= ObjectUtil.OpenView<SideButton>("UI/Kit/SideButton", parent) : null;
}
