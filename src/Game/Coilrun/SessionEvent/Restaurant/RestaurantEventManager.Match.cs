using System.Numerics;
using Coilrun.SessionEvent.Restaurant.UI;
using Coilrun.Util;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>What the race does in a match: it counts what the player eats.</summary>
public sealed partial class RestaurantEventManager
{
    private bool _isPlaying;
    private RestaurantScorePool? _scorePanelPool;

    /// <summary>This match counts, also when the time runs out before its end.</summary>
    public bool IsRacing { get; private set; }

    /// <summary>What the player ate in this match, before it is multiplied; none when it doesn't count.</summary>
    public int? MatchPoints => IsRacing ? RankData.PlayerOnceScore : null;

    public void OnStartGame()
    {
        if (_activeManager is not { } active) return;
        _isPlaying = true;
        IsRacing = IsLive && !active.CheckLivePeriodEnd();
        active.OnStartGame();
        if (!IsRacing) return;
        RankData.OnStartGame();
        Data.EventTotalTryCount++;
        Data.EventStageTryCount++;
        RestaurantDataManager.Instance.SaveData();
    }

    /// <summary>Takes up a match that counted when the game ended, so that it can be decided.</summary>
    public void ResumeMatch(int points)
    {
        IsRacing = IsLive;
        RankData.PlayerOnceScore = points;
    }

    /// <summary>The player has eaten something that counts.</summary>
    /// <param name="scoreType">What it was.</param>
    /// <param name="head">The snake's.</param>
    /// <param name="scale">The scale of the snake.</param>
    public void AddPlayerScore(ERestaurantEventScoreType scoreType, Transform head, Vector3 scale)
    {
        const float BodySize = 0.22f, HeadSize = 0.3f, FeedSize = 0.18f;
        if (!IsRacing) return;
        RankData.AddPlayerScore(scoreType);
        float size = scoreType switch
        {
            ERestaurantEventScoreType.SnakeBody => BodySize,
            ERestaurantEventScoreType.SnakeHead => HeadSize,
            _ => FeedSize,
        };
        if (scoreType == ERestaurantEventScoreType.SnakeBody) Data.EventTotalSnakeBody++;
        else if (scoreType == ERestaurantEventScoreType.SnakeHead) Data.EventTotalSnakeHead++;
        else Data.EventTotalFeed++;
        _scorePanelPool ??= new RestaurantScorePool();
        _scorePanelPool.Spawn(head, scale, size, scoreType);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.RestaurantEvent_Body_Icon_Rise);
    }

    /// <summary>Takes away the numbers that still rise.</summary>
    public void HideScores() => _scorePanelPool?.ForceReturn();

    /// <summary>
    /// The match is decided: the player moves on the ladder, gets what he ate times its new step, and some rivals answer.
    /// Call it once a match.
    /// </summary>
    /// <param name="isSurvival">He has reached the boss.</param>
    public void OnGameOver(bool isSurvival)
    {
        if (!IsRacing) return;
        UpdateAIScoreForLiveTime();
        if (isSurvival) RankData.IncreaseMultiplier();
        else RankData.ResetMultiplier();
        int before = RankData.PlayerScore;
        RankData.CalculatePlayerScore();
        RankData.AIScoreUpdateForOncePlay(Active.DayGameAttempCount);
        RankData.SortRank();
        Data.EventNormalStagesCleared += isSurvival ? 1 : 0;
        Data.EventTotalScore += RankData.PlayerScore - before;
        SaveRanking();
        RestaurantDataManager.Instance.SaveData();
    }

    /// <summary>The player has won a stage.</summary>
    public void OnClearStage()
    {
        if (!IsRacing) return;
        Data.EventStageTryCount = 0;
        RestaurantDataManager.Instance.SaveData();
    }

    /// <summary>Shows on the reward screen what the match did to the multiplier.</summary>
    public void ShowMultiplierPanelToRewardView(Transform parent)
    {
        const string Path = PATH_VIEW + nameof(RestaurantMultiplierRewardPanel);
        if (IsRacing) ObjectUtil.OpenView<RestaurantMultiplierRewardPanel>(Path, parent)?.SetView(DescribeMultiplier());
    }

    private RestaurantMultiplierContext DescribeMultiplier() => new()
    {
        MultiplierDatas = RankData.MultiplierDatas,
        ActiveIndex = RankData.PlayerMultiplierIndex,
        OncePlayScore = RankData.PlayerOnceScore,
        GetRemainingLiveTime = Active.GetRemainingLiveTime,
        ShowGuide = ShowGuideView,
    };
}
