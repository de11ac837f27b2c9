using System.Numerics;
using Coilrun.AdBreak;
using Coilrun.CoinReward;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Skin;
using Coilrun.Snake;
using Coilrun.UserData;
using Coilrun.Weapon;
using Ostrel.BuildTools;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>From the idle arena to the running match, its pauses, and its end.</summary>
public sealed partial class FieldManager
{
    private static readonly Vector3 MatchCameraOffset = new(0, 200, -200);

    private readonly List<Vector2> _headsInView = [];

    /// <summary>Lines the snakes up and shows what a match shows.</summary>
    public void ReadyGame()
    {
        if (_ready) return;
        _ready = true;
        RefreshAbilities();
        _isChristmas = ChristmasEventManager.Instance.IsLive;
        _player.StopMove();
        _player.ArrangeParts(Vector3.Zero, Vector3.UnitZ);
        EnemyTF.SceneObject.SetActive(true);
        OnReadyGameGrowEnemy();
        _eventFX?.SceneObject.Destroy();
        StopRoutines();
        _uiManager = new FieldUIManager(Transform, CreateViewContext());
        _uiManager.UpdateLeftTime(_clock.LeftTime);
        RefreshRanking();
    }

    public void StartGame()
    {
        CameraManager.Instance.FollowOffset = MatchCameraOffset;
        RestaurantEventManager.Instance.OnStartGame();
        if (!CurrencyTestHelper.IsTestGroup)
            _player.AddCoin((int)Host.Chance.Range(_fieldConfig.BasicCoinMin, _fieldConfig.BasicCoinMax));
        _player.SetEarningRange(_fieldConfig.EarnCoinMin, _fieldConfig.EarnCoinMax);
        StartMove();
        _player.OnStart();
        _fieldGround?.Init(RemoteConfig.FIELD_FX.RemoteConfigAsInt() == 1);
        StartRoutine(Co_UpdateTime());
        StartRoutine(Co_RespawnEnemy());
        StartRoutine(Co_RefreshRanking());
        StartRoutine(Co_CheckOutside());
        StartRoutine(Co_GrowEnemy());
        StartRoutine(Co_ShowThreats());
        StartRoutine(Co_ArrangePlates());
        CreateObstacles();
        Spawner.OnStart(_player, _isChristmas);
        StartGrowth();
        _nativeAdsController?.OnStartGame(
            _player.BaseInfo.HeadTF, DynamicWall.TopNativeAdsSpawnPoint, DynamicWall.BotNativeAdsSpawnPoint);
        Crown.SceneObject.SetActive(true);
        StartBoosts();
        StartGoldRush();
        ReportAttempt();
        UserDataManager.Stage.OnStartGame();
        PiggybankEventManager.Instance.IncreaseTryCount();
        TryStartFreeSkinItemSpawn();
        foreach (var enemy in _enemies) enemy.AdaptNamePlateScale();
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.PlayNormalMode);
        ReportStart();
        _isStarted = true;
        AdBreakManager.Instance.OnStartGame(new AdBreakMatch
        {
            Stage = _stageData,
            Owner = this,
            Player = _player,
            IsPaused = () => IsPaused || IsExpanding || _player.IsPassing,
            Pause = PauseForAdBreak,
            Resume = ResumeAfterAdBreak,
            ShowNumbers = ShowNumbers,
            GetElapsedTime = () => _clock.ElapsedTime,
            GetLeftTime = () => _clock.LeftTime,
        });
    }

    public void StartMove()
    {
        _player.StartMove();
        foreach (var enemy in _enemies) enemy.StartMove();
    }

    public void StopMove()
    {
        _player.StopMove();
        foreach (var enemy in _enemies) enemy.StopMove();
    }

    /// <summary>Something outside the match covers it.</summary>
    public void PauseExternal(bool isPaused) => PauseInternal(EPauseCause.Outside, isPaused);

    /// <summary>Each cause holds the match on its own, so that the end of one can't wake it too early.</summary>
    public void PauseInternal(EPauseCause cause, bool isPaused)
    {
        if (!_isStarted) return;
        _pauseCauses = isPaused ? _pauseCauses | cause : _pauseCauses & ~cause;
        foreach (var snake in AllSnakes()) snake.SetPaused(IsPaused);
    }

    /// <summary>Gives back everything that the match borrowed. Called before the object goes.</summary>
    public void Release()
    {
        foreach (var snake in AllSnakes())
        {
            snake.Release();
            snake.ClearBehavior();
        }

        Projectile.ReleaseAll();
        FieldItemPool.Instance.ReturnAll();
        FieldFXPool.Instance.ReturnAll();
        FieldObjectPool.Instance.ReturnAll();
        BodyPool.Instance.ReturnAll();
        Spawner.Clear();
    }

    private void PauseForAdBreak()
    {
        _player.OriginLevel = _player.BaseStat.Level;
        PauseInternal(EPauseCause.AdBreak, true);
    }

    private void ResumeAfterAdBreak()
    {
        EquipOriginSkin();
        PauseInternal(EPauseCause.AdBreak, false);
    }

    // As the player was when the match stood still.
    private void EquipOriginSkin()
    {
        if (_player.EquipSkinID != _player.OriginEquipSkinID)
            _player.EquipSkin(SkinManager.Instance.GetSkinItem(_player.OriginEquipSkinID));
        _player.SetLevel(_player.OriginLevel);
        Printer.Log("EquipOriginSkin", $"원복된 스킨 ID : {_player.OriginEquipSkinID}");
    }

    private FieldViewContext CreateViewContext() => new()
    {
        BossLevel = BossLevel,
        CrownTF = Crown,
        PlayerHeadTF = _player.BaseInfo.HeadTF,
        UpdatePlayerDir = _player.UpdateDirection,
        GetPlayerLevel = () => _player.BaseStat.Level,
        GetTransformationLevel = () => _player.BaseStat.TransformationLevel,
        GetHeadsInView = FindHeadsInView,
        IsPaused = () => IsPaused,
        ChristmasEventActivated = _isChristmas,
        Boosts = CreateBoostContext(),
        IsNewPlayer = UserDataManager.Stage.TotalAttempt <= 1,
        Cheats = BuildSetting.IS_DEV
            ? new FieldCheats(
                () => _player.Die(ESnakeType.Unknown, "Test"), LevelUpPlayer, () => _clock.Advance(_clock.LeftTime - 1))
            : null,
    };

    private IReadOnlyList<Vector2> FindHeadsInView()
    {
        var camera = CameraManager.Instance;
        _headsInView.Clear();
        Add(_player);
        foreach (var enemy in _enemies) Add(enemy);
        return _headsInView;

        void Add(BaseSnake snake)
        {
            if (snake.IsDead || snake.ReadablePlate is null) return;
            var place = camera.WorldToScreenPoint(snake.HeadPosition);
            _headsInView.Add(new Vector2(place.X, place.Y));
        }
    }

    private void LevelUpPlayer()
    {
        const int Levels = 100;
        for (int left = Levels - 1; left >= 0; left--)
            _player.TryAddBody(levelUp: true, skipBounceSoft: left > 0, skipBounceForce: left > 0, skipUpdateTmp: left > 0);
    }

    protected override void OnDestroyed()
    {
        Host.Quitting -= BookOpenResult;
        Host.Quitting -= DeclineRevive;
    }
}
