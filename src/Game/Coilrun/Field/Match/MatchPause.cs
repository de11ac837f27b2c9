namespace Coilrun.Field;

/// <summary>What holds a match. Each cause does it on its own, so that the end of one can't wake it too early.</summary>
public sealed class MatchPause(FieldSnakes snakes)
{
    private EPauseCause _causes;
    private bool _hasBegun;

    public bool IsPaused => _causes != EPauseCause.None;

    public bool IsHeldBy(EPauseCause cause) => _causes.HasFlag(cause);

    /// <summary>From now on there is something to hold.</summary>
    public void Begin() => _hasBegun = true;

    public void Set(EPauseCause cause, bool isPaused)
    {
        if (!_hasBegun) return;
        _causes = isPaused ? _causes | cause : _causes & ~cause;
        snakes.SetPaused(IsPaused);
    }
}
