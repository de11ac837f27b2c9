using Coilrun;
using Coilrun.Lobby;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Samples.Coilrun.Lobby;

/// <summary>Plays a feature of the lobby that isn't there yet.</summary>
/// <param name="picture">On its button at the side.</param>
public sealed class StandIn(string picture = "Icons/gift") : ILobbyTab, ILobbyOffer
{
    private SideButton? _button;

    public bool IsUnlocked { get; init; }

    public bool HasNews { get; init; } = true;

    /// <summary>For a feature at the side: there is something to enter.</summary>
    public bool HasButton { get; set; } = true;

    public bool IsShown { get; private set; }

    /// <summary>What it was asked to show first.</summary>
    public object? Identifier { get; private set; }

    /// <summary>Gives the lobby one of these for each button named.</summary>
    public static void AddAll(IEnumerable<string> types)
    {
        foreach (string type in types) LobbyManager.Instance.Add(Enum.Parse<ELobbyButtonType>(type), new StandIn());
    }

    public void Show(RectTransform screen, object? identifier) => (IsShown, Identifier) = (true, identifier);

    public void Hide() => IsShown = false;

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone)
    {
        if (!HasButton) return null;
        if (_button is not null) return _button;
        _button = ObjectUtil.OpenView<SideButton>("UI/Kit/SideButton", parent)!;
        _button.Caption.Locale = LocaleKey.MISSION;
        var image = new SceneObject("Picture", _button.Holder, place: new RectTransform()).Add<Image>();
        image.Picture = Host.Current.Content.Get<global::Engine.Overlay.Picture>(picture);
        return _button;
    }
}
