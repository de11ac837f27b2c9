namespace Services.Ads;

/// <summary>What an ad network can show.</summary>
public enum EAdFormat
{
    /// <summary>A strip at the edge of the screen.</summary>
    Banner = 0,

    /// <summary>A full screen that nobody asked for.</summary>
    Interstitial = 1,

    /// <summary>A full screen that brings something.</summary>
    Rewarded = 2,

    /// <summary>A small rectangle.</summary>
    Mrec = 3,

    /// <summary>A full screen when the app comes to the front.</summary>
    AppOpen = 4,

    /// <summary>A picture in the game's own frame.</summary>
    Native = 5,
}
