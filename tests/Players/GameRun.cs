using Coilrun;
using Coilrun.BoostItem;
using Coilrun.BossFight;
using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.Mission;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.Snake;
using Coilrun.Talent;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.Device;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Services;
using Services.Ads;
using Services.Diary;
using Services.Store;

namespace Players;

/// <summary>The whole game without a window, played by code through the pointer. The same seed plays the same game.</summary>
public sealed class GameRun : IDisposable
{
    private const double LongestStart = 20; // seconds
    private const double FramesPerSecond = 60;

    // What leaves a break or the league, and what declines a second chance.
    private static readonly string[] LeaveButtons = ["BTN_Continue", "BTN_NoThanks"];

    // What he takes and leaves before he can start the next match.
    private static readonly string[] HomeButtons =
    [
        "BTN_Get", "BTN_Claim", "BTN_TapToClaim", "BTN_Equip", "BTN_OBDone", "BTN_CloseDay", "BTN_Continue", "BTN_Close", "BTN_Leave",
        "BTN_TapToContinue",
    ];

    private static readonly DateTime UsualStart = new(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly Action<GameRun>? _onStep;

    /// <param name="seed">For the game's chance.</param>
    /// <param name="dataFolder">Where it saves and keeps its diary; none forgets everything.</param>
    /// <param name="remote">Values that differ from the game's own, such as AB_P_T for the seconds of a match.</param>
    /// <param name="machine">The device that it runs on.</param>
    /// <param name="start">What its clock shows.</param>
    /// <param name="adFaults">What goes wrong with ads, as in "rewarded=never".</param>
    /// <param name="store">How each purchase ends, as in "declined".</param>
    /// <param name="isDrawn">Whether its frames are drawn, which takes a third of the time.</param>
    /// <param name="isGuided">
    /// Whether the lobby leads him to each new tab, and waits until he follows. Then it also greets him with the attendance board,
    /// which others see only with a remote value for ATD_ON.
    /// </param>
    /// <param name="hasCoinsAtHome">Whether his snake finds coins in the lobby.</param>
    /// <param name="contentFolder">Beside it lie the settings of a build. None is the usual one.</param>
    public GameRun(
        int seed = 1,
        string? dataFolder = null,
        IReadOnlyDictionary<string, string>? remote = null,
        IMachine? machine = null,
        DateTime? start = null,
        string adFaults = "",
        string store = "",
        bool isDrawn = false,
        bool isGuided = false,
        bool failuresStop = true,
        Action<GameRun>? onStep = null,
        bool hasCoinsAtHome = false,
        string? contentFolder = null)
    {
        _onStep = onStep;
        Host = new Host(new HostOptions
        {
            Seed = seed,
            DeviceClock = new SteppedDeviceClock(start ?? UsualStart),
            DataFolder = dataFolder,
            ContentFolder = contentFolder,
            Machine = machine,
            FailuresStop = failuresStop,
            IsDrawn = isDrawn,
        });
        Host.Log.ErrorWritten += Errors.Add;
        var diary = dataFolder is null ? null : new EventDiary(Host.Files, Host.Clock, Host.SlowWork);
        var values = new Dictionary<string, string>(remote ?? new Dictionary<string, string>());
        if (!isGuided) values.TryAdd(RemoteConfig.ATD_ON, "0");
        Boot.Start(new OutsideServices(diary)
        {
            RemoteConfiguration = new KnownConfiguration(values),
            Ads = new LocalAdNetwork(AdFaults.Parse(adFaults, Errors.Add)),
            Store = new LocalStore(LocalStore.Parse(store, Errors.Add)),
        });
        RunUntil(
            () =>
            {
                if (!hasCoinsAtHome) HideCoins();
                return Match is not null;
            },
            LongestStart);
        if (isGuided) return;
        MissionManager.Instance.SkipOnboardingForCheat();
        UserDataManager.Achievement.SkipOnboardingForCheat();
    }

    public Host Host { get; }

    /// <summary>Every error line of the run.</summary>
    public List<string> Errors { get; } = [];

    public FieldManager? Match => GameFlowManager.Instance.FieldManager;

    private LobbyMenuButton? GuidedTab => Host.Canvases.FindActive<LobbyMenuButton>().Find(static tab => tab.IsForceGuided);

    // What his snake finds in the lobby meanwhile would come on top of all that he earns and pays.
    private static void HideCoins()
    {
        foreach (var row in DataBase.GetValues<LobbyCoinData>(DataBase.TYPE_BY.ID)) row.count_max = 0;
    }

    /// <summary>Shows the player the lobby as it is after so many matches.</summary>
    public static void EnterLobbyAfter(int matches)
    {
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(matches);
        GameFlowManager.Instance.EnterLobby();
    }

    public void Run(double seconds)
    {
        for (long left = (long)Math.Round(seconds * FramesPerSecond); left > 0; left--) Step();
    }

    /// <exception cref="TimeoutException">It didn't come true in time.</exception>
    public void RunUntil(Func<bool> isTrue, double mostSeconds)
    {
        for (double end = Host.Clock.RealTime + mostSeconds; !isTrue();)
        {
            if (Host.Clock.RealTime > end)
                throw new TimeoutException($"It didn't happen within {mostSeconds} s. Errors: {string.Join("; ", Errors)}");
            Step();
        }
    }

    public bool IsShown(string button) => Find(button) is not null;

    /// <summary>Presses a button as soon as it shows, in the game or on an ad that covers it.</summary>
    /// <exception cref="TimeoutException">It didn't show in time.</exception>
    public void Press(string button, double mostSeconds = 30)
    {
        try
        {
            RunUntil(() => IsShown(button), mostSeconds);
        }
        catch (TimeoutException e)
        {
            var others = Host.Front.Canvases.FindActive<Control>().Where(static control => control.IsActiveAndEnabled).Select(static control => control.Name);
            throw new TimeoutException($"{button} never showed, only {string.Join(", ", others.Distinct())}. {e.Message}", e);
        }

        // It may still be on its way to its place, and some vanish once more before they grow there.
        Run(1);
        for (int left = 2 * (int)FramesPerSecond; left > 0 && !IsShown(button); left--) Step();
        if (Find(button) is not { } control) return;
        var place = control.Place.ToScreen(control.Place.Rect.Center);
        var pressed = Host.Front;
        pressed.Pointer.Press(place);
        Run(0.1);
        pressed.Pointer.Release(place);
        Run(0.1);
        // An ad that was closed by it fades first.
        if (pressed != Host) Run(0.3);
    }

    /// <summary>Handles the foremost view as a player would that plays by itself.</summary>
    public void AutoPlay()
    {
        var foremost = Host.FindAll<IAutoPlayable>().Where(static view => view.IsActive()).MaxBy(static view => view.GetOrder());
        if (foremost?.IsReady() == true) foremost.AutoPlay(static () => { });
    }

    /// <summary>Puts the player on a stage, without what those before it would have given him, and waits until he can start.</summary>
    public void GoToStage(int stage)
    {
        UserDataManager.Stage.SetStage_Cheat(stage);
        // He would be led there first.
        if (LobbyButtonData.GetData(ELobbyButtonType.Talent) is { } talents && LobbyManager.IsOpenable(talents))
            TalentManager.Instance.SkipOnboardingForCheat();
        GameFlowManager.Instance.EnterLobby(skipProgressReward: true);
        ComeHome();
    }

    /// <summary>Starts a match from the lobby.</summary>
    /// <param name="takesBoosts">Whether he takes one along of each kind that he has.</param>
    public void StartMatch(bool takesBoosts = false)
    {
        BoostItemManager.SkipOnboardingForCheat();
        ComeHome();
        Press("BTN_TapToStart");
        // Once he is told that ads will come.
        if (IsShown("BTN_WithAD")) Press("BTN_WithAD");
        if (!IsShown("BTN_Start")) return;
        foreach (var boost in Host.Canvases.FindActive<BoostItemButton>())
            if (takesBoosts && boost.Count > 0) boost.GetInChildren<Button>()?.Click();
        Press("BTN_Start");
    }

    /// <summary>Takes what waits for him at home, until he can start the next match.</summary>
    public void ComeHome(Action? look = null)
    {
        while (true)
        {
            RunUntil(() => IsReachable("BTN_TapToStart") || GuidedTab is not null || HomeButtons.Any(IsWaiting), 30);
            look?.Invoke();
            if (GuidedTab is { } tab) FollowGuide(tab);
            else if (HomeButtons.FirstOrDefault(IsWaiting) is { } button) Press(button);
            else return;
        }
    }

    /// <summary>Plays one match from the lobby back to it.</summary>
    /// <returns>Whether the stage was won.</returns>
    public bool PlayMatch(Pilot pilot)
    {
        int stage = UserDataManager.Stage.StageNumber;
        StartMatch();
        RunUntil(
            () =>
            {
                Steer(pilot);
                return IsShown("BTN_TapToContinue");
            },
            600);
        pilot.LetGo(this);
        LeaveResult();
        return UserDataManager.Stage.StageNumber > stage;
    }

    /// <summary>Lets somebody steer, and decline what the match offers him: it waits for his answer.</summary>
    public void Steer(Pilot? pilot)
    {
        pilot?.Steer(this);
        if (Match is { IsPaused: true } && LeaveButtons.FirstOrDefault(IsShown) is { } button) Leave(button);
        // A skin that he tried on.
        else if (IsShown("BTN_TapToClose")) Leave("BTN_TapToClose");

        void Leave(string name)
        {
            pilot?.LetGo(this);
            Press(name);
        }
    }

    /// <summary>Lets another boss wait at the end. Told before the match, which shows it.</summary>
    public void SetBossLevel(int level)
    {
        foreach (var boss in Host.FindAll<BossSnake>())
        {
            boss.BaseStat.SetLevelForExpander(level);
            boss.SceneObject.GetInChildren<NamePlate>()?.UpdateText($"Lv{level}", bounce: false);
        }
    }

    /// <summary>Waits until the time of the match is up, and until the duel has shown who wins.</summary>
    /// <param name="ahead">So many levels more than the boss the player has then. From 0 on he wins.</param>
    public void Duel(int ahead)
    {
        EndTime(ahead);
        var fighters = (BaseSnake[])[Match!.Player, .. Host.FindAll<BossSnake>()];
        RunUntil(() => Array.Exists(fighters, static snake => snake.IsDead), 30);
    }

    /// <summary>Waits until the time of the match is up and both stand ready for a duel of that kind.</summary>
    /// <param name="ahead">So many levels more than the boss the player has then.</param>
    public void BeginDuel(EBossFightType type, int ahead)
    {
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(RemoteConfig.BF_ATTEMPT.RemoteConfigAsInt());
        // No kind comes twice in a row: after another one it is this one's turn.
        while (BossFightData.RandomPick() == type) continue;
        EndTime(ahead);
        RunUntil(() => Host.FindAll<BossFightBase>().Count > 0, 30);
    }

    /// <summary>Goes from the ranking of a match back to the lobby, without any videos.</summary>
    public void LeaveResult()
    {
        var match = Match;
        Press("BTN_TapToContinue");
        // The league and the offer of a skin may come before his pay.
        RunUntil(
            () =>
            {
                if (LeaveButtons.FirstOrDefault(IsShown) is { } button) Press(button);
                return Match != match;
            },
            60);
    }

    /// <summary>Leaves in another folder what would lie in that of its data, were the program killed now.</summary>
    public void CopyData(string folder) => CopyData(Host, folder);

    /// <inheritdoc cref="CopyData(string)"/>
    public static void CopyData(Host host, string folder)
    {
        // Files that are just being replaced can't be copied.
        host.SlowWork.Finish();
        Directory.CreateDirectory(folder);
        foreach (string file in Directory.GetFiles(host.Files.Path)) File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
    }

    public void Dispose() => Host.Dispose();

    private void EndTime(int ahead)
    {
        var match = Match!;
        RunUntil(() => match.Progress >= 1, 600);
        // What is in the mouth still counts, until the screen is black.
        Run(0.5 / Host.Clock.TimeScale);
        match.Player.SetLevel(match.BossLevel + ahead);
    }

    private void Step()
    {
        Host.Step(1 / FramesPerSecond);
        _onStep?.Invoke(this);
    }

    // It lets him do nothing else.
    private void FollowGuide(LobbyMenuButton tab)
    {
        tab.GetInChildren<Button>()!.Click();
        Run(1);
        if (!FocusOverlayHelper.IsActive)
        {
            LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
            return;
        }

        Press("BTN_Select");
        Press("BTN_Purchase");
        RunUntil(() => GuidedTab is not null, 10);
    }

    // What the winter market sells is there to be bought, not to be taken.
    private bool IsWaiting(string button) => IsReachable(button) && Find(button)!.GetInParents<ChristmasShopPanel>() is null;

    // No other screen lies over it.
    private bool IsReachable(string button) => Find(button) is { } control && IsOnTop(control);

    // Of several with one name the one that can be pressed, as under a guide. "Achievements/BTN_Tab" is the one that Achievements holds.
    private Control? Find(string name)
    {
        string[] path = name.Split('/');
        return Host.Front.Canvases.FindActive<Control>()
            .Where(control => control.Name == path[^1] && control.IsActiveAndEnabled && HasSize(control))
            .Where(control => path.Length == 1 || control.Transform.Parent?.SceneObject.Name == path[0])
            .OrderByDescending(IsOnTop).FirstOrDefault();
    }

    // Some grow out of nothing.
    private static bool HasSize(Control control) => control.Place.Covers(control.Place.ToScreen(control.Place.Rect.Center));

    private bool IsOnTop(Control control) =>
        Host.Front.Canvases.FindAt(control.Place.ToScreen(control.Place.Rect.Center)) is [var top, ..] && top.Transform.IsWithin(control.Transform);
}
