using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>How the player stands in the race.</summary>
public sealed class RestaurantPlayerModel
{
    private static readonly SaveFile<SaveData> Saved = new("rest_p_f_n", ESaveStyle.Plain);

    private readonly int _multiplierCount;
    private readonly int _feedScore = RaceConfig.Number(RestaurantEventConfig.SCORE_EAT_FEED);
    private readonly int _bodyScore = RaceConfig.Number(RestaurantEventConfig.SCORE_EAT_BODY);
    private readonly int _headScore = RaceConfig.Number(RestaurantEventConfig.SCORE_EAT_HEAD);
    private readonly SaveData _data;

    /// <param name="multiplierCount">How many steps the ladder has.</param>
    public RestaurantPlayerModel(int multiplierCount)
    {
        _multiplierCount = multiplierCount;
        _data = Saved.Load(data => data.MultiplierIndex >= 0 && data.MultiplierIndex < multiplierCount);
    }

    /// <summary>His place, from 1.</summary>
    public int Rank { get => _data.Rank; set => _data.Rank = value; }

    public int Score => _data.Score;

    /// <summary>His step of the ladder, from 0.</summary>
    public int MultiplierIndex => _data.MultiplierIndex;

    /// <summary>The points of this match, before they are multiplied.</summary>
    public int CurrentSessionScore { get; set; }

    /// <summary>His place when he last saw the ranking or left the lobby; 0 after a start of the game.</summary>
    public int PastRank { get; private set; }

    public int PastScore { get; private set; }

    public void Save() => Saved.Save(_data);

    public void AddScore(int score) => _data.Score += score;

    public void SetPastToCurrent() => (PastRank, PastScore) = (Rank, Score);

    public void ResetSessionScore() => CurrentSessionScore = 0;

    public void AddOncePlayScore(ERestaurantEventScoreType type) => CurrentSessionScore += GetTypeOfScore(type);

    /// <summary>What one bite is worth.</summary>
    public int GetTypeOfScore(ERestaurantEventScoreType type) => type switch
    {
        ERestaurantEventScoreType.Feed => _feedScore,
        ERestaurantEventScoreType.SnakeBody => _bodyScore,
        ERestaurantEventScoreType.SnakeHead => _headScore,
        _ => 0,
    };

    public void IncreaseMultiplier() => _data.MultiplierIndex = Math.Min(_data.MultiplierIndex + 1, _multiplierCount - 1);

    public void ResetMultiplier() => _data.MultiplierIndex = 0;

    /// <summary>Forgets the last race.</summary>
    public void ResetData()
    {
        (_data.Rank, _data.Score, _data.MultiplierIndex) = (0, 0, 0);
        (CurrentSessionScore, PastRank, PastScore) = (0, 0, 0);
    }

    public sealed class SaveData
    {
        public int Rank { get; set; }

        public int Score { get; set => field = Math.Max(0, value); }

        public int MultiplierIndex { get; set; }
    }
}
