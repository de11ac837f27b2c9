namespace Coilrun.Progress;

/// <summary>A whole track in one word.</summary>
public enum EProgressRewardState
{
    /// <summary>There is none.</summary>
    Unknown,

    /// <summary>Nothing was reached yet.</summary>
    NoBox,

    /// <summary>Something waits to be taken.</summary>
    Notopen,

    /// <summary>All that was reached was taken.</summary>
    Opened,
}
