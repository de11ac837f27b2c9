namespace Ostrel.LaunchOps.Ads;

/// <summary>Where an interstitial comes. Reports give the name.</summary>
public enum EInterstitialPlacement
{
    Unknown = 0,
    End_Game = 1,
    Infinite_End = 2,
    Team_End = 3,
    TimeAttack_End = 4,
    Infinite_Play = 5,
    Team_Play = 6,
    Lobby_Idle = 7,
    HalfTime = 8,
    BoostChance = 9,
}
