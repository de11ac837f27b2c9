namespace Ostrel.Statics;

/// <summary>What happens at a step of the game flow.</summary>
public enum EFlowEventType
{
    Unknown = 0,
    AppOpen = 1,
    AppReview = 2,
    Banner = 3,
    End_Interstiatial = 4,
    Idle_Interstitial = 5,
    Mode_Interstitial = 6,
}
