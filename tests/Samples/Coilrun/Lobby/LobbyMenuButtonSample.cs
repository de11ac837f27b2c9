/*
 * Fills a lobby menu button for missions with the context of LobbyViewSample, then opens and
 * focuses it.
 */
using Coilrun.Lobby;
using Ostrel.Statics;

namespace Samples.Coilrun.Lobby;

internal sealed class LobbyMenuButtonSample() : Sample<LobbyMenuButton>("Lobby/LobbyMenuButton")
{
    protected override void Fill(LobbyMenuButton view)
    {
        view.Init(ELobbyButtonType.Mission, LobbyViewSample.Context);
        view.Open(true, static () => { });
        view.Focus(1);
    }
}
