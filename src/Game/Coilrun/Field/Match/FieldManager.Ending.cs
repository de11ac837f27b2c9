using System.Collections;
using Coilrun.AdBreak;
using Coilrun.BossFight;
using Coilrun.FreeSkinTrial;
using Coilrun.GlobalEvent;
using Coilrun.LeaderBoard;
using Coilrun.Mission;
using Coilrun.UserData;
using Coilrun.Util;
using Coilrun.Weapon;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>How a match ends: by a death, or by the duel with the boss when its time is up.</summary>
public sealed partial class FieldManager
{
    private const float BeforeResult = 1; // seconds
    private const float CoverTime = 0.15f;
    private const float CloseFollowSpeed = 15;

    private void OnDiePlayer(string killerName)
    {
        Printer.Log("OnDiePlayer", "Player Die");
        LastKillerName = killerName;
        CountDeath();
        OweOutcome();
        if (_revival.TryOffer(killerName)) return;
        _uiManager.ShowKiller(killerName);
        EndMatch();
    }

    private void CountDeath()
    {
        UserDataManager.Stage.OnDiePlayer(Player.BaseStat.Level);
        UserDataManager.InGameStatistics.AddCount(EAchievementEvent.Die);
    }

    private void EndMatch()
    {
        Decide();
        SceneObject.Add<FastForward>();
        CloseGame();
        if (_bossFighted) _uiManager.OnCloseGame(OfferTrialSkin);
        else OfferTrialSkin();
    }

    // All stand still as they are: with more time they go on from there.
    private IEnumerator Co_TimeOver()
    {
        PauseInternal(EPauseCause.TimeOver, true);
        OweOutcome();
        // What is in his mouth still counts, and a boost that was asked for in the last second.
        while (Player.IsSwallowing || AdsHelper.RewardedVideo.IsBusy) yield return null;
        // It counts for the rewards of the stage, also if the game ends before he has lost the duel.
        UserDataManager.Stage.OnDiePlayer(Player.BaseStat.Level);
        OweOutcome();
        bool isAnswered = false;
        _uiManager.TryShowTimeExtension(
            Transform, Player.BaseStat.Level, BossLevel, seconds =>
            {
                _clock.Extend(seconds);
                isAnswered = true;
            }, () => isAnswered = true);
        while (!isAnswered) yield return null;
        if (_clock.IsOver)
        {
            ShowBossFight();
            yield break;
        }

        MatchOutcome.Forgive();
        PauseInternal(EPauseCause.TimeOver, false);
    }

    private void ShowBossFight()
    {
        if (_bossFighted) return;
        _bossFighted = true;
        if (_snakes.Boss is not null)
            _bossFightController = new BossFightController(Player, _snakes.Boss, CameraManager.Instance, IsBossFightUnlocked);
        StopMove();
        AdBreakManager.Instance.OnEndGame();
        _growth?.Stop();
        // Who has only just bitten wears it in the duel too.
        _skinTrial.PutOn();
        StopRoutines();
        _uiManager.ShowTimeOver(ClearArena, BeginDuel);
    }

    private static bool IsBossFightUnlocked() =>
        UserDataManager.Stage.TotalAttempt >= RemoteConfig.BF_ATTEMPT.RemoteConfigAsInt();

    // Behind the black screen. Nobody grows any more, so the levels have decided: the duel only shows it.
    private void ClearArena()
    {
        Decide();
        EnemyTF.SceneObject.SetActive(false);
        Projectile.ReleaseAll();
        // Not before: a head that was about to touch somebody would still die of it.
        PauseInternal(EPauseCause.TimeOver, false);
        Crown.SceneObject.SetActive(false);
        _arena.Clear();
        if (_bossFightController is not { } duel) return;
        duel.SetupBossFight();
        _nativeAdsController.OnStartBossFight(duel.GetNativeAdsTransform(), duel.GetFollowTarget(), duel.GetNativeAdsOffset());
        if (duel.DeActiveFieldGround) _arena.Ground?.SceneObject.SetActive(false);
    }

    private void BeginDuel()
    {
        if (_bossFightController is null) OnBossFightComplete();
        else _bossFightController.Play(OnBossFightComplete);
    }

    private void OnBossFightComplete()
    {
        if (Outcome?.Reason == EGameOverReason.Success)
        {
            OnDieBoss(Player.BaseInfo.Name);
            return;
        }

        LastKillerName = _snakes.Boss?.BaseInfo.Name ?? "";
        EndMatch();
    }

    private void OnDieBoss(string killerName)
    {
        Printer.Log("OnDieBoss", "Boss Die");
        SceneObject.Add<FastForward>();
        _uiManager.ShowVictory();
        Player.EnableNamePlate(false);
        LastKillerName = killerName;
        this.Invoke(CoroutineUtil.WaitForSeconds(BeforeResult), () =>
        {
            CloseGame();
            OfferTrialSkin();
        });
    }

    // From now on the player has what he earned, however the game ends. The screens to come still count it up.
    private void Decide()
    {
        if (Outcome is not null) return;
        Outcome = CreateOutcome();
        if (Outcome.Reason == EGameOverReason.Fail_By_Boss) CountDeath();
        else if (Outcome.Reason == EGameOverReason.Success) CountBoss();
        Outcome.BookPoints();
        Outcome.Owe();
        SaveDeeds();
    }

    // As it stands. He may still get another life or more time, and the program could be killed meanwhile.
    private void OweOutcome()
    {
        RefreshRanking();
        CreateOutcome().Owe();
        SaveDeeds();
    }

    private static void SaveDeeds()
    {
        UserDataManager.InGameStatistics.OnGameOver();
        GlobalEventManager.Save();
        MissionManager.Instance.Save();
    }

    private static void CountBoss()
    {
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Boss, 1);
        UserDataManager.InGameStatistics.AddCount(EAchievementEvent.KillBoss);
    }

    private MatchOutcome CreateOutcome() =>
        MatchOutcome.Of(GetGameOverReason(), Player, BossLevel, _isChristmas ? Player.EventItemCount : null, PlayerRank);

    private EGameOverReason GetGameOverReason()
    {
        if (!_clock.IsOver) return EGameOverReason.Fail_By_Enemy;
        return Player.BaseStat.Level < BossLevel ? EGameOverReason.Fail_By_Boss : EGameOverReason.Success;
    }

    private void OnQuitting()
    {
        // Whoever closes the window while he is offered another life or more time has declined it, and gets what he earned.
        if (_pause.IsHeldBy(EPauseCause.Revive) || _clock.IsOver) Decide();
        Outcome?.Pay();
        Outcome?.BookShadow();
        BookStage();
    }

    private void BookStage()
    {
        if (Outcome is not { IsStageBooked: false } outcome) return;
        // First, as it tells of the stage that was played.
        _reports.ReportEnd(outcome.Reason, _uiManager.TimeExtended, _isChristmas);
        outcome.BookStage();
    }

    private void CloseGame()
    {
        if (_isClosed) return;
        _isClosed = true;
        _growth?.Stop();
        _boosts.StopOffers();
        _skinTrial.Stop();
        if (!_bossFighted) _nativeAdsController.OnCloseGame();
        var camera = CameraManager.Instance;
        camera.LockedOrthoSize = camera.LockedPosition = false;
        camera.FollowSpeed = CloseFollowSpeed;
    }

    // A skin that was only tried on is offered before the result.
    private void OfferTrialSkin()
    {
        if (Player.IsEquipFreeSkin) FreeSkinTrialManager.Instance.ShowOfferView();
        else OnShowResult();
    }

    private void OnShowResult()
    {
        Printer.Log("OnShowResult", "");
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.IngameReward_Clear_Failed);
        _showResult?.Invoke();
        StartRoutine(Co_ShowResult());
    }

    private IEnumerator Co_ShowResult()
    {
        var outcome = Outcome ?? throw new InvalidOperationException("The match wasn't decided");
        AdBreakManager.Instance.OnEndGame();
        _uiManager.OnCloseGame(_uiManager.DestroyFieldView);
        yield return CoroutineUtil.WaitForSeconds(BeforeResult);
        // As it stood when the play ended: the player has read his place there.
        bool isSeen = false;
        var view = _uiManager.ShowRankingView(Transform, _ranking.Sorted, Player, outcome, () => isSeen = true);
        while (!isSeen) yield return null;
        yield return Co_ShowLeague(view);
        if (view is not null) yield return view.Hide();
        ObjectUtil.SafeDestroy(view);
        _uiManager.ShowRewardView(Transform, outcome, StopMove, GameOver);
    }

    private static IEnumerator Co_ShowLeague(RankingView? view) =>
        CoroutineWaiter.Call(done => LeaderBoardManager.Instance.ShowLeaderBoard(EEnterType.Score_Review, view, done));

    private void GameOver(float delayToGoLobby)
    {
        _growth?.SaveScore();
        UserDataManager.Achievement.OnGameOver();
        BookStage();
        Release();
        App.Coroutine(Co_GoToLobby(delayToGoLobby));
    }

    private IEnumerator Co_GoToLobby(float delay)
    {
        yield return Wait.Seconds(MathF.Max(0, delay - CoverTime));
        // The lobby comes out of black, and no later for that.
        TemporaryViewHelper.ShowFade(fadeIn: true, CoverTime, () =>
        {
            _bossFightController?.Release();
            _gameOver?.Invoke();
        });
    }
}
