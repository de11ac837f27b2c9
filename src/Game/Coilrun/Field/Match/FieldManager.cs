using System.Numerics;
using Coilrun.AdBreak;
using Coilrun.BossFight;
using Coilrun.CoinReward;
using Coilrun.GoldRush;
using Coilrun.NativeAds;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Skin;
using Coilrun.Snake;
using Coilrun.UserData;
using Coilrun.Weapon;
using Engine;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>
/// One visit to the arena. It idles behind the lobby, with everything in place, until the match runs in it: from <see cref="Init"/>
/// over <see cref="ReadyGame"/> and <see cref="StartGame"/> to <see cref="GameOver"/>, which leads back to the lobby.
/// </summary>
public sealed partial class FieldManager : BehaviourBase, IFieldManager
{
    private static readonly Vector3 MatchCameraOffset = new(0, 200, -200);
    private static readonly LogClassPrinter Printer = new("FieldManager", "#08a4a7");

    private Action? _showResult;
    private Action? _gameOver;
    private bool _ready;
    private bool _bossFighted;
    private bool _isClosed;

    // From its beginning to its pay: a winter may end in between.
    private bool _isChristmas;

    // All of these are there from Init on.
    private FieldConfig _fieldConfig = null!;
    private StageData _stageData = null!;
    private MatchClock _clock = null!;
    private FieldSnakes _snakes = null!;
    private FieldRanking _ranking = null!;
    private FieldArena _arena = null!;
    private EnemyRespawn _respawn = null!;
    private MatchPause _pause = null!;
    private IngameNativeAdsController _nativeAdsController = null!;

    // And these from ReadyGame on.
    private FieldUIManager _uiManager = null!;
    private MatchBoosts _boosts = null!;
    private SkinTrial _skinTrial = null!;
    private Revival _revival = null!;
    private MatchReports _reports = null!;

    // Not every arena grows, and not every match comes to a duel.
    private ArenaGrowth? _growth;
    private BossFightController? _bossFightController;

    /// <summary>Each child is where one rival starts. Set by the template like the settings below.</summary>
    public Transform EnemyTF { get; init; } = null!;

    /// <summary>Worn by whoever leads.</summary>
    public Transform Crown { get; init; } = null!;

    public DynamicWall DynamicWall { get; init; } = null!;

    public Vector3 BossSpawnPos { get; init; }

    /// <summary>How the pause between two rivals that come back changes during a match.</summary>
    public Curve RespawnDelayCurve { get; init; } = null!;

    public FieldSpawner Spawner { get; init; } = null!;

    /// <summary>The sky where no ground brings its own.</summary>
    public Color SkyboxColor { get; init; } = Color.Black;

    public FieldBossPath BossPath { get; init; } = null!;

    public SceneObject GO => SceneObject;

    public PlayerSnake Player => _snakes.Player;

    public int EnemySpawnCount => EnemyTF.ChildCount;

    /// <summary>The player's place, from 1.</summary>
    public int PlayerRank => _ranking.RankOf(Player);

    public bool IsPaused => _pause.IsPaused;

    /// <summary>The arena is growing, from the announcement on. Nothing else may take hold of the player or the camera.</summary>
    public bool IsExpanding => _growth is { IsExpanding: true };

    /// <summary>How much of the time is over, 0 to 1.</summary>
    public float Progress => _clock.ElapsedTime / _clock.PlayTime;

    /// <summary>None until the match is decided.</summary>
    public MatchOutcome? Outcome { get; private set; }

    /// <summary>Who killed the snake that died last.</summary>
    public string LastKillerName { get; private set; } = "";

    /// <summary>What the player has to reach.</summary>
    public int BossLevel => _snakes.Boss?.BaseStat.Level ?? _stageData.boss_level;

    /// <summary>How large the arena is, compared with its smallest size.</summary>
    public float GetMapScale() => _arena.MapScale;

    public bool IsInsideField(Vector3 pos, bool isDebug) => DynamicWall.IsInsideField(pos, isDebug);

    /// <summary>For an ad between two modes: there is only one, so nothing comes.</summary>
    public void ShowModeInterstitial()
    {
    }

    /// <summary>Lines the snakes up and shows what a match shows.</summary>
    public void ReadyGame()
    {
        if (_ready) return;
        _ready = true;
        RefreshAbilities();
        _isChristmas = ChristmasEventManager.Instance.IsLive;
        Player.StopMove();
        Player.ArrangeParts(Vector3.Zero, Vector3.UnitZ);
        EnemyTF.SceneObject.SetActive(true);
        if (_fieldConfig.IsDynamic) EnemyGrowth.OnReadyGameGrowEnemy(_snakes, _stageData);
        _eventFX?.SceneObject.Destroy();
        StopRoutines();
        _boosts = new MatchBoosts(this, Player, _clock, _pause);
        _skinTrial = new SkinTrial(this, Player, _pause);
        _uiManager = new FieldUIManager(Transform, CreateViewContext());
        var revives = new ReviveCount();
        _revival = new Revival(Transform, _snakes, _clock, _pause, _uiManager, revives, EquipOriginSkin, EndMatch);
        _reports = new MatchReports(_snakes, _arena, _clock, _ranking, _boosts, revives);
        _uiManager.UpdateLeftTime(_clock.LeftTime);
        RefreshRanking();
        ShowThreats();
    }

    public void StartGame()
    {
        CameraManager.Instance.FollowOffset = MatchCameraOffset;
        RestaurantEventManager.Instance.OnStartGame();
        if (!CurrencyTestHelper.IsTestGroup)
            Player.AddCoin((int)Host.Chance.Range(_fieldConfig.BasicCoinMin, _fieldConfig.BasicCoinMax));
        Player.SetEarningRange(_fieldConfig.EarnCoinMin, _fieldConfig.EarnCoinMax);
        StartMove();
        Player.OnStart();
        // Where rivals may begin stronger than he does, he gets time to look round.
        if (_fieldConfig.IsDynamic && _stageData.start_level_ratio_max > 1) Player.ActiveInvincible();
        _arena.Ground?.Init(RemoteConfig.FIELD_FX.RemoteConfigAsInt() == 1);
        StartMatchRoutines();
        _arena.CreateObstacles(() => IsPaused || IsExpanding);
        Spawner.OnStart(Player, _isChristmas);
        _growth?.Start(CreateGrowingMatch());
        _nativeAdsController.OnStartGame(
            Player.BaseInfo.HeadTF, DynamicWall.TopNativeAdsSpawnPoint, DynamicWall.BotNativeAdsSpawnPoint);
        Crown.SceneObject.SetActive(true);
        _boosts.UseBrought();
        _boosts.StartOffers(_uiManager.ShowBoostButton);
        // Both before the match counts as a try of its stage.
        bool isGoldRush = new GoldRushManager().TryStartGoldRush(
            _snakes.Enemies, Spawner.SpawnCoin, () => Spawner.StartSpawnCoinBox(Player, DynamicWall), Player.BaseInfo.HeadTF);
        MatchReports.ReportAttempt();
        UserDataManager.Stage.OnStartGame();
        PiggybankEventManager.Instance.IncreaseTryCount();
        TryStartFreeSkinItemSpawn();
        foreach (var enemy in _snakes.Enemies) enemy.AdaptNamePlateScale();
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.PlayNormalMode);
        _reports.ReportStart(isGoldRush, () => BossLevel);
        _pause.Begin();
        Host.Quitting += OnQuitting;
        AdBreakManager.Instance.OnStartGame(CreateAdBreakMatch());
    }

    public void StartMove() => _snakes.StartMove();

    public void StopMove() => _snakes.StopMove();

    /// <summary>Something outside the match covers it.</summary>
    public void PauseExternal(bool isPaused) => PauseInternal(EPauseCause.Outside, isPaused);

    public void PauseInternal(EPauseCause cause, bool isPaused) => _pause.Set(cause, isPaused);

    /// <summary>Gives back everything that the match borrowed. Called before the object goes.</summary>
    public void Release()
    {
        _snakes.Release();
        Projectile.ReleaseAll();
        FieldItemPool.Instance.ReturnAll();
        FieldFXPool.Instance.ReturnAll();
        FieldObjectPool.Instance.ReturnAll();
        BodyPool.Instance.ReturnAll();
        Spawner.Clear();
    }

    protected override void OnDestroyed() => Host.Quitting -= OnQuitting;

    // Lets the numbers of the match step aside.
    private void ShowNumbers(bool isShown)
    {
        _uiManager.SetVisible(isShown);
        if (!isShown) RestaurantEventManager.Instance.HideScores();
    }

    private void PauseForAdBreak()
    {
        Player.OriginLevel = Player.BaseStat.Level;
        PauseInternal(EPauseCause.AdBreak, true);
    }

    private void ResumeAfterAdBreak()
    {
        EquipOriginSkin();
        PauseInternal(EPauseCause.AdBreak, false);
    }

    // As the player was when the match stood still. What was in his mouth then has counted since.
    private void EquipOriginSkin()
    {
        if (Player.EquipSkinID != Player.OriginEquipSkinID)
            Player.EquipSkin(SkinManager.Instance.GetSkinItem(Player.OriginEquipSkinID));
        Player.SetLevel(Math.Max(Player.OriginLevel, Player.BaseStat.Level));
        Printer.Log("EquipOriginSkin", $"원복된 스킨 ID : {Player.OriginEquipSkinID}");
    }
}
