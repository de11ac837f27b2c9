using System.Numerics;
using Coilrun.Profile;
using Coilrun.Snake;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>All screens of a match. One that can't be shown is passed over, so that the match always goes on.</summary>
public sealed partial class FieldUIManager
{
    private const string PATH_FIELD_VIEW = "Field/UI/FieldView";
    private const string PATH_RANKING_VIEW = "Field/UI/RankingView";

    private FieldView? _fieldView;

    /// <param name="parent">Under which the screens hang; they go with it.</param>
    public FieldUIManager(Transform parent, FieldViewContext context)
    {
        _fieldView = ObjectUtil.OpenView<FieldView>(PATH_FIELD_VIEW, parent);
        _fieldView?.Init(context);
    }

    public void UpdateLeftTime(float leftTime) => _fieldView?.UpdateLeftTime(leftTime);

    public void UpdateRanking(int playerRank, IReadOnlyList<IFieldSnake> ranking) =>
        _fieldView?.UpdateRanking(playerRank, [.. ranking.Select(RankedSnake.Of)]);

    public void UpdateKillCount(int count) => _fieldView?.UpdateKillCount(count);

    /// <param name="position">Where the last bauble lay.</param>
    /// <param name="count">Baubles of this match.</param>
    public void UpdateEventItemCount(Vector3 position, int count) => _fieldView?.UpdateEventItemCount(position, count);

    public void ShowBoostButton(EBoostType type, float lifeTime) => _fieldView?.ShowBoostButton(type, lifeTime);

    public void ShowKiller(string name) => _fieldView?.ShowKiller(name);

    public void ShowVictory() => _fieldView?.ShowVictory();

    /// <summary>Lets everything step aside for a screen that covers the match.</summary>
    public void SetVisible(bool isVisible) => _fieldView?.SetVisible(isVisible);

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
        Transform parent, IReadOnlyList<IFieldSnake> ranking, PlayerSnake player, MatchOutcome outcome, Action done)
    {
        if (ObjectUtil.OpenView<RankingView>(PATH_RANKING_VIEW, parent, done) is not { } view) return null;
        int playerRank = 1 + ranking.TakeWhile(snake => snake != player).Count();
        float step = view.Host.Chance.Range(0.1f, 0.2f);
        var profiles = PlayerInfoManager.Instance;
        view.Show(new RankingViewContext
        {
            Ranking = [.. ranking.Select((snake, i) => RankedSnake.Of(snake) with
            {
                Coin = i + 1 == playerRank ? outcome.ShownCoin : RankedSnake.CoinOf(outcome.ShownCoin, playerRank, i + 1, step),
                Profile = i + 1 == playerRank ? profiles.ProfileInst : profiles.CreateRandomProfileInst(),
            })],
            PlayerRank = playerRank,
            Score = outcome.LeagueScore,
            HasPoster = HasPoster(RemoteConfig.NA_RANKUI_ON),
            Close = done,
        });
        return view;
    }

    // Both on the one service that hangs them, number 0.
    private static bool HasPoster(string key) => RemoteConfig.NA_PLATFORM.RemoteConfigAsInt() == 0 && key.RemoteConfigAsInt() == 1;
}
