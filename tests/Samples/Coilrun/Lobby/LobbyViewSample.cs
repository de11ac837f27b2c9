using Coilrun.Lobby;
using Ostrel.Statics;

namespace Samples.Coilrun.Lobby;

internal sealed class LobbyViewSample() : Sample<LobbyView>("Lobby/LobbyView")
{
    public static readonly LobbyViewContext Context = new(
        static _ => true, static _ => { }, static type => type == ELobbyButtonType.CustomShop,
        new MenuBalloonContext(static _ => false, static _ => { }));

    protected override void Fill(LobbyView view)
    {
        view.Init(
            [ELobbyButtonType.Shop, ELobbyButtonType.CustomShop, ELobbyButtonType.Home, ELobbyButtonType.Mission, ELobbyButtonType.Talent],
            Context);
        view.FocusButton(ELobbyButtonType.Home);
        foreach (var type in new[] { ELobbyButtonType.Home, ELobbyButtonType.Shop, ELobbyButtonType.CustomShop, ELobbyButtonType.Mission })
            view.OpenButton(type, true, static () => { });
    }
}
