using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Snake;
using Coilrun.Util;
using Engine;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>All screens of a match. One that can't be shown is passed over, so that the match always goes on.</summary>
public sealed class FieldUIManager
{
    private const string PATH_FIELD_VIEW = "Field/UI/FieldView";
    private const string PATH_RANKING_VIEW = "Field/UI/RankingView";
    private const string PATH_REWARD_VIEW = "Field/UI/RewardView_TimeAttack";
    private const float DelayToGoLobby = 2; // seconds

    private FieldView? _fieldView;

    /// <param name="parent">Under which the screens hang; they go with it.</param>
    public FieldUIManager(Transform parent, FieldViewContext context)
    {
        _fieldView = Load<FieldView>(PATH_FIELD_VIEW, parent);
        _fieldView?.Init(context);
    }

    public void UpdateLeftTime(float leftTime) => _fieldView?.UpdateLeftTime(leftTime);

    public void UpdateRanking(int playerRank, IReadOnlyList<IFieldSnake> ranking) =>
        _fieldView?.UpdateRanking(playerRank, ranking);

    public void UpdateKillCount(int count) => _fieldView?.UpdateKillCount(count);

    public void ShowKiller(string name) => _fieldView?.ShowKiller(name);

    /// <param name="onTimeOver">The screen is black: the moment to change the arena.</param>
    /// <param name="onBossFight">All can see the duel.</param>
    public void ShowTimeOver(Action onTimeOver, Action onBossFight)
    {
        if (_fieldView is not null)
        {
            _fieldView.ShowTimeOver(onTimeOver, onBossFight);
            return;
        }

        onTimeOver();
        onBossFight();
    }

    public void OnCloseGame(Action? done)
    {
        if (_fieldView is null) done?.Invoke();
        else _fieldView.OnCloseGame(done);
    }

    public void DestroyFieldView()
    {
        ObjectUtil.SafeDestroy(_fieldView);
        _fieldView = null;
    }

    public RankingView? ShowRankingView(
        Transform parent, IReadOnlyList<IFieldSnake> ranking, PlayerSnake player, long earnedCoin, Action done)
    {
        var view = Load<RankingView>(PATH_RANKING_VIEW, parent);
        if (view is null) done();
        else view.Show(ranking, player, earnedCoin, done);
        return view;
    }

    /// <param name="stopMove">Nothing moves while the coins fly.</param>
    /// <param name="gameOver">Told the seconds after which the lobby comes.</param>
    public void ShowRewardView(Transform parent, MatchOutcome outcome, Action stopMove, Action<float> gameOver)
    {
        if (Load<RewardView_TimeAttack>(PATH_REWARD_VIEW, parent) is { } view) view.Init(outcome, Pay);
        else Pay(Vector3.Zero, Vector3.Zero);

        void Pay(Vector3 coinPosition, Vector3 gemPosition)
        {
            stopMove();
            CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_Off_Setting_Off, nameof(FieldUIManager));
            CoinHUD.SetSpreadPoint(coinPosition);
            GemHUD.SetSpreadPoint(gemPosition);
            outcome.Pay();
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Coin_Absorb_Icon);
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Gem_Absorb_Icon);
            gameOver(DelayToGoLobby);
        }
    }

    private static T? Load<T>(string path, Transform parent)
        where T : Component
    {
        var view = ObjectUtil.LoadAndInstantiate<T>(path, parent);
        if (view is null) Host.Current.Log.Error($"{path}에 프리팹이 없습니다.");
        return view;
    }
}
