namespace Ostrel.Statics;

/// <summary>Where coins and gems came from or went; sent with every reward and price.</summary>
public enum ECurrencySource
{
    Unknown = 0,
    GameReward = 1,
    Progress = 2,
    Upgrade = 3,
    Mission = 4,
    Talent = 5,
    Achievement = 6,
    Shop = 10,
    SkinShop = 11,
    FeedShop = 12,
    LobbyCoin = 20,
    HalfTime = 21,
    Attendance = 22,
    LeaderBoard = 23,
    RestaurantEvent = 24,
    Piggybank = 25,
    RVReward = 30,
    LuckySpin = 31,
    StepUp = 32,
    SNSFollow = 33,
    WebIndexing = 34,
    FreeSkinTrial = 35,
    ChristmasEvent = 50,
    Etc = 99,
    Revive = 100,
}
