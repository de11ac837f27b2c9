using Coilrun.SessionEvent.Restaurant;
using Coilrun.UserData;
using Engine;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>Takes part in each race that begins.</summary>
internal sealed class Races
{
    private const int WorthReviving = 2; // steps on the ladder

    private static RestaurantEventManager Race => RestaurantEventManager.Instance;

    /// <summary>Where he ended.</summary>
    public List<int> Places { get; } = [];

    /// <summary>Sees how the last one ended, and begins the next.</summary>
    public void Visit()
    {
        bool wasLive = Race.IsLive;
        Race.CheckEndLive(static () => { });
        ScreenlessGame.Wait(1);
        if (wasLive && !Race.IsLive) Places.Add(Race.RankData.PlayerRank);
        Race.TryStartLive();
    }

    /// <summary>Eats, and pays for another life when much would be lost.</summary>
    /// <param name="match">As it would have gone without a race.</param>
    /// <param name="skill">Who plays.</param>
    public MatchResult Play(MatchResult match, ESkill skill)
    {
        Race.OnStartGame();
        if (!Race.IsRacing) return match;
        int price = RestaurantEventManager.GetRevivePrice(0);
        if (match.Reason == EGameOverReason.Fail_By_Enemy && Race.RankData.PlayerMultiplierIndex >= WorthReviving && UserDataManager.Wallet.Gem >= price)
        {
            UserDataManager.Wallet.UpdateGem(-price, new SourceInfo(ECurrencySource.RestaurantEvent));
            match = match with { Reason = EGameOverReason.Fail_By_Boss };
        }

        // As Balance measured them in the first days. Later ones bring more, but to the rivals too.
        bool isSurvival = match.Reason != EGameOverReason.Fail_By_Enemy;
        float points = isSurvival ? Host.Current.Chance.Range(4400f, 7200f) : Host.Current.Chance.Range(500f, 5500f);
        if (skill == ESkill.Good) points *= 1.2f;
        int heads = (int)points / Race.RankData.GetScoreOfType(ERestaurantEventScoreType.SnakeHead);
        for (int i = 0; i < heads; i++) Race.RankData.AddPlayerScore(ERestaurantEventScoreType.SnakeHead);
        return match;
    }
}
