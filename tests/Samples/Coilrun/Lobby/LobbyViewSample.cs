/*
 * Fills the lobby view with a tab for each entry of the menu button config, focuses home and then
 * opens all tabs but the last.
 */
using Coilrun.Lobby;
using Engine;
using Ostrel.Statics;

namespace Samples.Coilrun.Lobby;

internal sealed class LobbyViewSample() : Sample<LobbyView>("Lobby/LobbyView")
{
    /// <summary>
    /// The menu button and shop balloon samples use it too; its answers are constant, except the
    /// one that is true for CustomShop alone.
    /// </summary>
    public static readonly LobbyViewContext Context = new(
        static _ => true, static _ => 0, static _ => { }, static type => type == ELobbyButtonType.CustomShop,
        new MenuBalloonContext(static _ => false, static _ => { }));

    protected override void Fill(LobbyView view)
    {
        // The last one still has its lock.
        ELobbyButtonType[] tabs =
            [.. Host.Current.Content.Get<MenuButtonConfig>("Lobby/MenuButtonConfig")!.MenuButtonDataList.Select(static tab => tab.Type)];
        view.Init(tabs, Context);
        view.FocusButton(ELobbyButtonType.Home);
        foreach (var type in tabs[..^1]) view.OpenButton(type, true, static () => { });
    }
}
