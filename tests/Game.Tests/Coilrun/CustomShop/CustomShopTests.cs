/*
 * Brings a player to the custom shop just as the feed shop is due, and checks that the guide leads
 * him in and lets go of him when he walks away. The constructor does the common part: it enters
 * the lobby after two matches, as many as the remote value asks for, opens the tab and keeps the
 * feed button for the tests.
 */
using Coilrun.CustomShop;
using Coilrun.FeedShop;
using Coilrun.Lobby;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.CustomShop;

/// <summary>The feed shop opens.</summary>
public sealed class CustomShopTests : IDisposable
{
    private readonly GameRun _run = new(remote: new Dictionary<string, string> { ["FS_ATTEMPT"] = "2" });
    private readonly CustomMenuButton _feed;

    public CustomShopTests()
    {
        GameRun.EnterLobbyAfter(matches: 2);
        _run.Run(5);
        // Still locked after five seconds in the lobby, so the unlocking is yet to come when the
        // tab is pressed.
        Assert.False(CustomShopManager.Instance.IsUnlocked(ECustomType.Feed));
        Press(_run.Host.FindAll<LobbyMenuButton>().Single(static tab => tab.Type == ELobbyButtonType.CustomShop));
        _feed = _run.Host.FindAll<CustomMenuButton>().Single(static button => button.Type == ECustomType.Feed);
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void A_guide_leads_the_player_there()
    {
        _run.RunUntil(() => FocusOverlayHelper.IsTarget(_feed.SceneObject), 10);
        Press(_feed);

        Assert.Contains(_run.Host.FindAll<FeedShopView>(), static view => view.IsActiveAndEnabled);
        // The press that the guide asked for must also end it.
        Assert.False(FocusOverlayHelper.IsTarget(_feed.SceneObject));
        Assert.Empty(_run.Errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Who_leaves_meanwhile_is_not_held_by_the_guide(double seconds)
    {
        // Leaving after one second and after five catches the guide at different moments; neither
        // may leave an overlay on another tab.
        _run.Run(seconds);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop);
        _run.Run(5);
        Assert.False(FocusOverlayHelper.IsActive);

        LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop);
        // The guide was cut short, yet the shop has to be open to him when he comes back.
        Press(_feed);
        Assert.Contains(_run.Host.FindAll<FeedShopView>(), static view => view.IsActiveAndEnabled);
    }

    private static void Press(Component view) => view.GetInChildren<Button>()!.Click();
}
