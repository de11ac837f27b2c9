/*
 * Holds two tables of steps from which PlayScene takes those whose name, the part of the form
 * before "=", was asked for. They run in the order of their table, not in that of the words:
 * AtHome, then the match if it has any seconds, then Then. So a step may build on those above it.
 * Each gets the run and the parts that stood between "+", changes the game through its managers,
 * the match or the pointer, and often runs the host on until the effect can be seen. Steps that
 * read run.Match leave the player alone when there is no match.
 */
using System.Globalization;
using System.Numerics;
using Coilrun;
using Coilrun.Attendance;
using Coilrun.BossFight;
using Coilrun.FeedShop;
using Coilrun.Field;
using Coilrun.GlobalReward;
using Coilrun.Lobby;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.Snake;
using Coilrun.UserData;
using Desktop;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Localize;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Gallery;

/// <summary>All that a moment of the game can have, in the order in which it happens.</summary>
internal static class PlaySteps
{
    /// <summary>Before the match.</summary>
    public static IReadOnlyList<PlayStep> AtHome { get; } =
    [
        new("tries=NUMBER", "that he has made on this stage", static (_, words) =>
            UserDataManager.Stage.SetStageAttemptCount_Cheat(Whole(words[0]))),
        new("wears=ID", "a skin", static (_, words) => SkinShopManager.Instance.PurchaseSkin(Whole(words[0]), true)),
        new("eats=ID", "a look of feed", static (_, words) => FeedShopManager.Instance.PurchaseFeed(Whole(words[0]), true)),
        new("board=TAKEN+MISSED", "the board of daily gifts, after so many days", OpenBoard),
        new("bank=ROUND+PERCENT", "a piggy bank that is so full", FillBank),
        new("bought=LEVELS", "with which he begins each match", static (run, words) =>
        {
            UserDataManager.Upgrade.SetValue(EUpgradeType.Level, Whole(words[0]), autoSave: false);
            // The lobby is entered after the change, so that it opens with the new level.
            ComeHome(run, 2);
        }),
        new("best=LEVEL", "that he reached on this stage", static (run, words) =>
        {
            UserDataManager.Stage.OnDiePlayer(Whole(words[0]));
            ComeHome(run, 2);
        }),
        new("cleared=SECONDS", "since he came home from beating this stage", static (run, words) =>
        {
            UserDataManager.Stage.OnClearStage();
            // The time at home is the wish itself, so a short one catches what the lobby plays
            // right after a win.
            ComeHome(run, Number(words[0]));
        }),
        new("boss=LEVEL", "of the one that waits at the end", static (run, words) => run.SetBossLevel(Whole(words[0]))),
    ];

    /// <summary>After the seconds of the match, or at home without one.</summary>
    public static IReadOnlyList<PlayStep> Then { get; } =
    [
        new("at=X+Z", "puts him there for a last second", PutPlayer),
        new("thumb=RIGHT+UP", "holds the stick there for a last second, in percent of the screen", HoldStick),
        new("shoots=Fire+Circle_Full+9", "a weapon", static (run, words) =>
            run.Match?.Player.EquipShooter(Enum.Parse<EProjectileType>(words[0]), Enum.Parse<EShootType>(words[1]), Whole(words[2]))),
        new("finds=Drone+FreeSkinTrial", "items of the arena", static (run, words) =>
        {
            // An unknown name throws in Enum.Parse, while an item that the pool doesn't give is
            // passed over.
            foreach (string word in words)
                if (FieldItemPool.Instance.Get(Enum.Parse<EFieldItemType>(word)) is { } item) run.Match?.Player.OnGetFieldItem(item);
        }),
        new("level=NUMBER", "to which he grows", RaisePlayer),
        new("grows=1", "into his next form", static (run, _) =>
            run.Match?.Player.IncreaseTransformationLevel(skipBounce: false, isPlayingInGame: true)),
        new("steers=90+1.5+270+0.1", "to the right for so many seconds, then to the left, and goes on so", Steer),
        new("duel=Balance+AHEAD+SECONDS", "with so many levels more than the boss, so long after the arena was cleared", ShowDuel),
        new("into=Pole", "his entry into an obstacle of Field/Obstacle/Base; stage 5 has none of its own", EnterObstacle),
        new("rewards=250xCoin_Fixed+1xRandomSkin_Epic", "that he has just won", ShowRewards),
        new("map=1", "sees him from above as well", ShowMap),
        new("eaten=1", "lets the nearest rival have him", BeEaten),
        new("owns=COINS+GEMS", "his purse", FillPurse),
        new("baubles=NUMBER", "to spend in winter", static (_, words) => ChristmasEventManager.Instance.Currency = Whole(words[0])),
        new("chapters=NUMBER", "of missions that he has finished", static (run, words) =>
        {
            for (int left = Whole(words[0]); left > 0; left--) MissionPlayer.FinishChapter(run);
        }),
        new("done=1", "rewards wait in the missions' tab", static (run, _) => MissionPlayer.FinishMissions(run)),
        new("tab=Shop+PIECE", "a tab of the lobby, and what to show there first", static (run, words) =>
        {
            // The piece may be left out: ElementAtOrDefault then gives null where an index would
            // throw.
            LobbyManager.Instance.SetMenu(Enum.Parse<ELobbyButtonType>(words[0]), words.ElementAtOrDefault(1));
            run.Run(1);
        }),
        new("looks=ID", "at a skin in the open skin shop", LookAtSkin),
        new("then=BUTTON+SECONDS+Luckyspin", "pressed one by one: buttons and tabs, with seconds to wait between", static (run, words) =>
        {
            foreach (string button in words) Press(run, button);
        }),
        new("wait=SECONDS", "to watch what that did", static (run, words) => run.Run(Number(words[0]))),
        new("switch=LANGUAGE", "another language just before the picture", static (run, words) =>
        {
            if (Computer.FindLanguage(words[0]) is not { } language) throw new ArgumentException($"There is no language {words[0]}");
            FontManager.Instance.ChangeLanguage(language);
            // One frame only, so that the picture shows how the texts look directly after the
            // change.
            run.Host.Step(1 / 60.0);
        }),
    ];

    /// <summary>From a match that the lobby hasn't seen.</summary>
    public static void ComeHome(GameRun run, double seconds)
    {
        // Unlike run.ComeHome, this leaves open whatever the lobby shows by itself.
        GameFlowManager.Instance.EnterLobby();
        run.Run(seconds);
    }

    /// <summary>
    /// The invariant culture reads "1.5" alike on every computer. What is no number throws.
    /// </summary>
    private static int Whole(string word) => int.Parse(word, CultureInfo.InvariantCulture);

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    // It greets him after a few matches.
    private static void OpenBoard(GameRun run, string[] days)
    {
        // With two dollar signs single braces are JSON and double ones insert a value. This
        // switches the board on before the lobby is entered.
        DataBase.Parse<RemoteConfig>($$"""[{"key": "key"}, {"key": "{{RemoteConfig.ATD_ON}}", "value": "1"}]""");
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(RemoteConfig.ATD_UNLOCK_ATT_COUNT.RemoteConfigAsInt());
        // Each round is a visit and then a shift by one day. For "3+2" he comes on three days, two
        // more are shifted without a visit, and the last entry leaves the board open for the
        // picture.
        for (int left = Whole(days[0]); left > 0; left--)
        {
            ComeHome(run, 5);
            run.ComeHome();
            AttendanceTimeTracker.AddDayForCheat(-1);
        }

        if (days.Length > 1) AttendanceTimeTracker.AddDayForCheat(-Whole(days[1]));
        ComeHome(run, 5);
    }

    // A bank opens by itself only once while it fills, and once when it is full.
    private static void FillBank(GameRun run, string[] bank)
    {
        var manager = PiggybankEventManager.Instance;
        // Rounds are only ever finished here, so a wish below the current round changes nothing.
        var model = manager.GetModel() ?? throw new ArgumentException("There are no piggy banks");
        while (model.CurrRound < Whole(bank[0])) model.FinishRound();
        ComeHome(run, 5);
        // The first visit uses up the opening of a bank that is still filling. It has to be closed
        // before the next one can be told apart from it.
        if (run.IsShown("BTN_Close")) run.Press("BTN_Close");
        // Set only now, between the two visits, so that a full bank can open by itself on the
        // second.
        model.SetAccumulateCoin_ForCheat(Whole(bank[1]));
        ComeHome(run, 5);
        // At 50 percent nothing opens a second time, so the view is shown by hand. At 100 it may
        // be there already.
        if (!run.IsShown("BTN_Close")) manager.ShowView();
        run.Run(3);
    }

    // The camera needs a moment to follow.
    private static void PutPlayer(GameRun run, string[] place)
    {
        run.Match?.Player.ArrangeParts(new Vector3(Number(place[0]), 0, Number(place[1])), Vector3.UnitX);
        run.Run(1);
    }

    private static void HoldStick(GameRun run, string[] place)
    {
        var pointer = run.Host.Pointer;
        // The pilot may still be holding the stick, so it is let go first and the press begins a
        // new hold.
        pointer.Release(pointer.Position);
        // Percent of the screen: "50+25" on 1000 by 2000 is the point (500, 500). It stays pressed
        // when the step ends.
        pointer.Press(new Vector2(Number(place[0]) * Screen.Width, Number(place[1]) * Screen.Height) / 100);
        run.Run(1);
    }

    private static void RaisePlayer(GameRun run, string[] words)
    {
        if (run.Match?.Player is not { } player) return;
        // Levels only go up, so a number at or below his own does nothing. From 28 to 30 the first
        // call skips the update of his label and the last, at 29, makes it.
        for (int level = Whole(words[0]); player.BaseStat.Level < level;)
            player.TryAddBody(levelUp: true, skipBounceSoft: true, skipBounceForce: true, skipUpdateTmp: player.BaseStat.Level < level - 1);
    }

    // Degrees from straight up, and seconds.
    private static void Steer(GameRun run, string[] ways)
    {
        // Angle and seconds come in pairs, so the number of parts must be even.
        for (int i = 0; i < ways.Length; i += 2)
        {
            // SinCos gives the sine first, which makes 0 straight up, (0, 1), 90 right, (1, 0),
            // and 270 left, (-1, 0).
            var (x, y) = MathF.SinCos(Number(ways[i]) * Space.Degree);
            // The pointer is only moved, neither pressed nor released, so the last direction holds
            // on after its seconds.
            run.Host.Pointer.Move(Pilot.Grip + (new Vector2(x, y) * Pilot.PullLength));
            run.Run(Number(ways[i + 1]));
        }
    }

    private static void ShowDuel(GameRun run, string[] words)
    {
        if (run.Match is not { } match) return;
        // Whoever is as strong as the boss is offered no more time.
        RaisePlayer(run, [match.BossLevel.ToString(CultureInfo.InvariantCulture)]);
        // He has at least the boss's level by now. The levels that he is ahead are handed to
        // BeginDuel.
        run.BeginDuel(Enum.Parse<EBossFightType>(words[0]), Whole(words[1]));
        run.Run(Number(words[2]));
    }

    // A lone worm hole leads to itself.
    private static void EnterObstacle(GameRun run, string[] words)
    {
        if (run.Match is not { Player: { } player } match) return;
        if (ObjectUtil.LoadAndInstantiate<ObstacleBase>($"Field/Obstacle/Base/{words[0]}", match.Transform) is not { } obstacle)
            throw new ArgumentException($"There is no obstacle {words[0]}");
        // Handed over as functions, so that the obstacle can ask for the pause and his scale as
        // they are at that moment.
        obstacle.Init(() => match.IsPaused, () => player.BaseStat.Scale);
        if (obstacle is Obstacle_WormHole hole) hole.Connect(hole);
        // A stick that is still held could steer him off the straight line into the obstacle.
        run.Host.Pointer.Release(run.Host.Pointer.Position);
        run.Run(0.1);
        // The distance grows with his scale: at scale 2 he starts 40 units away.
        player.ArrangeParts(new Vector3(0, 0, -20 * player.BaseStat.Scale.Z), Vector3.UnitZ);
        // Stops at the moment he is passing, or after 10 seconds if he never does.
        run.RunUntil(() => player.IsPassing, 10);
    }

    /// <summary>
    /// Count first, then type: "250xCoin_Fixed" gives 250 of Coin_Fixed. Splitting into two parts
    /// at most keeps any further "x" in the type's name.
    /// </summary>
    private static void ShowRewards(GameRun run, string[] rewards) => GlobalRewardManager.Instance.ShowRewardView(
        [.. rewards.Select(static reward => reward.Split('x', 2)).Select(static reward => GlobalRewardInst.CreateCommonReward(
            Enum.Parse<EGlobalRewardType>(reward[1]), Whole(reward[0])))],
        new SourceInfo(ECurrencySource.Mission));

    private static void ShowMap(GameRun run, string[] words)
    {
        if (run.Match is not { } match) return;
        // The rivals are gathered once, so the map gets those that are there at this moment.
        ObjectUtil.LoadAndInstantiate<Minimap>("Field/Minimap", match.Transform)?.Init([match.Player, .. run.Host.FindAll<EnemySnake>()]);
        run.Run(0.1);
    }

    private static void BeEaten(GameRun run, string[] words)
    {
        if (run.Match?.Player is not { } player) return;
        // With no rival alive MinBy gives null, and he dies with an empty name for his killer.
        var killer = run.Host.FindAll<EnemySnake>().Where(static rival => !rival.IsDead)
            .MinBy(rival => Vector3.Distance(rival.HeadPosition, player.HeadPosition));
        player.Die(ESnakeType.Enemy, killer?.BaseInfo.Name ?? "");
    }

    private static void FillPurse(GameRun run, string[] purse)
    {
        var source = new SourceInfo(ECurrencySource.Etc);
        UserDataManager.Wallet.UpdateCoin(Whole(purse[0]), source);
        // Without a second part the gems stay as they are.
        if (purse.Length > 1) UserDataManager.Wallet.UpdateGem(Whole(purse[1]), source);
    }

    private static void LookAtSkin(GameRun run, string[] words)
    {
        int skinID = Whole(words[0]);
        // The shop must be open already, as after "tab=", or there is no first view to take. The
        // menu turns to the skin's grade before the skin is selected in it.
        run.Host.FindAll<SkinShopView>()[0].RefreshMenu(SkinManager.Instance.GetSkinItem(skinID)!.Grade);
        SkinShopManager.Instance.SelectSkin(skinID);
        // The tabs slide, the button pops up.
        run.Run(1);
    }

    private static void Press(GameRun run, string button)
    {
        // Numbers have to be tried first, because Enum.TryParse takes them as well: "2" waits two
        // seconds, "Shop" clicks a lobby button, and anything else is pressed by its name. A lobby
        // button that isn't found is passed over.
        if (double.TryParse(button, CultureInfo.InvariantCulture, out double seconds))
            run.Run(seconds);
        else if (Enum.TryParse(button, out ELobbyButtonType type))
            FindLobbyButton(run, type)?.GetInChildren<Button>()?.Click();
        else
            run.Press(button);
    }

    // In the bar, or at the side.
    private static SceneObject? FindLobbyButton(GameRun run, ELobbyButtonType type) =>
        run.Host.FindAll<LobbyMenuButton>().Find(tab => tab.Type == type)?.SceneObject
        ?? run.Host.FindAll<HomeView>().Select(home => home.GetButton(type)?.GO).FirstOrDefault();
}
