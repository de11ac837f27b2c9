using Coilrun.GlobalEvent;
using Coilrun.Lobby;
using Coilrun.Shop;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Lobby;

public sealed class LobbyTests : IDisposable
{
    private const string StartButton = "BTN_TapToStart";

    /// <summary>
    /// Reads and writes the same file as the lobby, by its name.
    /// </summary>
    private static readonly SaveFile<Dictionary<string, int>> SavedButtons = new("lobby_button_save");

    // They come so late that they don't show off in between.
    private static readonly Dictionary<string, string> Remote = new()
    {
        ["MISSION_ATTEMPT"] = "31",
        ["LS_UNLOCK_ATTEMPT"] = "31",
        ["SU_UNLOCK_ATTEMPT"] = "99",
        ["PB_UNLOCK_ATTEMPT"] = "99",
        ["ATD_UNLOCK_ATT_COUNT"] = "99",
        ["LB_UNLOCK_ATTEMPT"] = "31",
        ["LOBBY_TALENT_ICON_ON"] = "0",
    };

    private readonly string _folder = Directory.CreateTempSubdirectory("lobby-").FullName;
    private readonly GameRun _run;

    public LobbyTests() => _run = new GameRun(dataFolder: _folder, isGuided: true, remote: Remote);

    private static LobbyManager Lobby => LobbyManager.Instance;

    public void Dispose()
    {
        // The run goes first, as it still uses the folder.
        _run.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_new_player_sees_one_button_and_is_in_a_match_after_one_press()
    {
        Assert.Single(Buttons());
        _run.Press(StartButton);
        _run.Run(0.5);
        // Progress after half a second shows that the match really moves and wasn't merely opened.
        Assert.True(_run.Match!.Progress > 0);
    }

    [Fact]
    public void Whoever_comes_home_can_start_again_within_2_seconds()
    {
        // One match short of the 31 at which the first buttons open, so no greeting for them takes
        // up the time.
        GameRun.EnterLobbyAfter(matches: 30);
        double start = _run.Host.Clock.Time;
        _run.RunUntil(() => CanPress(StartButton), 5);
        Assert.InRange(_run.Host.Clock.Time - start, 0, 2);
        Assert.Empty(_run.Errors);
    }

    /// <summary>However far the player is, a button without its feature neither opens nor uses up its opening.</summary>
    [Fact]
    public void Buttons_open_when_their_feature_stands_one_after_the_other()
    {
        GameRun.EnterLobbyAfter(matches: 30);
        _run.RunUntil(() => CanPress(StartButton), 5);
        Assert.DoesNotContain(ELobbyButtonType.Mission, Lobby.OpenButtons);
        // Nothing is noted as opened yet; a 1 here would make the later opening impossible.
        Assert.Equal((0, 0, 0), (Saved("Mission"), Saved("Luckyspin"), Saved("LeaderBoard")));

        var missions = Add(ELobbyButtonType.Mission);
        var closed = Add(ELobbyButtonType.LeaderBoard);
        // The league reaches its 31 matches too but has no button, so it must neither hold up the
        // others nor be noted as opened.
        closed.HasButton = false;
        Add(ELobbyButtonType.Luckyspin);
        var skins = Add(ELobbyButtonType.CustomShop);
        GameRun.EnterLobbyAfter(matches: 31);
        // The guide of the missions darkens all else, so the lobby waits until it is followed.
        _run.RunUntil(() => Lobby.OpenButtons.Contains(ELobbyButtonType.Luckyspin), 20);
        _run.Run(1);
        Assert.Equal((1, 1, 0), (Saved("Mission"), Saved("Luckyspin"), Saved("LeaderBoard")));
        // Both buttons are open, but the lobby is still greeting and keeps the start shut.
        Assert.False(CanPress(StartButton));

        Press(ELobbyButtonType.Mission);
        Assert.True(missions.IsShown);
        // Still greeting: only the way back is open.
        Press(ELobbyButtonType.CustomShop);
        // The press on the other tab had no effect: the missions stay and the skins don't come.
        Assert.Equal((true, false), (missions.IsShown, skins.IsShown));
        Press(ELobbyButtonType.Home);
        Assert.False(missions.IsShown);
        _run.RunUntil(() => CanPress(StartButton), 1);
        Assert.Empty(_run.Errors);
    }

    /// <summary>All other tabs stay shut until he has been there.</summary>
    [Fact]
    public void After_the_first_reward_of_a_mission_the_hand_points_home()
    {
        // Enough game starts for a mission to have a reward that BTN_Claim can pay.
        GlobalEventManager.AddValue(EGlobalEventType.Game_Start, 99);
        GameRun.EnterLobbyAfter(matches: 31);
        _run.RunUntil(() => Tab(ELobbyButtonType.Mission).IsForceGuided, 20);
        Press(ELobbyButtonType.Mission);
        // Having opened the page isn't enough; only the claim turns the hand towards home, and
        // going there takes it away.
        Assert.False(IsPointedAt(ELobbyButtonType.Home));
        _run.Press("BTN_Claim");
        Assert.True(IsPointedAt(ELobbyButtonType.Home));
        Press(ELobbyButtonType.Home);
        Assert.False(IsPointedAt(ELobbyButtonType.Home));
    }

    [Fact]
    public void The_shop_balloon_leads_to_its_pack_but_not_while_the_lobby_greets()
    {
        var shop = Add(ELobbyButtonType.Shop);
        GameRun.EnterLobbyAfter(matches: 2);
        Assert.False(IsBalloonShown());
        // The balloon has its turn at 3 matches and again at 6, but not at 2.
        GameRun.EnterLobbyAfter(matches: 3);
        _run.RunUntil(IsBalloonShown, 5);
        Press(ELobbyButtonType.Shop);
        // Pressed during the greeting, the tab opens nothing and the balloon isn't used up.
        Assert.Equal((false, true), (shop.IsShown, IsBalloonShown()));
        // A start button that can be pressed is the sign that the greeting is over.
        _run.RunUntil(() => CanPress(StartButton), 5);
        _run.Run(0.1);
        TapBalloon();
        // The balloon opens the shop at its packages, not just at the top, and is gone afterwards.
        Assert.Equal((true, EShopScrollType.Package, false), (shop.IsShown, shop.Identifier, IsBalloonShown()));

        // Once followed it stays away until its next turn.
        GameRun.EnterLobbyAfter(matches: 3);
        _run.Run(2);
        Assert.False(IsBalloonShown());
        GameRun.EnterLobbyAfter(matches: 6);
        Assert.True(IsBalloonShown());

        void TapBalloon()
        {
            // Goes through the pointer and not through Click, so whatever lies over the balloon
            // would catch the press. Time runs between press and release so that each is seen.
            var place = _run.Host.FindAll<Box>().Find(static box => box.Name == "RTF_BalloonObject")!.Place;
            _run.Host.Pointer.Press(place.ToScreen(place.Rect.Center));
            _run.Run(0.1);
            _run.Host.Pointer.Release(place.ToScreen(place.Rect.Center));
            _run.Run(0.1);
        }

        bool IsBalloonShown() => _run.Host.FindAll<MenuBalloon_Shop>().Exists(static balloon => balloon.IsActiveAndEnabled);
    }

    [Fact]
    public void Every_tab_of_the_bar_has_a_feature_and_a_name()
    {
        // Asks the bar itself for its tabs, so a newly added one is checked without changing this
        // test.
        foreach (var tab in _run.Host.FindAll<LobbyMenuButton>().Select(static button => button.Type))
        {
            Assert.True(Lobby.IsAvailable(tab), $"{tab} leads nowhere: its manager has to call LobbyManager.Add, and GameFlowManager its Init");
            string name = LobbyUtil.GetDesc(tab);
            Assert.True(DataBase.ContainsKey<Locale>(name), $"{tab} has no name: add {name} to the table Locale");
        }
    }

    /// <summary>Pages fade into each other, and a match ends that in the middle.</summary>
    [Fact]
    public void Home_is_whole_again_after_a_match_that_began_while_it_still_came()
    {
        GameRun.EnterLobbyAfter(matches: 1);
        _run.RunUntil(() => CanPress(StartButton), 5);
        Lobby.SetMenu(ELobbyButtonType.Shop);
        // Going away and back at once leaves the room in the middle of its fade, which the range
        // below makes sure of.
        Lobby.SetMenu(ELobbyButtonType.Home);
        _run.Run(0.05);
        var room = _run.Host.FindAll<LobbyView>().Single().ScreenRTF.Get<CanvasGroup>()!;
        Assert.InRange(room.Alpha, 0.1, 0.9);
        Lobby.Exit();
        GameRun.EnterLobbyAfter(matches: 2);
        // Entering has to set the full alpha itself, since the fade that would have reached it
        // ended with Exit.
        Assert.Equal(1, room.Alpha);
    }

    [Fact]
    public void A_feature_without_a_tab_leaves_the_player_where_he_is()
    {
        GameRun.EnterLobbyAfter(matches: 1);
        Assert.Throws<ArgumentOutOfRangeException>(static () => Lobby.SetMenu(ELobbyButtonType.StepUp));
        // The call has to throw before it changes anything: the focus stays at home, and home's
        // buttons are still there.
        Assert.Equal(ELobbyButtonType.Home, Lobby.FocusButtonType);
        Assert.Contains(Buttons(), static button => button.Name == "BTN_ProfileButton");
    }

    [Fact]
    public void Whoever_is_greeted_by_a_failure_can_still_start()
    {
        // This test needs a run that goes on after failures. The first one is disposed again in
        // Dispose, so GameRun has to bear a second call.
        _run.Dispose();
        using var run = new GameRun(isGuided: true, remote: Remote, failuresStop: false);
        // Makes the greeting throw. Exactly one error may follow, and a match has to start in
        // spite of it.
        LobbyButtonData.GetData(ELobbyButtonType.Mission)!.activate_key = null!;
        GameRun.EnterLobbyAfter(matches: 30);
        run.StartMatch();
        Assert.Contains(nameof(NullReferenceException), Assert.Single(run.Errors));
    }

    [Fact]
    public void The_last_good_save_of_the_buttons_counts()
    {
        // The good save comes first and an empty one follows; then the file under the current name
        // is ruined, so loading has to reach back to the good one.
        SavedButtons.Save(new Dictionary<string, int> { ["Mission"] = 1, ["Talent"] = 7, ["Tower"] = 2 });
        SavedButtons.Save([]);
        foreach (string file in Directory.GetFiles(_folder, Path.GetFileName(FileSaveUtil.GetFullPath("lobby_button_save", true))))
            File.WriteAllText(file, "ruined");
        _run.Dispose();
        using var next = new GameRun(dataFolder: _folder);
        Add(ELobbyButtonType.Mission);
        Add(ELobbyButtonType.Talent);
        GameRun.EnterLobbyAfter(matches: 1);
        Assert.Contains(ELobbyButtonType.Mission, Lobby.OpenButtons);
        // Only a saved 1 counts as opened, so the 7 of Talent leaves its button closed.
        Assert.DoesNotContain(ELobbyButtonType.Talent, Lobby.OpenButtons);
    }

    /// <summary>
    /// A button that isn't in the file counts as 0, the same as one not opened.
    /// </summary>
    private static int Saved(string button) => SavedButtons.Load().GetValueOrDefault(button);

    private static StandIn Add(ELobbyButtonType type)
    {
        var feature = new StandIn();
        Lobby.Add(type, feature);
        return feature;
    }

    private LobbyMenuButton Tab(ELobbyButtonType type) => _run.Host.FindAll<LobbyMenuButton>().Single(button => button.Type == type);

    private bool IsPointedAt(ELobbyButtonType type) => Tab(type).Transform.Find("GO_Guide")!.SceneObject.ActiveInHierarchy;

    private IEnumerable<Button> Buttons() => _run.Host.FindAll<Button>().Where(static button => button.IsActiveAndEnabled);

    private void Press(ELobbyButtonType type)
    {
        // Clicks the button directly, whatever lies over it, so a refusal comes from the lobby and
        // not from something in front. The short run lets the page follow.
        Tab(type).GetInChildren<Button>()!.Click();
        _run.Run(0.1);
    }

    // Seen, switched on, and on top.
    private bool CanPress(string name)
    {
        if (Buttons().FirstOrDefault(button => button.Name == name) is not { IsUsable: true } button) return false;
        // The first hit at the button's centre is the topmost. It has to be the button or
        // something inside it, such as its label; a cover in front, or no hit at all, gives false.
        var top = _run.Host.Canvases.FindAt(button.Place.ToScreen(button.Place.Rect.Center)).FirstOrDefault();
        return top?.Transform.IsWithin(button.Transform) == true;
    }
}
