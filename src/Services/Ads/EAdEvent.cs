namespace Services.Ads;

/// <summary>What can happen to an ad.</summary>
public enum EAdEvent
{
    Loaded = 0,
    LoadFailed = 1,
    Displayed = 2,
    DisplayFailed = 3,

    /// <summary>It was watched to the end.</summary>
    RewardEarned = 4,

    /// <summary>A full screen was closed.</summary>
    Hidden = 5,
    Clicked = 6,

    /// <summary>Somebody pays for it.</summary>
    RevenuePaid = 7,
}
