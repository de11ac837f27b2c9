namespace Balance;

/// <summary>How a match ended.</summary>
internal enum EEnd
{
    Won,
    LostDuel,
    Died,
}
