using Coilrun.Lobby;
using Ostrel.Statics;
using Ostrel.Util;

namespace Samples.Coilrun.Lobby;

internal sealed class HomeViewSample() : Sample<HomeView>("Lobby/HomeView")
{
    protected override void Fill(HomeView view)
    {
        view.Init(new HomeViewContext(
            static _ => { }, static (_, slot) => ObjectUtil.OpenView<SideButton>("UI/Kit/SideButton", slot), static () => true));
        view.Refresh(isFirstAttempt: false);
        foreach (var type in new[] { ELobbyButtonType.LeaderBoard, ELobbyButtonType.Piggybank, ELobbyButtonType.Luckyspin })
            view.OpenButton(type, true, static () => { });
    }
}
