using System.Numerics;
using Coilrun.FeedShop;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.AutoPlay;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.SessionEvent.Restaurant;

/// <summary>The race without any screens, with settings that are easy to count with.</summary>
internal static class RaceHost
{
    public const double Minute = 60; // seconds
    public const double Moment = 0.1;
    public const int Duration = 30; // minutes, as the next one
    public const int Pause = 60;

    private static readonly (string Key, int Value)[] Settings =
    [
        (RemoteConfig.E_O_EAT_ON, 1),
        (RemoteConfig.E_O_EAT_ATTEMPT_FIRST, 3),
        (RemoteConfig.E_O_EAT_ATTEMPT, 2),
        (RemoteConfig.E_O_EAT_DURATION, Duration),
        (RemoteConfig.E_O_EAT_ON_COOL_TIME, Pause),
        (RemoteConfig.E_O_EAT_TRY_COUNT, 2),
        (RemoteConfig.DC_RESET_HOUR, 0),
    ];

    private static RestaurantEventManager Race => RestaurantEventManager.Instance;

    /// <param name="folder">Where it saves; none forgets everything.</param>
    /// <param name="time">Of the first day, when the clock begins.</param>
    /// <param name="remote">Settings that differ.</param>
    public static Host Start(string? folder = null, TimeSpan time = default, params (string Key, int Value)[] remote)
    {
        var host = new Host(new HostOptions
        {
            FailuresStop = true,
            DataFolder = folder,
            DeviceClock = new SteppedDeviceClock(new DateTime(2026, 6, 1, 0, 0, 0, DateTimeKind.Utc) + time),
        }).WithTables();
        foreach (var (key, value) in Settings.Concat(remote)) DataBase.Get<RemoteConfig>(key)!.value = $"{value}";
        DataBase.SetInitialized();
        UserDataManager.Init();
        FrameData.Init(DataBase.GetValuesToList<FrameData>(DataBase.TYPE_BY.ID));
        SkinManager.Instance.Init();
        FeedShopManager.Instance.Init();
        SkinShopManager.Instance.Init(static _ => { });
        new SceneObject(nameof(App)).Add<App>();
        Race.Init();
        return host;
    }

    /// <summary>Plays a match that eats so many heads.</summary>
    public static void Play(int heads = 0, bool isSurvival = true)
    {
        Race.OnStartGame();
        UserDataManager.Stage.OnStartGame();
        Eat(ERestaurantEventScoreType.SnakeHead, heads);
        Race.OnGameOver(isSurvival);
    }

    /// <summary>Bites so often.</summary>
    public static void Eat(ERestaurantEventScoreType what, int times = 1)
    {
        var head = new SceneObject("Head").Transform;
        for (int i = 0; i < times; i++) Race.AddPlayerScore(what, head, Vector3.One);
    }

    /// <summary>Eats so much that no rival comes near him any more.</summary>
    public static void PlayForVictory()
    {
        Race.OnStartGame();
        for (int i = 0; i < 1_000_000; i++) Race.RankData.AddPlayerScore(ERestaurantEventScoreType.SnakeHead);
        Race.RankData.CalculatePlayerScore();
        // They answer what he ate in the match that ends, and may get more of it than he.
        Race.RankData.OnStartGame();
        Race.OnGameOver(isSurvival: true);
    }

    /// <summary>Plays until a race begins.</summary>
    public static void Begin()
    {
        for (int matches = 0; !Race.TryStartLive(); matches++)
        {
            if (matches > 10) throw new TimeoutException("No race begins");
            Play();
        }
    }

    /// <summary>Comes home and presses what leads on.</summary>
    public static void ComeHome(Host host)
    {
        bool isGreeted = false;
        Race.TryStartLive();
        Race.CheckEndLive(() => isGreeted = true);
        for (double left = Minute; !isGreeted; left -= Moment)
        {
            Assert.True(left > 0, "The lobby waits forever");
            host.Step(Moment);
            foreach (var view in host.FindAll<IAutoPlayable>().Where(static view => view.IsReady())) view.AutoPlay(static () => { });
        }
    }
}
