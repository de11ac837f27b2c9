namespace Economy;

/// <summary>Which videos somebody watches.</summary>
internal enum EVideos
{
    None,

    /// <summary>For whatever waits at home or is left to keep, but none after a match.</summary>
    ForGifts,

    /// <summary>Also one a match, for more coins.</summary>
    All,
}
