/*
 * Identifies the lobby's buttons; Unknown is -1 and 0 has no name, so a default value is neither
 * Unknown nor a button.
 */
namespace Ostrel.Statics;

/// <summary>The buttons of the lobby.</summary>
public enum ELobbyButtonType
{
    Unknown = -1,
    Home = 1,
    Shop = 2,
    CustomShop = 3,
    Mission = 4,
    Talent = 5,
    StepUp = 6,
    Luckyspin = 7,
    LeaderBoard = 8,
    NoAds = 9,
    Christmas = 10,
    CoinBoost = 11,
    Restaurant = 12,
    Sample = 13,
    Piggybank = 14,
    ChallengeTower = 15,
}
