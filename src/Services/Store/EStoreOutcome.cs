namespace Services.Store;

/// <summary>How a try to buy something ends.</summary>
public enum EStoreOutcome
{
    Bought = 0,

    /// <summary>Nobody paid.</summary>
    Declined = 1,

    /// <summary>The player has paid for it long ago.</summary>
    Owned = 2,

    /// <summary>No answer ever comes.</summary>
    Never = 3,

    /// <summary>It is paid, but the answer only comes with the next start of the game.</summary>
    Later = 4,
}
