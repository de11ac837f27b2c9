namespace Engine.Motion;

/// <summary>How a tween goes on after a run.</summary>
public enum ELoop
{
    /// <summary>Jumps back to its start.</summary>
    Restart,

    /// <summary>Goes back and forth; each way is one run.</summary>
    Yoyo,

    /// <summary>Starts the next run where the last one ended.</summary>
    Incremental,
}
