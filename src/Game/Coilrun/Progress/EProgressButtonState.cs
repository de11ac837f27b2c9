namespace Coilrun.Progress;

/// <summary>What a player can do with a reward of the track.</summary>
public enum EProgressButtonState
{
    Unknown,
    Lock,
    Ready,
    Completed,
}
