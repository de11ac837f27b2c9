using Coilrun.Lobby;
using Ostrel.Statics;

namespace Samples.Coilrun.Lobby;

internal sealed class LobbyViewSample() : Sample<LobbyView>("Lobby/LobbyView")
{
    protected override void Fill(LobbyView view) => view.Init(128, LocaleKey.STAGE_TYPE_DIAMONDLAND, static () => { });
}
