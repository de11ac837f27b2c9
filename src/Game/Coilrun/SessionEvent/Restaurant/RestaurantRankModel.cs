using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>The ranking of the race: the player among his rivals, and the ladder that multiplies what he eats.</summary>
public sealed class RestaurantRankModel
{
    private static readonly LogClassPrinter Printer = new("RestaurantRankModel", "#111111");

    private readonly RestaurantPlayerModel _player;
    private readonly RestaurantRivals _rivals;
    private RankCardData _playerCard;
    private List<RankCardData> _rankCards;

    public RestaurantRankModel()
    {
        MultiplierDatas = RaceConfig.Ladder;
        _player = new RestaurantPlayerModel(MultiplierDatas.Count);
        _rivals = new RestaurantRivals(MultiplierDatas);
        _playerCard = RankCardData.CreatePlayer(_player.Rank, _player.Score);
        _rankCards = [_playerCard, .. _rivals.Cards];
        if (_rivals.Cards.Count == 0) ResetRankData();
        SortRank();
    }

    /// <summary>Best first.</summary>
    public IReadOnlyList<RankCardData> RankCards => _rankCards;

    /// <summary>What the points of a match are multiplied with, step by step.</summary>
    public IReadOnlyList<float> MultiplierDatas { get; }

    /// <summary>Seconds after which some rivals gain points.</summary>
    public int AIScoreUpdateInterval { get; } = RaceConfig.Number(RestaurantEventConfig.AI_UPDATE_INTERVAL);

    /// <summary>What the rivals multiplied by when they last did.</summary>
    public int MultyplyScore => _rivals.MultyplyScore;

    /// <summary>The player's step of the ladder, from 0.</summary>
    public int PlayerMultiplierIndex => _player.MultiplierIndex;

    /// <summary>From 1.</summary>
    public int PlayerRank => _player.Rank;

    public int PlayerScore => _player.Score;

    /// <summary>When he last saw the ranking or left the lobby; 0 after a start of the game.</summary>
    public int PlayerPastRank => _player.PastRank;

    public int PlayerPastScore => _player.PastScore;

    /// <summary>The points of his match before they are multiplied.</summary>
    public int PlayerOnceScore { get => _player.CurrentSessionScore; set => _player.CurrentSessionScore = value; }

    /// <summary>What his match brought, as long as he stands on the same step.</summary>
    public int PlayerOnceMultipleScore => (int)(MultiplierDatas[PlayerMultiplierIndex] * PlayerOnceScore);

    public void Save()
    {
        _rivals.Save();
        _player.Save();
    }

    /// <summary>A new race with other rivals. Whoever has as many points as the player may stand before or behind him.</summary>
    public void ResetRankData()
    {
        _player.ResetData();
        _playerCard = RankCardData.CreatePlayer(0, 0);
        _rivals.Replace();
        _rivals.ResetAIScoreWeights();
        _rankCards = [_playerCard, .. _rivals.Cards];
        _rankCards.FisherYatesShuffle();
    }

    public void AIScoreUpdateForStartLive() => _rivals.GiveStart();

    /// <param name="totalEventAttempCount">Races until now, with this one.</param>
    public void AIScoreUpdateForInterval(int totalEventAttempCount) =>
        _rivals.GainByTime(totalEventAttempCount >= RemoteConfig.E_O_EAT_SCR_ATTEMPT.RemoteConfigAsInt());

    /// <param name="dayGameAttempCount">Matches that count for the next race.</param>
    public void AIScoreUpdateForOncePlay(int dayGameAttempCount) => _rivals.Answer(
        PlayerScore, PlayerOnceScore, dayGameAttempCount < RaceConfig.Number(RestaurantEventConfig.SCORE_2_TRY_COUNT));

    public void SortRank()
    {
        _rankCards = [.. _rankCards.OrderByDescending(static card => card.Score)];
        for (int i = 0; i < _rankCards.Count; i++) _rankCards[i].Rank = i + 1;
        _player.Rank = _playerCard.Rank;
    }

    /// <summary>To be called after a match that reached the boss.</summary>
    public void IncreaseMultiplier()
    {
        _player.IncreaseMultiplier();
        _rivals.Adapt(PlayerMultiplierIndex);
        LogAIScoreWeights();
    }

    /// <summary>To be called after a match that ended before the boss came.</summary>
    public void ResetMultiplier()
    {
        if (PlayerMultiplierIndex == 0) _rivals.Adapt(0);
        else _rivals.ResetAIScoreWeights();
        _player.ResetMultiplier();
        LogAIScoreWeights();
    }

    public void OnStartGame() => _player.ResetSessionScore();

    public void AddPlayerScore(ERestaurantEventScoreType type) => _player.AddOncePlayScore(type);

    /// <summary>What one bite is worth.</summary>
    public int GetScoreOfType(ERestaurantEventScoreType type) => _player.GetTypeOfScore(type);

    /// <summary>Gives the player what his match brought.</summary>
    public void CalculatePlayerScore()
    {
        _player.AddScore(PlayerOnceMultipleScore);
        _playerCard.Score = PlayerScore;
    }

    public void SetPlayerPastDataToCurData() => _player.SetPastToCurrent();

    /// <summary>
    /// The ranking as it is now, but with the player where he was: from there his card climbs to its place in
    /// <see cref="RankCards"/>. These are copies, so nothing has to be put right after it, however it ends.
    /// </summary>
    public List<RankCardData> GetPastRankCards()
    {
        var cards = _rankCards.FindAll(static card => !card.IsPlayerCard);
        cards.Insert(Math.Clamp(PlayerPastRank - 1, 0, cards.Count), RankCardData.CreatePlayer(PlayerPastRank, PlayerPastScore));
        return [.. cards.Select(static (card, index) => card.At(index + 1))];
    }

    public void SetAIUpdateMultiplyWeight_ForCheat(string text) => _rivals.SetMostWeights(text);

    public void SetAIUpdateAddWeight_ForCheat(string text) => _rivals.SetAddedWeight(text);

    private void LogAIScoreWeights() => Printer.Log(
        "UpldateAIScoreWeights", $"player : x{MultiplierDatas[PlayerMultiplierIndex]}{_rivals.DescribeWeights()}");
}
