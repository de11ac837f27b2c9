using System.Numerics;
using Coilrun.BossFight;
using Coilrun.FreeSkinTrial;
using Coilrun.NativeAds;
using Coilrun.Progress;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Engine.Drawing;
using Engine.Motion;
using Ostrel.Ads.Native;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>One visit to the arena. It idles behind the lobby, with everything in place, until the match runs in it.</summary>
public sealed partial class FieldManager : BehaviourBase, IFieldManager
{
    private const string PATH_PLAYER = "Snake/PlayerSnake";
    private const string PATH_ENEMY = "Snake/EnemySnake";
    private const string PATH_BOSS = "Snake/BossSnake";

    // The largest arena lies far inside.
    private const float ClipDistance = 70_000;

    private static readonly LogClassPrinter Printer = new("FieldManager", "#08a4a7");

    private Action? _showResult;
    private Action? _gameOver;
    private bool _ready;
    private bool _isClosed;
    private bool _bossFighted;
    private bool _isGoldRush;
    private FieldUIManager? _uiManager;
    private BossFightController? _bossFightController;

    // Only an arena that grows has one.
    private ArenaGrowth? _growth;
    private IngameNativeAdsController? _nativeAdsController;

    // All of these are there from Init on.
    private FieldConfig _fieldConfig = null!;
    private StageData _stageData = null!;
    private MatchClock _clock = null!;
    private FieldRanking _ranking = null!;
    private FieldSnakes _snakes = null!;
    private FieldArena _arena = null!;
    private EnemyRespawn _respawn = null!;
    private MatchPause _pause = null!;
    private MatchBoosts _boosts = null!;
    private SkinTrial _skinTrial = null!;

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

    /// <param name="showResult">The match is over and its result comes.</param>
    /// <param name="gameOver">The player has seen all of it.</param>
    public void Init(Action showResult, Action gameOver)
    {
        (_showResult, _gameOver) = (showResult, gameOver);
        int stage = UserDataManager.Stage.StageNumber;
        _stageData = StageData.GetData(stage) ?? throw new InvalidOperationException("There are no stages");
        SnakePart.ClearIdentifierDict();
        _fieldConfig = new FieldConfig(isDynamic: _stageData.dynamic_balance == 1);
        EnemyTF.SceneObject.SetActive(false);
        Crown.SceneObject.SetActive(false);
        var names = new EnemyNames();
        int playTime = RemoteConfig.AB_P_T.RemoteConfigAsInt();
        _clock = new MatchClock(playTime > 0 ? playTime : _stageData.play_time);
        Printer.Warning(
            "Init",
            $"(GROUP:{_stageData.ct_group}) - STAGE:{stage} | PLAYTIME:{_stageData.play_time} | "
            + $"DYNAMIC_BALANCE:{_stageData.dynamic_balance} | AD_BREAK_INTERVALS:{_stageData.adbreak_intervals}");
        InitCamera();
        FreeSkinTrialManager.Instance.RegistDonCallback(OnShowResult);
        Spawner.Init(_fieldConfig, CreateSpawnContext());
        var player = CreatePlayer();
        var enemies = CreateEnemies(stage, player, names);
        _snakes = new FieldSnakes(player, CreateBoss(StageThemeData.GetData(stage)?.boss_skin_id ?? 0), enemies);
        _pause = new MatchPause(_snakes);
        _boosts = new MatchBoosts(this, player, _clock, _pause);
        _skinTrial = new SkinTrial(this, player, _pause);
        var expander = _fieldConfig.IsDynamic ? new FieldExpander(_fieldConfig) : null;
        _arena = new FieldArena(Transform, _fieldConfig, DynamicWall, BossPath, Spawner, _snakes, () => expander?.CurrMapScale ?? 1);
        // The next stage shows when the player has seen what the last one gave him.
        _arena.SetFieldGround(ProgressManager.Instance.Stage);
        if (expander is not null)
        {
            _growth = new ArenaGrowth(expander, _arena, _snakes);
            _growth.Init();
        }

        _respawn = new EnemyRespawn(_snakes, _arena, names, _clock, _fieldConfig, _stageData, RespawnDelayCurve);
        NativeBackfill.Instance.Init(UserDataManager.Stage.TotalAttempt);
        _nativeAdsController = new IngameNativeAdsController(Transform);
        _ranking = new FieldRanking([Player, .. _snakes.Enemies]);
    }

    /// <summary>How large the arena is, compared with its smallest size.</summary>
    public float GetMapScale() => _arena.MapScale;

    public bool IsInsideField(Vector3 pos, bool isDebug) => DynamicWall.IsInsideField(pos, isDebug);

    /// <summary>For an ad between two modes: there is only one, so nothing comes.</summary>
    public void ShowModeInterstitial()
    {
    }

    private FieldSpawnContext CreateSpawnContext() => new(
        _stageData.field_feed_spawn_group,
        _stageData.field_item_spawn_group,
        DynamicWall,
        () => _clock.LeftTime,
        (pos, isDebug) => _arena.IsEnablePos(pos, isDebug),
        () => IsPaused,
        () => _isClosed);

    private void InitCamera()
    {
        var camera = CameraManager.Instance;
        camera.ClearFlags = EClearFlags.Skybox;
        camera.SetSkybox(new Material { Color = SkyboxColor });
        camera.IsOrthographic = true;
        (camera.NearClipPlane, camera.FarClipPlane) = (-ClipDistance, ClipDistance);
        camera.Position = _fieldConfig.CAMERA_DEFAULT_POSITION;
        camera.Rotation = _fieldConfig.CAMERA_DEFAULT_ROTATION;
        camera.FOV = _fieldConfig.CAMERA_DEFAULT_FOV;
        camera.TargetOrthographicSize = _fieldConfig.CAMERA_DEFAULT_ORTHOGRAPHIC_SIZE;
        camera.FollowOffset = _fieldConfig.CAMERA_DEFAULT_OFFSET;
    }

    private PlayerSnake CreatePlayer()
    {
        var player = ObjectUtil.LoadAndInstantiate<PlayerSnake>(PATH_PLAYER, Transform)
            ?? throw new InvalidOperationException($"{PATH_PLAYER}에 프리팹이 없습니다.");
        var context = CreateSnakeContext(
            UserDataManager.Profile.PlayerName, _fieldConfig.PlayerSpeed, SkinShopManager.Instance.EquipSkinID, OnDiePlayer);
        player.Init(context, new PlayerContext
        {
            OnChangeTransformLevel = (form, isPlayingInGame) =>
            {
                if (isPlayingInGame && _fieldConfig.IsExpandMap(form)) _growth?.HoldCamera();
            },
            OnKill = OnKillEnemy,
            OnEatBody = () => AddRestaurantScore(ERestaurantEventScoreType.SnakeBody),
            OnGetFieldItem = OnGetFieldItem,
            IsLivePassEffect = () => _isChristmas && ChristmasEventManager.Instance.IsPurchasedPass,
            EventPassItemRate = ChristmasEventManager.Instance.PassEffect_ItemRate,
        });
        LetItSnow(player);
        if (!_fieldConfig.IsDynamic) player.ApplyBaseStat();
        CameraManager.Instance.FollowTF = player.BaseInfo.HeadTF;
        return player;
    }

    private EnemySnake[] CreateEnemies(int stage, PlayerSnake player, EnemyNames names)
    {
        var enemies = new List<EnemySnake>();
        var points = EnemyTF.Children.ToArray();
        var catalogue = SkinManager.Instance;
        var skins = EnemySkins.Choose(
            catalogue.GetSkinItems(_stageData.EnemySkinGroupType) ?? [], catalogue.GetSkinItem(player.EquipSkinID), points.Length);
        skins.Shuffle();
        // The very first rivals give a new player time to look about.
        bool isFirstMatch = stage == 1 && UserDataManager.Stage.TotalAttempt == 0;
        var context = new EnemyContext(
            _stageData.detect_interval_min,
            _stageData.detect_interval_max,
            _stageData.detect_interval_change_amount,
            isFirstMatch ? RemoteConfig.T_S_AI_INTERVAL.RemoteConfigAsFloat() : 0,
            WallDetectInterval: 0,
            OnHitProjectile: null,
            () => player.BaseStat.Scale.X);
        for (int i = 0; i < points.Length; i++)
        {
            if (ObjectUtil.LoadAndInstantiate<EnemySnake>(PATH_ENEMY, points[i]) is not { } enemy)
            {
                Printer.Error("Init", $"{PATH_ENEMY}에 프리팹이 없습니다.");
                break;
            }

            int skinID = skins.Count > i ? skins[i].ID : ProfileModel.DEFAULT_PROFILE_SKIN_ID;
            enemy.Init(
                CreateSnakeContext(names.Take(), _fieldConfig.EnemySpeed, skinID, killer => OnDieEnemy(enemy, killer)), context);
            enemies.Add(enemy);
        }

        return [.. enemies];
    }

    private BossSnake? CreateBoss(int skinID)
    {
        const float Speed = 10;
        if (ObjectUtil.LoadAndInstantiate<BossSnake>(PATH_BOSS, Transform) is not { } boss)
        {
            Printer.Error("Init", $"{PATH_BOSS}에 프리팹이 없습니다.");
            return null;
        }

        boss.Transform.Position = BossSpawnPos;
        boss.Init(CreateSnakeContext("Boss", Speed, skinID, OnDieBoss), _stageData.boss_level, BossPath.PathPoints);
        return boss;
    }

    private BaseContext CreateSnakeContext(string name, float speed, int skinID, Action<string> onDie) => new(
        _fieldConfig,
        name,
        speed,
        SkinManager.Instance.GetSkinItem(skinID),
        () => _growth?.ScaleLevelMax ?? int.MaxValue,
        Spawner.SpawnFlesh,
        onDie,
        IsInsideField,
        () => _isClosed);
}
