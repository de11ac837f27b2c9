using System.Globalization;
using System.Numerics;
using Coilrun;
using Coilrun.Attendance;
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
using Engine.Device;
using Engine.UI;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Localize;
using Ostrel.Statics;
using Ostrel.Util;
using Players;
using Samples.Coilrun.Lobby;
using Services.RemoteConfiguration;

namespace Gallery;

/// <summary>A moment of a real match, played up to there by a simulated player.</summary>
internal static class PlayScene
{
    /// <param name="words">
    /// The stage from 1, the seconds since the start button was pressed (0 stays in the lobby), and the remote settings that
    /// differ from the game's own. "features" names buttons of the lobby behind which a stand-in plays what isn't built yet, "matches" says how many the player has played,
    /// "tries" how many of them on this stage, "seed" lets chance fall differently, "careless" lets him look up seldom, "at" puts him somewhere in the arena for the last
    /// moment, "now" sets the clock and what depends on it, "baubles" is how many he has, "level" lets him grow up to there, "wears" gives him a skin and "eats" a look of feed, "into" lets him enter an obstacle, "shoots" gives him a weapon and "drones" so many drones for the last moment, "map" shows him the match from above, "rewards" are shown to him, "owns" gives him coins and gems, "chapters" is the number of mission chapters that he has finished, "done" finishes the missions that he has, "guided" lets the lobby lead him to new tabs, "tab" opens a tab of the lobby and a part of it, "looks" chooses a skin in its shop, "then" names buttons or tabs that are pressed after that, one by one, with a number for seconds between them, "wait" gives the seconds to watch after the last one, and "switch" a language that the player changes to one
    /// frame before the picture.
    /// </param>
    /// <param name="machine">The device that it runs on.</param>
    public static Host Open(string[] words, IMachine machine)
    {
        int stage = int.Parse(words[0], CultureInfo.InvariantCulture);
        double seconds = double.Parse(words[1], CultureInfo.InvariantCulture);
        var remote = words.Skip(2).Select(word => word.Split('=', 2)).ToDictionary(pair => pair[0], pair => pair[1]);
        remote.Remove("matches", out string? matches);
        remote.Remove("tries", out string? tries);
        int seed = remote.Remove("seed", out string? chance) ? int.Parse(chance, CultureInfo.InvariantCulture) : stage;
        remote.Remove("at", out string? place);
        remote.Remove("into", out string? obstacle);
        remote.Remove("wait", out string? wait);
        remote.Remove("level", out string? level);
        remote.Remove("wears", out string? skin);
        remote.Remove("tab", out string? tab);
        remote.Remove("eats", out string? feed);
        string[] thenPress = remote.Remove("then", out string? buttons) ? buttons.Split('+') : [];
        string[] standIns = remote.Remove("features", out string? features) ? features.Split('+') : [];
        remote.Remove("rewards", out string? rewards);
        remote.Remove("owns", out string? purse);
        remote.Remove("looks", out string? wanted);
        remote.Remove("shoots", out string? weapon);
        remote.Remove("drones", out string? drones);
        bool isEaten = remote.Remove("eaten");
        bool hasMap = remote.Remove("map");
        remote.Remove("chapters", out string? chapters);
        bool isGuided = remote.Remove("guided");
        bool hasFinishedMissions = remote.Remove("done");
        if (remote.Remove("board", out string? days)) remote.TryAdd(RemoteConfig.ATD_ON, "1");
        remote.Remove("ADS", out string? adFaults);
        remote.Remove("switch", out string? newLanguage);
        remote.Remove("bank", out string? bank);
        remote.Remove("best", out string? best);
        DateTime? now = remote.Remove("now", out string? date) ? DateTime.Parse(date, CultureInfo.InvariantCulture) : null;
        remote.Remove("baubles", out string? baubles);
        remote.Remove("cleared", out string? cleared);
        var pilot = remote.Remove("careless") ? Pilot.Careless(stage) : Pilot.Good(stage);
        if (now is { } today) new DailyConfiguration(new KnownConfiguration(remote), today).Fetch(all => remote = new Dictionary<string, string>(all));
        var run = new GameRun(seed: seed, remote: remote, machine: machine, start: now, adFaults: adFaults ?? "", isDrawn: true, isGuided: isGuided);
        if (stage > 1 || matches is not null)
        {
            if (matches is not null)
                UserDataManager.Stage.SetTotalAttemptCount_Cheat(int.Parse(matches, CultureInfo.InvariantCulture));
            if (isGuided) ComeHome(run, static () => { }, 6);
            else run.GoToStage(stage);
            // Their buttons want to be looked at before he can start.
            StandIn.AddAll(standIns);
            if (standIns.Length > 0) GameFlowManager.Instance.EnterLobby();
        }

        if (tries is not null) UserDataManager.Stage.SetStageAttemptCount_Cheat(int.Parse(tries, CultureInfo.InvariantCulture));
        if (skin is not null) SkinShopManager.Instance.PurchaseSkin(int.Parse(skin, CultureInfo.InvariantCulture), true);
        if (feed is not null) FeedShopManager.Instance.PurchaseFeed(int.Parse(feed, CultureInfo.InvariantCulture), true);
        run.Run(2);
        if (days is not null) ComeDaily(run, Array.ConvertAll(days.Split('+'), static word => int.Parse(word, CultureInfo.InvariantCulture)));
        if (bank is not null) Fill(run, Array.ConvertAll(bank.Split('+'), static word => int.Parse(word, CultureInfo.InvariantCulture)));
        if (best is not null) ComeHome(run, () => UserDataManager.Stage.OnDiePlayer(int.Parse(best, CultureInfo.InvariantCulture)), 2);
        if (cleared is not null) ComeHome(run, UserDataManager.Stage.OnClearStage, double.Parse(cleared, CultureInfo.InvariantCulture));
        if (seconds > 0) Play(run, pilot, seconds);
        if (place is not null) PutPlayer(run, Array.ConvertAll(place.Split('+'), word => float.Parse(word, CultureInfo.InvariantCulture)));
        if (weapon is not null) Arm(run, weapon.Split('+'));
        for (int left = int.Parse(drones ?? "0", CultureInfo.InvariantCulture); left > 0; left--) AddDrone(run);
        if (level is not null) RaisePlayer(run, int.Parse(level, CultureInfo.InvariantCulture));
        if (obstacle is not null && run.Match is { } match) Enter(run, pilot, match, obstacle);
        if (rewards is not null) Reward(rewards.Split('+'));
        if (hasMap) ShowMap(run);
        if (isEaten) BeEaten(run);
        if (purse is not null) Enrich(purse.Split('+'));
        if (baubles is not null) ChristmasEventManager.Instance.Currency = int.Parse(baubles, CultureInfo.InvariantCulture);
        for (int left = int.Parse(chapters ?? "0", CultureInfo.InvariantCulture); left > 0; left--) MissionPlayer.FinishChapter(run);
        if (hasFinishedMissions) MissionPlayer.FinishMissions(run);
        if (tab is not null) OpenTab(run, tab.Split('+'));
        if (wanted is not null) LookAt(run, int.Parse(wanted, CultureInfo.InvariantCulture));
        foreach (string button in thenPress) Press(run, button);
        if (wait is not null) run.Run(double.Parse(wait, CultureInfo.InvariantCulture));
        if (newLanguage is not null && Computer.FindLanguage(newLanguage) is { } language)
        {
            FontManager.Instance.ChangeLanguage(language);
            run.Host.Step(1 / 60.0);
        }

        foreach (string error in run.Errors) Console.Error.WriteLine(error);
        return run.Host;
    }

    // From a match that did something for him.
    private static void ComeHome(GameRun run, Action deed, double seconds)
    {
        deed();
        GameFlowManager.Instance.EnterLobby();
        run.Run(seconds);
    }

    // The board greets him after a few matches.
    private static void ComeDaily(GameRun run, int[] days)
    {
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(RemoteConfig.ATD_UNLOCK_ATT_COUNT.RemoteConfigAsInt());
        for (int left = days[0]; left > 0; left--)
        {
            ComeHome(run, static () => { }, 5);
            run.ComeHome();
            AttendanceTimeTracker.AddDayForCheat(-1);
        }

        if (days.Length > 1) AttendanceTimeTracker.AddDayForCheat(-days[1]);
        ComeHome(run, static () => { }, 5);
    }

    // A bank opens by itself only once while it fills, and once when it is full.
    private static void Fill(GameRun run, int[] bank)
    {
        var manager = PiggybankEventManager.Instance;
        var model = manager.GetModel() ?? throw new ArgumentException("There are no piggy banks");
        while (model.CurrRound < bank[0]) model.FinishRound();
        ComeHome(run, static () => { }, 5);
        if (run.IsShown("BTN_Close")) run.Press("BTN_Close");
        model.SetAccumulateCoin_ForCheat(bank[1]);
        ComeHome(run, static () => { }, 5);
        if (!run.IsShown("BTN_Close")) manager.ShowView();
        run.Run(3);
    }

    private static void Reward(string[] rewards) => GlobalRewardManager.Instance.ShowRewardView(
        [.. rewards.Select(static reward => reward.Split('x', 2)).Select(static reward => GlobalRewardInst.CreateCommonReward(
            Enum.Parse<EGlobalRewardType>(reward[1]), long.Parse(reward[0], CultureInfo.InvariantCulture)))],
        new SourceInfo(ECurrencySource.Mission));

    private static void Press(GameRun run, string button)
    {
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

    private static void OpenTab(GameRun run, string[] tab)
    {
        LobbyManager.Instance.SetMenu(Enum.Parse<ELobbyButtonType>(tab[0]), tab.ElementAtOrDefault(1));
        run.Run(1);
    }

    private static void LookAt(GameRun run, int skinID)
    {
        run.Host.FindAll<SkinShopView>()[0].RefreshMenu(SkinManager.Instance.GetSkinItem(skinID)!.Grade);
        SkinShopManager.Instance.SelectSkin(skinID);
    }

    private static void Enrich(string[] purse)
    {
        var source = new SourceInfo(ECurrencySource.Etc);
        UserDataManager.Wallet.UpdateCoin(long.Parse(purse[0], CultureInfo.InvariantCulture), source);
        if (purse.Length > 1) UserDataManager.Wallet.UpdateGem(long.Parse(purse[1], CultureInfo.InvariantCulture), source);
    }

    private static void Arm(GameRun run, string[] weapon) => run.Match?.Player.EquipShooter(
        Enum.Parse<EProjectileType>(weapon[0]), Enum.Parse<EShootType>(weapon[1]), int.Parse(weapon[2], CultureInfo.InvariantCulture));

    private static void AddDrone(GameRun run)
    {
        if (FieldItemPool.Instance.Get(EFieldItemType.Drone) is { } item) run.Match?.Player.OnGetFieldItem(item);
    }

    private static void ShowMap(GameRun run)
    {
        if (run.Match is not { } match) return;
        ObjectUtil.LoadAndInstantiate<Minimap>("Field/Minimap", match.Transform)?.Init([match.Player, .. run.Host.FindAll<EnemySnake>()]);
        run.Run(0.1);
    }

    // By whoever is nearest.
    private static void BeEaten(GameRun run)
    {
        if (run.Match?.Player is not { } player) return;
        var killer = run.Host.FindAll<EnemySnake>().Where(static rival => !rival.IsDead)
            .MinBy(rival => Vector3.Distance(rival.HeadPosition, player.HeadPosition));
        player.Die(ESnakeType.Enemy, killer?.BaseInfo.Name ?? "");
    }

    // The camera needs a moment to follow.
    private static void PutPlayer(GameRun run, float[] place)
    {
        run.Match?.Player.ArrangeParts(new Vector3(place[0], 0, place[1]), Vector3.UnitX);
        run.Run(1);
    }

    // A lone worm hole leads to itself.
    private static void Enter(GameRun run, Pilot pilot, FieldManager match, string kind)
    {
        var player = match.Player;
        if (ObjectUtil.LoadAndInstantiate<ObstacleBase>($"Field/Obstacle/Base/{kind}", match.Transform) is not { } obstacle)
            throw new ArgumentException($"There is no obstacle {kind}");
        obstacle.Init(() => match.IsPaused, () => player.BaseStat.Scale);
        if (obstacle is Obstacle_WormHole hole) hole.Connect(hole);
        pilot.LetGo(run);
        run.Run(0.1);
        player.ArrangeParts(new Vector3(0, 0, -20 * player.BaseStat.Scale.Z), Vector3.UnitZ);
        run.RunUntil(() => player.IsPassing, 10);
    }

    private static void RaisePlayer(GameRun run, int level)
    {
        if (run.Match?.Player is not { } player) return;
        while (player.BaseStat.Level < level)
            player.TryAddBody(levelUp: true, skipBounceSoft: true, skipBounceForce: true, skipUpdateTmp: player.BaseStat.Level < level - 1);
    }

    private static void Play(GameRun run, Pilot pilot, double seconds)
    {
        run.StartMatch();
        for (double end = run.Host.Clock.Time + seconds; run.Host.Clock.Time < end;)
        {
            pilot.Steer(run);
            run.Host.Step(1 / 60.0);
        }
    }
}
