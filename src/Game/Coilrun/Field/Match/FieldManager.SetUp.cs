/*
 * Builds a match from the data of the current stage. Init runs once before ReadyGame and makes the
 * parts in the order in which they need each other: config and clock, camera, spawner, snakes,
 * pause, arena, growth, and last respawn and ranking. Parts that need something made later get a
 * function, which must not be called before that thing exists. The Create methods at the end
 * bundle such functions for the UI, the growth and the ad breaks.
 */
using Coilrun.AdBreak;
using Coilrun.FreeSkinTrial;
using Coilrun.NativeAds;
using Coilrun.Progress;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine.Drawing;
using Ostrel.Ads.Native;
using Ostrel.BuildTools;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Puts everything in its place that a match needs.</summary>
public sealed partial class FieldManager
{
    internal const string PATH_PLAYER = "Snake/PlayerSnake";
    internal const string PATH_ENEMY = "Snake/EnemySnake";
    internal const string PATH_BOSS = "Snake/BossSnake";

    // The largest arena lies far inside.
    private const float ClipDistance = 70_000;

    /// <param name="showResult">The match is over and its result comes.</param>
    /// <param name="gameOver">The player has seen all of it.</param>
    public void Init(Action showResult, Action gameOver)
    {
        (_showResult, _gameOver) = (showResult, gameOver);
        int stage = UserDataManager.Stage.StageNumber;
        _stageData = StageData.GetData(stage) ?? throw new InvalidOperationException("There are no stages");
        // Has to happen before the first snake is made below, or the entries of the new parts
        // would be lost.
        SnakePart.ClearIdentifierDict();
        _fieldConfig = new FieldConfig(isDynamic: _stageData.dynamic_balance == 1);
        EnemyTF.SceneObject.SetActive(false);
        Crown.SceneObject.SetActive(false);
        var names = new EnemyNames();
        // A remote value above 0 overrides the stage. With 60 the match lasts 60 seconds whatever
        // the stage says; with 0 the stage's own play_time counts.
        int playTime = RemoteConfig.AB_P_T.RemoteConfigAsInt();
        _clock = new MatchClock(playTime > 0 ? playTime : _stageData.play_time);
        Printer.Warning(
            "Init",
            $"(GROUP:{_stageData.ct_group}) - STAGE:{stage} | PLAYTIME:{_stageData.play_time} | "
            + $"DYNAMIC_BALANCE:{_stageData.dynamic_balance} | AD_BREAK_INTERVALS:{_stageData.adbreak_intervals}");
        InitCamera();
        FreeSkinTrialManager.Instance.RegistDonCallback(OnShowResult);
        // The arena doesn't exist yet. The context reaches it through a function, so the spawner
        // mustn't ask for a position before _arena is set below.
        Spawner.Init(_fieldConfig, CreateSpawnContext());
        // The player comes before the rivals, whose skins are chosen with his in view and who read
        // his size.
        var player = CreatePlayer();
        var enemies = CreateEnemies(stage, player, names);
        // A stage without theme data gives the boss skin 0. The pause and the arena below both
        // take this group, so it comes first.
        _snakes = new FieldSnakes(player, CreateBoss(StageThemeData.GetData(stage)?.boss_skin_id ?? 0), enemies);
        _pause = new MatchPause(_snakes);
        // Made here and not with the growth, because the arena wants the scale and the growth
        // wants the arena. On a stage that isn't dynamic it stays null and the scale is 1.
        var expander = _fieldConfig.IsDynamic ? new FieldExpander(_fieldConfig) : null;
        _arena = new FieldArena(
            Transform, _fieldConfig, DynamicWall, BossPath, Spawner, _snakes, () => expander?.CurrMapScale ?? 1);
        // The next stage shows when the player has seen what the last one gave him.
        _arena.SetFieldGround(ProgressManager.Instance.Stage);
        if (expander is not null)
        {
            // Only a dynamic stage gets this far, so elsewhere _growth stays null and its callers
            // ask with a question mark.
            _growth = new ArenaGrowth(expander, _arena, _snakes);
            _growth.Init();
        }

        _respawn = new EnemyRespawn(_snakes, _arena, names, _clock, _fieldConfig, _stageData, RespawnDelayCurve);
        NativeBackfill.Instance.Init(UserDataManager.Stage.TotalAttempt);
        _nativeAdsController = new IngameNativeAdsController(Transform);
        // The player and his rivals are ranked; the boss isn't in the list.
        _ranking = new FieldRanking([Player, .. _snakes.Enemies]);
    }

    /// <summary>
    /// Time, pause and closing are functions, so the spawner sees their state at each call; the
    /// spawn groups are fixed for the match.
    /// </summary>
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
        // Without perspective the near plane may lie behind the camera. The negative distance
        // keeps what is there in the picture, equally far both ways.
        camera.IsOrthographic = true;
        (camera.NearClipPlane, camera.FarClipPlane) = (-ClipDistance, ClipDistance);
        camera.Position = _fieldConfig.CAMERA_DEFAULT_POSITION;
        camera.Rotation = _fieldConfig.CAMERA_DEFAULT_ROTATION;
        camera.FOV = _fieldConfig.CAMERA_DEFAULT_FOV;
        camera.TargetOrthographicSize = _fieldConfig.CAMERA_DEFAULT_ORTHOGRAPHIC_SIZE;
        // Holds only until StartGame sets the offset of the match.
        camera.FollowOffset = _fieldConfig.CAMERA_DEFAULT_OFFSET;
    }

    private PlayerSnake CreatePlayer()
    {
        // There is no match without a player, so a missing prefab stops the set-up; for a rival or
        // the boss it is only logged.
        var player = ObjectUtil.LoadAndInstantiate<PlayerSnake>(PATH_PLAYER, Transform)
            ?? throw new InvalidOperationException($"{PATH_PLAYER}에 프리팹이 없습니다.");
        var context = CreateSnakeContext(
            UserDataManager.Profile.PlayerName, _fieldConfig.PlayerSpeed, SkinShopManager.Instance.EquipSkinID, OnDiePlayer);
        // The growth and the season flag are set after this, so both are looked up when the
        // functions run. The camera is held only during play, and only for a form at which the
        // arena expands.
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
        // On a dynamic stage this step is left out here.
        if (!_fieldConfig.IsDynamic) player.ApplyBaseStat();
        // The camera follows the head, which exists only after player.Init.
        CameraManager.Instance.FollowTF = player.BaseInfo.HeadTF;
        return player;
    }

    private EnemySnake[] CreateEnemies(int stage, PlayerSnake player, EnemyNames names)
    {
        var enemies = new List<EnemySnake>();
        // One rival is made for each child of EnemyTF, so the template decides how many there are
        // and where they begin.
        var points = EnemyTF.Children.ToArray();
        var catalogue = SkinManager.Instance;
        // A group without skins counts as an empty list, and the loop below then falls back to the
        // default skin.
        var skins = EnemySkins.Choose(
            catalogue.GetSkinItems(_stageData.EnemySkinGroupType) ?? [], catalogue.GetSkinItem(player.EquipSkinID), points.Length);
        skins.Shuffle();
        // The very first rivals give a new player time to look about.
        bool isFirstMatch = stage == 1 && UserDataManager.Stage.TotalAttempt == 0;
        // The remote interval is handed over only on stage 1 with no attempt made yet, and 0 in
        // all other matches. The player's size is a function, as he grows during the match.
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
            // All rivals share one prefab, so after one failure the rest would fail too. The match
            // goes on with those made so far, perhaps none.
            if (ObjectUtil.LoadAndInstantiate<EnemySnake>(PATH_ENEMY, points[i]) is not { } enemy)
            {
                Printer.Error("Init", $"{PATH_ENEMY}에 프리팹이 없습니다.");
                break;
            }

            // With 3 skins for 5 points, the points 0 to 2 get one each and 3 and 4 wear the
            // default.
            int skinID = skins.Count > i ? skins[i].ID : ProfileModel.DEFAULT_PROFILE_SKIN_ID;
            // The variable belongs to this turn of the loop, so the callback reports the death of
            // this rival and not of the last one made.
            enemy.Init(
                CreateSnakeContext(names.Take(), _fieldConfig.EnemySpeed, skinID, killer => OnDieEnemy(enemy, killer)), context);
            enemies.Add(enemy);
        }

        return [.. enemies];
    }

    private BossSnake? CreateBoss(int skinID)
    {
        const float Speed = 10;
        // Without the prefab the match runs on with no boss, so users of _snakes.Boss must expect
        // null.
        if (ObjectUtil.LoadAndInstantiate<BossSnake>(PATH_BOSS, Transform) is not { } boss)
        {
            Printer.Error("Init", $"{PATH_BOSS}에 프리팹이 없습니다.");
            return null;
        }

        // Placed before Init, which also gets the points of the path to follow.
        boss.Transform.Position = BossSpawnPos;
        boss.Init(CreateSnakeContext("Boss", Speed, skinID, OnDieBoss), _stageData.boss_level, BossPath.PathPoints);
        return boss;
    }

    /// <summary>
    /// Shared by the player, the rivals and the boss, who differ in name, speed, skin and what
    /// their death calls. The level cap is a function, because Init makes the growth only after the
    /// snakes; without growth int.MaxValue means no cap.
    /// </summary>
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

    /// <summary>
    /// The boss level, the season flag and IsNewPlayer are copied now, so this must wait until
    /// ReadyGame has set the flag. Functions give the values that change in play. The cheats are
    /// null outside a development build; the one for time leaves one second, so with 90 left it
    /// advances by 89.
    /// </summary>
    private FieldViewContext CreateViewContext() => new()
    {
        BossLevel = BossLevel,
        CrownTF = Crown,
        PlayerHeadTF = Player.BaseInfo.HeadTF,
        UpdatePlayerDir = Player.UpdateDirection,
        GetPlayerLevel = () => Player.BaseStat.Level,
        GetTransformationLevel = () => Player.BaseStat.TransformationLevel,
        GetHeadsInView = _snakes.FindHeadsInView,
        IsPaused = () => IsPaused,
        ChristmasEventActivated = _isChristmas,
        Boosts = _boosts.CreateContext(),
        IsNewPlayer = UserDataManager.Stage.TotalAttempt <= 1,
        Cheats = BuildSetting.IS_DEV
            ? new FieldCheats(
                () => Player.Die(ESnakeType.Unknown, "Test"), LevelUpPlayer, () => _clock.Advance(_clock.LeftTime - 1))
            : null,
    };

    private void LevelUpPlayer()
    {
        // Each turn adds one body with a level. The effects are held back until the last turn, so
        // they play once and not a hundred times.
        const int Levels = 100;
        for (int left = Levels - 1; left >= 0; left--)
            Player.TryAddBody(levelUp: true, skipBounceSoft: left > 0, skipBounceForce: left > 0, skipUpdateTmp: left > 0);
    }

    /// <summary>
    /// A stage without theme data grows with the default stage type.
    /// </summary>
    private GrowingMatch CreateGrowingMatch() => new(
        this, _snakes, _arena, _pause, ShowNumbers,
        StageThemeData.GetData(UserDataManager.Stage.StageNumber)?.StageType ?? default);

    /// <summary>
    /// The ad break stops and resumes the match only through Pause and Resume, which also keep the
    /// player's level and put it back. Both times are functions, so they follow the clock.
    /// </summary>
    private AdBreakMatch CreateAdBreakMatch() => new()
    {
        Stage = _stageData,
        Owner = this,
        Player = Player,
        IsPaused = () => IsPaused || IsExpanding || Player.IsPassing,
        Pause = PauseForAdBreak,
        Resume = ResumeAfterAdBreak,
        ShowNumbers = ShowNumbers,
        GetElapsedTime = () => _clock.ElapsedTime,
        GetLeftTime = () => _clock.LeftTime,
    };
}
