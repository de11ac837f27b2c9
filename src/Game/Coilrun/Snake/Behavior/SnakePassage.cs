using Engine;

namespace Coilrun.Snake.Behavior;

/// <summary>One way through an obstacle, and what it owes at its end.</summary>
/// <param name="doneCallback">Told that the obstacle is free again.</param>
public sealed class SnakePassage(Action? doneCallback)
{
    private Action? _doneCallback = doneCallback;

    public CameraLoan Camera { get; } = new();

    /// <summary>True until the player steers again; the tail may still be on its way.</summary>
    public bool HoldsHead { get; set; } = true;

    public Routine? Routine { get; set; }

    public void Finish()
    {
        Routine?.Stop();
        var done = _doneCallback;
        _doneCallback = null;
        done?.Invoke();
    }
}
