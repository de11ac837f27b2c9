/*
 * Initialises the shop balloon with the balloon part of the LobbyViewSample context, then shows
 * it.
 */
using Coilrun.Lobby;

namespace Samples.Coilrun.Lobby;

internal sealed class MenuBalloon_ShopSample() : Sample<MenuBalloon_Shop>("Lobby/MenuBalloon/MenuBalloon_Shop")
{
    protected override void Fill(MenuBalloon_Shop view)
    {
        view.Init(LobbyViewSample.Context.Balloon);
        view.Show();
    }
}
