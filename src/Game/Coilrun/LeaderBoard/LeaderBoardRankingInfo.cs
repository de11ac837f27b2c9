using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.LeaderBoard;

/// <summary>
/// One day of the league: the player among rivals of his grade. They don't move while nobody looks; whenever the ranking opens,
/// they catch up with the time that has passed.
/// </summary>
public sealed class LeaderBoardRankingInfo
{
    private static readonly LogClassPrinter Printer = new("LeaderBoardRankingInfo", "#999999");

    private List<LeaderBoardRanker> _ranking;
    private DateTime _lastUpdateDate;
    private int _reserveScore;

    /// <summary>A new day, on which nobody has a point yet.</summary>
    public LeaderBoardRankingInfo(ELeaderBoardGrade grade, DateTime dueDate)
    {
        (Grade, DueDate) = (grade, dueDate);
        var names = NameData.DataList.ToList();
        _ranking = [];
        for (int left = (GradeData?.ranker_count ?? 1) - 1; left > 0 && names.Count > 0; left--)
        {
            int drawn = Host.Current.Chance.Range(0, names.Count);
            _ranking.Add(LeaderBoardRanker.CreateAI(names[drawn].id));
            names.RemoveAt(drawn);
        }

        _ranking.Add(LeaderBoardRanker.CreatePlayer());
    }

    internal LeaderBoardRankingInfo(LeaderBoardState saved)
    {
        (Grade, DueDate) = (saved.Grade, saved.DueDate);
        (_ranking, _lastUpdateDate, _reserveScore) = (saved.Ranking, saved.LastUpdateDate, saved.ReserveScore);
        if (!_ranking.Exists(static ranker => ranker.IsPlayer)) _ranking[^1].IsPlayer = true;
        foreach (var ranker in _ranking) ranker.FindLook();
        Sort();
    }

    public ELeaderBoardGrade Grade { get; }

    /// <summary>When the day ends.</summary>
    public DateTime DueDate { get; private set; }

    /// <summary>Best first.</summary>
    public IReadOnlyList<LeaderBoardRanker> Ranking => _ranking;

    public LeaderBoardRanker Player => _ranking[PlayerRank - 1];

    /// <summary>From 1.</summary>
    public int PlayerRank => 1 + _ranking.FindIndex(static ranker => ranker.IsPlayer);

    private LeaderBoardGradeData? GradeData
    {
        get
        {
            var row = LeaderBoardGradeData.GetData(Grade);
            if (row is null) Printer.Error("GetGradeData", $"{Grade}등급에 해당하는 데이터가 없습니다.");
            return row;
        }
    }

    /// <summary>How often the rivals gain points in a time.</summary>
    public static int GetCalculateCount(TimeSpan deltaTime) => (int)Math.Min(
        Math.Floor(deltaTime.TotalSeconds / Config(LeaderBoardConfig.UPDATE_SCORE_INTERVAL)),
        Config(LeaderBoardConfig.UPDATE_SCORE_MAX_COUNT));

    /// <summary>The last place that leads to the next grade, or -1 where there is none.</summary>
    public int GetPromotionRank() => LeaderBoardGradeData.GetData(Grade + 1)?.promotion_rank ?? -1;

    /// <summary>The player's place leads to the next grade.</summary>
    public bool IsEnablePromote() => PlayerRank <= GetPromotionRank();

    /// <summary>The player has earned points. They count when he next sees the ranking.</summary>
    public void AddPlayerScore(int score) => _reserveScore += score;

    /// <summary>Moves the day, as if it had begun so much later.</summary>
    public void AddMinutes(int minutes)
    {
        DueDate = DueDate.AddMinutes(minutes);
        if (_lastUpdateDate != default) _lastUpdateDate = _lastUpdateDate.AddMinutes(minutes);
    }

    /// <summary>Counts what the player has earned, and lets the rivals catch up.</summary>
    public void UpdateRanking(DateTime now)
    {
        int rank = PlayerRank;
        LeaderBoardRanker[] over = [.. _ranking.Take(rank - 1)], under = [.. _ranking.Skip(rank)];
        Player.Score += _reserveScore;
        _reserveScore = 0;
        int passes = _lastUpdateDate == default
            ? Config(LeaderBoardConfig.UPDATE_SCORE_AMOUNT_INIT) : GetCalculateCount(now - _lastUpdateDate);
        if (GradeData is { } row)
        {
            UpdateScore(over, passes, Config(LeaderBoardConfig.UPDATE_SCORE_OVER_COUNT), row.over_score_min, row.over_score_max);
            UpdateScore(under, passes, Config(LeaderBoardConfig.UPDATE_SCORE_UNDER_COUNT), row.under_score_min, row.under_score_max);
        }

        Sort();
        // What is left of an interval counts the next time, or they would stand still while one match follows the other.
        var left = TimeSpan.FromSeconds((now - _lastUpdateDate).TotalSeconds % Config(LeaderBoardConfig.UPDATE_SCORE_INTERVAL));
        _lastUpdateDate = _lastUpdateDate == default || now < _lastUpdateDate ? now : now - left;
    }

    internal void Save(LeaderBoardState state) =>
        (state.DueDate, state.Grade, state.LastUpdateDate, state.ReserveScore, state.Ranking) =
        (DueDate, Grade, _lastUpdateDate, _reserveScore, _ranking);

    private static int Config(string key) => DataBase.Get<LeaderBoardConfig>(key)?.value ?? 0;

    // One of them can be lucky twice in a pass.
    private static void UpdateScore(LeaderBoardRanker[] rivals, int passes, int percent, int least, int most)
    {
        var chance = Host.Current.Chance;
        for (int gains = passes * (int)(percent * 0.01f * rivals.Length); gains > 0; gains--)
            rivals[chance.Range(0, rivals.Length)].Score += chance.Range(least, most + 1);
    }

    // Ties go to the player: losing to an equal feels unfair.
    private void Sort() => _ranking =
        [.. _ranking.OrderByDescending(static ranker => ranker.Score).ThenByDescending(static ranker => ranker.IsPlayer)];
}
