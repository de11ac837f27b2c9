/*
 * Tests the consent to web indexing with and without a service behind it. Without one, no view of
 * it may show and questions must be answered at once. With one, StartWith boots the game on a
 * Service that keeps the answer, and Press clicks a button of the consent view, so that the tests
 * can compare answer, coins and settings switch.
 */
using Coilrun;
using Coilrun.Lobby;
using Coilrun.Setting;
using Coilrun.UserData;
using Coilrun.WebIndexing;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Players;
using Services;
using Services.WebIndexing;

namespace Game.Tests.Coilrun.WebIndexing;

/// <summary>It sleeps, but what would wake with a service is whole.</summary>
public sealed class WebIndexingTests
{
    [Fact]
    public void A_player_sees_nothing_of_it_and_nobody_waits_for_an_answer()
    {
        using var run = new GameRun();
        GameRun.EnterLobbyAfter(matches: 30);
        run.Run(5);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop);
        Look();
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        Look();
        SettingManager.Instance.ShowSettingView();
        Look();

        int answers = 0;
        var web = WebIndexingManager.Instance;
        // No time passes between the calls and the count, so all four must call back immediately.
        // A caller that waits for the answer would otherwise hang.
        foreach (var ask in new Action<Action?>[] { web.ShowAgreeView, web.CancelAgree, web.TryAgree, web.TryDisagree }) ask(() => answers++);
        Assert.Equal((4, false), (answers, WebIndexingManager.IsWebIndexingOptIn));
        Look();
        Assert.Empty(run.Errors);

        void Look()
        {
            run.Run(1);
            Assert.Empty(run.Host.Canvases.FindActive<ConsentView>());
            Assert.Empty(run.Host.Canvases.FindActive<WebIndexingButton>());
            Assert.Empty(run.Host.Canvases.FindActive<WebIndexingToggleOptionView>());
        }
    }

    [Fact]
    public void The_first_yes_is_paid_and_no_later_one()
    {
        var service = new Service();
        using var host = StartWith(service);
        int bonus = RemoteConfig.BD_REWARD_VALUE.RemoteConfigAsInt();

        // Closing the view is no answer: HasAgreed stays null, nothing is paid, and the bonus is
        // still open for the next yes.
        Assert.Equal((null, 0), Answer("BTN_Close"));
        Assert.Equal((true, bonus), Answer("BTN_Agree"));
        Assert.Equal((false, bonus), Answer("BTN_Disagree"));
        // The purse holds one bonus after yes, no and yes again; a no takes nothing back.
        Assert.Equal((true, bonus), Answer("BTN_Agree"));

        (bool? HasAgreed, long Coins) Answer(string button)
        {
            int answers = 0;
            WebIndexingManager.Instance.Show(isOpenFromShop: false, () => answers++);
            Press(host, button);
            Assert.Equal((1, 0), (answers, host.Canvases.FindActive<ConsentView>().Count));
            return (service.HasAgreed, UserDataManager.Wallet.Coin);
        }
    }

    [Fact]
    public void The_switch_in_the_settings_moves_only_with_the_answer()
    {
        var service = new Service();
        using var host = StartWith(service);
        SettingManager.Instance.ShowSettingView();
        host.Run(1);
        var toggle = host.Canvases.FindActive<WebIndexingToggleOptionView>().Single().Get<Toggle>()!;
        toggle.IsOn = true;
        // Switching on just opens the question, and the toggle falls back until it is answered.
        Assert.False(toggle.IsOn);
        Press(host, "BTN_Agree");
        Assert.Equal((true, true), (service.HasAgreed, toggle.IsOn));
        toggle.IsOn = false;
        // Switching off asks nothing: without any press the service has the no a second later.
        host.Run(1);
        Assert.Equal((false, false), (service.HasAgreed, toggle.IsOn));
    }

    private static Host StartWith(IWebIndexing service)
    {
        var host = TestHost.Start();
        Boot.Start(new OutsideServices { WebIndexing = service });
        // The game needs some time to reach its first field. It is stepped by whole seconds, 20 at
        // most, and the host is returned even if no field has come.
        for (int second = 0; second < 20 && GameFlowManager.Instance.FieldManager is null; second++) host.Run(1);
        return host;
    }

    private static void Press(Host host, string button)
    {
        // Gives the view a second to open before the click and another to close after it. Single
        // fails if there is no view or more than one.
        host.Run(1);
        var view = host.Canvases.FindActive<ConsentView>().Single();
        view.SceneObject.GetAllInChildren<Button>().Single(one => one.Name == button).Click();
        host.Run(1);
    }

    private sealed class Service : IWebIndexing
    {
        public bool IsSupported => true;

        /// <summary>
        /// Null until the first answer, which tells "not asked yet" from a no.
        /// </summary>
        public bool? HasAgreed { get; private set; }

        public void Start()
        {
        }

        public void NotifyConsentShown()
        {
        }

        public bool OptIn() => (HasAgreed = true).Value;

        /// <summary>
        /// The assigned value is false, so it is negated: like OptIn, this reports success with
        /// true.
        /// </summary>
        public bool OptOut() => !(HasAgreed = false).Value;
    }
}
