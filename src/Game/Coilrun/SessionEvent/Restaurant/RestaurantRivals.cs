using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>
/// Those against whom the player races. Some get a start, then a few of them gain points every minute, and after each of his
/// matches some whom he has caught up with answer him.
/// </summary>
internal sealed class RestaurantRivals
{
    private static readonly SaveFile<List<RankCardData>> SavedCards = new("rest_r_f_n", ESaveStyle.Plain);
    private static readonly SaveFile<List<int>> SavedWeights = new("rest_a_w_f_n", ESaveStyle.Plain);

    private readonly IReadOnlyList<float> _ladder;
    private readonly IReadOnlyList<int> _baseWeights = RaceConfig.Numbers(RestaurantEventConfig.AI_UPDATE_SCORE_MULTIPLY);
    private readonly List<int> _weights;
    private IReadOnlyList<int> _mostWeights = RaceConfig.Numbers(RestaurantEventConfig.AI_UPDATE_MULTIPLY_WEIGHT);
    private int _addedWeight = RaceConfig.Number(RestaurantEventConfig.AI_UPDATE_ADD_WEIGHT);

    /// <param name="ladder">What scores are multiplied with.</param>
    public RestaurantRivals(IReadOnlyList<float> ladder)
    {
        _ladder = ladder;
        Cards = SavedCards.Load(static cards => cards.Count > 0);
        foreach (var rival in Cards) rival.FindLook();
        _weights = SavedWeights.Load(weights => weights.Count == _baseWeights.Count && weights.TrueForAll(static weight => weight >= 0));
        if (_weights.Count == 0) ResetAIScoreWeights();
    }

    /// <summary>In no order. Empty before the first race.</summary>
    public List<RankCardData> Cards { get; }

    /// <summary>What they multiplied by in the last interval.</summary>
    public int MultyplyScore { get; private set; }

    private static Chance Chance => Host.Current.Chance;

    public void Save()
    {
        SavedCards.Save(Cards);
        SavedWeights.Save(_weights);
    }

    /// <summary>Others come, each with a name of his own.</summary>
    public void Replace()
    {
        var names = NameData.GetNames();
        Shuffle(names);
        Cards.Clear();
        Cards.AddRange(names.Take(RaceConfig.Number(RestaurantEventConfig.AI_COUNT)).Select(RankCardData.CreateRival));
    }

    /// <summary>Some were there before the player.</summary>
    public void GiveStart()
    {
        var (least, most) = RaceConfig.Pair(RestaurantEventConfig.START_AI_UPDATE_AMOUNT);
        var (lowest, highest) = RaceConfig.Pair(RestaurantEventConfig.START_AI_UPDATE_SCORE);
        Shuffle(Cards);
        foreach (var rival in Cards.Take(Chance.Range(least, most))) rival.Score = Chance.Range(lowest, highest);
    }

    /// <summary>The gains of one interval. Each rival has only so many in a race.</summary>
    /// <param name="isAdapted">The player knows the race by now: they multiply more as he does.</param>
    public void GainByTime(bool isAdapted)
    {
        var (least, most) = RaceConfig.Pair(RestaurantEventConfig.AI_UPDATE_HOW_MANY);
        int limit = RaceConfig.Number(RestaurantEventConfig.AI_UPDATE_COUNT);
        MultyplyScore = GetRandomMultiplierValue(isAdapted ? _weights : _baseWeights);
        Shuffle(Cards);
        foreach (var rival in Cards.Where(rival => rival.RankUpdateCount < limit).Take(Math.Max(1, Chance.Range(least, most + 1))))
        {
            int gain = Chance.Range(RemoteConfig.E_O_EAT_SCR_MIN.RemoteConfigAsInt(), RemoteConfig.E_O_EAT_SCR_MAX.RemoteConfigAsInt() + 1);
            rival.Score += gain * MultyplyScore;
            rival.RankUpdateCount++;
        }
    }

    /// <summary>Some of those who aren't ahead of the player get a share of what he got.</summary>
    /// <param name="playerScore">What he has.</param>
    /// <param name="points">What he ate in the match.</param>
    /// <param name="isNew">He hasn't played much.</param>
    public void Answer(int playerScore, int points, bool isNew)
    {
        var behind = Cards.FindAll(rival => rival.Score <= playerScore);
        Shuffle(behind);
        int count = Math.Max(1, RaceConfig.Number(RestaurantEventConfig.LOW_AI_AMOUNT) * behind.Count / 100);
        var (least, most) = RaceConfig.Pair(isNew ? RestaurantEventConfig.AI_SCORE_1_AMOUNT : RestaurantEventConfig.AI_SCORE_2_AMOUNT);
        foreach (var rival in behind.Take(count)) rival.Score += (int)(Chance.Range(least * 0.01f, most * 0.01f) * points);
    }

    /// <summary>The more often the player holds a step, the more often they multiply by it.</summary>
    public void Adapt(int step)
    {
        int weight = _weights.ElementAtOrDefault(step) + _addedWeight;
        ResetAIScoreWeights();
        if (step < _weights.Count) _weights[step] = Math.Min(weight, _mostWeights.ElementAtOrDefault(step));
    }

    /// <summary>For developers, like the next one: other limits than the table's.</summary>
    public void SetMostWeights(string text) => _mostWeights = text.ToIntList();

    public void SetAddedWeight(string text) => _addedWeight = text.IntValue();

    public void ResetAIScoreWeights()
    {
        _weights.Clear();
        _weights.AddRange(_baseWeights);
    }

    public string DescribeWeights() =>
        string.Concat(_ladder.Zip(_weights, static (multiplier, weight) => $"\n    x{multiplier} - {weight}"));

    // Without its fraction.
    private int GetRandomMultiplierValue(IReadOnlyList<int> weights)
    {
        int drawn = Chance.Range(0, weights.Sum());
        for (int step = 0; step < Math.Min(weights.Count, _ladder.Count); step++)
        {
            drawn -= weights[step];
            if (drawn < 0) return (int)_ladder[step];
        }

        return (int)_ladder[0];
    }

    // By its own draw: several in one frame must differ.
    private static void Shuffle<T>(List<T> list) => list.FisherYatesShuffle(Chance.Range(0, int.MaxValue));
}
