using Coilrun.Lobby;

namespace Samples.Coilrun.Lobby;

internal sealed class LobbyViewSample() : Sample<LobbyView>("Lobby/LobbyView")
{
    protected override void Fill(LobbyView view) => view.Init(static () => { });
}
