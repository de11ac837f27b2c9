namespace Services.Ads;

/// <summary>How a format misbehaves, for trying out what the game makes of it.</summary>
public enum EAdFault
{
    None = 0,

    /// <summary>No load succeeds.</summary>
    NotReady = 1,

    /// <summary>It is ready, and then can't be shown.</summary>
    Fails = 2,

    /// <summary>It opens, and is shut after a second.</summary>
    Closed = 3,

    /// <summary>It is ready, takes the request, and stays silent.</summary>
    Never = 4,
}
