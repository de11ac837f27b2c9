using Coilrun.Lobby;
using Ostrel.Statics;

namespace Samples.Coilrun.Lobby;

internal sealed class LobbyViewSample() : Sample<LobbyView>("Lobby/LobbyView")
{
    public static readonly LobbyViewContext Context = new(
        static _ => true, static _ => 0, static _ => { }, static type => type == ELobbyButtonType.CustomShop,
        new MenuBalloonContext(static _ => false, static _ => { }));

    private static readonly ELobbyButtonType[] Unlocked =
        [ELobbyButtonType.Shop, ELobbyButtonType.CustomShop, ELobbyButtonType.Home, ELobbyButtonType.Mission];

    protected override void Fill(LobbyView view)
    {
        view.Init([.. Unlocked, ELobbyButtonType.Talent], Context);
        view.FocusButton(ELobbyButtonType.Home);
        foreach (var type in Unlocked) view.OpenButton(type, true, static () => { });
    }
}
