/*
 * Takes the arena from waiting to playing, lets it be paused, and hands back what the match used.
 * Init must have run first, since ReadyGame and StartGame work on the snakes, clock, arena and
 * pause that it makes. ReadyGame fixes the season flag and builds the UI; StartGame then sets the
 * snakes, routines, spawner, growth and ad breaks going. Pauses from outside and from ad breaks
 * meet in PauseInternal, each under its own cause. Release empties the field into the pools, and
 * OnDestroyed lets go of the quit event.
 */
using System.Numerics;
using Coilrun.AdBreak;
using Coilrun.CoinReward;
using Coilrun.GoldRush;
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
    /// <summary>
    /// As high as it is far back, so the camera looks down at 45 degrees. It replaces the default
    /// offset of InitCamera when play starts.
    /// </summary>
    private static readonly Vector3 MatchCameraOffset = new(0, 200, -200);

    /// <summary>Lines the snakes up and shows what a match shows.</summary>
    public void ReadyGame()
    {
        // A second call does nothing. Once the flag is set, OnEquipFeed leaves the abilities alone
        // and OnEquipSkin puts a skin on without its ability.
        if (_ready) return;
        _ready = true;
        RefreshAbilities();
        // Must be set before CreateViewContext, which copies the value, and before StartGame hands
        // it to the spawner.
        _isChristmas = ChristmasEventManager.Instance.IsLive;
        Player.StopMove();
        Player.ArrangeParts(Vector3.Zero, Vector3.UnitZ);
        EnemyTF.SceneObject.SetActive(true);
        if (_fieldConfig.IsDynamic) EnemyGrowth.OnReadyGameGrowEnemy(_snakes, _stageData);
        _eventFX?.SceneObject.Destroy();
        // Ends what still runs from the idle arena. StartGame starts the match's own routines
        // later, and they would be stopped too if this came after them.
        StopRoutines();
        // RefreshRanking below writes to this UI, so it has to exist by then.
        _uiManager = new FieldUIManager(Transform, CreateViewContext());
        _uiManager.UpdateLeftTime(_clock.LeftTime);
        RefreshRanking();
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
        _arena.Ground?.Init(RemoteConfig.FIELD_FX.RemoteConfigAsInt() == 1);
        StartRoutine(Co_UpdateTime());
        StartRoutine(Co_RespawnEnemy());
        StartRoutine(Co_RefreshRanking());
        StartRoutine(Co_CheckOutside());
        StartRoutine(Co_GrowEnemy());
        StartRoutine(Co_ShowThreats());
        StartRoutine(Co_ArrangePlates());
        _arena.CreateObstacles(() => IsPaused || IsExpanding);
        Spawner.OnStart(Player, _isChristmas);
        // Null on a stage that isn't dynamic, where the arena keeps its size.
        _growth?.Start(new GrowingMatch(
            this, _snakes, _arena, _pause, ShowNumbers,
            StageThemeData.GetData(UserDataManager.Stage.StageNumber)?.StageType ?? default));
        _nativeAdsController?.OnStartGame(
            Player.BaseInfo.HeadTF, DynamicWall.TopNativeAdsSpawnPoint, DynamicWall.BotNativeAdsSpawnPoint);
        Crown.SceneObject.SetActive(true);
        _boosts.UseBrought();
        if (_uiManager is not null) _boosts.StartOffers(_uiManager.ShowBoostButton);
        // Before the match counts as a try of its stage.
        _isGoldRush = new GoldRushManager().TryStartGoldRush(
            _snakes.Enemies, Spawner.SpawnCoin, () => Spawner.StartSpawnCoinBox(Player, DynamicWall), Player.BaseInfo.HeadTF);
        // Reads StageAttempt, so it has to stand before Stage.OnStartGame.
        ReportAttempt();
        UserDataManager.Stage.OnStartGame();
        PiggybankEventManager.Instance.IncreaseTryCount();
        TryStartFreeSkinItemSpawn();
        foreach (var enemy in _snakes.Enemies) enemy.AdaptNamePlateScale();
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.PlayNormalMode);
        // The report carries the boosts brought along and the gold rush flag, so both must be
        // settled above.
        ReportStart();
        _pause.Begin();
        // For the ad break a growing arena or a passing player counts as paused, even while the
        // match itself isn't.
        AdBreakManager.Instance.OnStartGame(new AdBreakMatch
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
        });
    }

    public void StartMove() => _snakes.StartMove();

    public void StopMove() => _snakes.StopMove();

    /// <summary>Something outside the match covers it.</summary>
    public void PauseExternal(bool isPaused) => PauseInternal(EPauseCause.Outside, isPaused);

    public void PauseInternal(EPauseCause cause, bool isPaused) => _pause.Set(cause, isPaused);

    /// <summary>Gives back everything that the match borrowed. Called before the object goes.</summary>
    public void Release()
    {
        // The pools are reached through shared instances, not owned by this match, so its items,
        // effects, objects and bodies go back to them here.
        _snakes.Release();
        Projectile.ReleaseAll();
        FieldItemPool.Instance.ReturnAll();
        FieldFXPool.Instance.ReturnAll();
        FieldObjectPool.Instance.ReturnAll();
        BodyPool.Instance.ReturnAll();
        Spawner.Clear();
    }

    /// <summary>Lets the numbers of the match step aside.</summary>
    public void ShowNumbers(bool isShown)
    {
        // Does nothing to the UI before ReadyGame has made it. The restaurant scores are only
        // hidden here; showing the numbers again doesn't bring them back.
        _uiManager?.SetVisible(isShown);
        if (!isShown) RestaurantEventManager.Instance.HideScores();
    }

    private void PauseForAdBreak()
    {
        // Notes the level before the break, because ResumeAfterAdBreak sets the player back to it.
        Player.OriginLevel = Player.BaseStat.Level;
        PauseInternal(EPauseCause.AdBreak, true);
    }

    private void ResumeAfterAdBreak()
    {
        // Skin and level are put back while the match still stands; lifting the pause first would
        // let it run on with those of the break.
        EquipOriginSkin();
        PauseInternal(EPauseCause.AdBreak, false);
    }

    // As the player was when the match stood still.
    private void EquipOriginSkin()
    {
        // Skips the change when the right skin is already on. The level is set back in either
        // case.
        if (Player.EquipSkinID != Player.OriginEquipSkinID)
            Player.EquipSkin(SkinManager.Instance.GetSkinItem(Player.OriginEquipSkinID));
        Player.SetLevel(Player.OriginLevel);
        Printer.Log("EquipOriginSkin", $"원복된 스킨 ID : {Player.OriginEquipSkinID}");
    }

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
        // Counts from 99 down to 0. The first 99 calls skip the bounces and the text update, and
        // only the last one, with left at 0, shows them.
        const int Levels = 100;
        for (int left = Levels - 1; left >= 0; left--)
            Player.TryAddBody(levelUp: true, skipBounceSoft: left > 0, skipBounceForce: left > 0, skipUpdateTmp: left > 0);
    }

    protected override void OnDestroyed()
    {
        // Without this the event would keep hold of this object and call it after its end.
        Host.Quitting -= BookOpenResult;
        Host.Quitting -= DeclineRevive;
    }
}
