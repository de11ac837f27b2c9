namespace Coilrun.AdBreak;

/// <summary>The breaks of one match, one after the other.</summary>
public sealed class AdBreakSchedule
{
    private float[] _times = [];
    private int _next;

    /// <summary>No further break comes in this match.</summary>
    public bool IsOver { get; private set; }

    public void SetTimes(float[] times) => _times = times;

    public void Begin() => (_next, IsOver) = (0, false);

    /// <summary>The second of play at which the next one begins. A time of 0 ends them all.</summary>
    public float? GetNext()
    {
        if (_next < _times.Length) return _times[_next] > 0 ? _times[_next] : null;
        IsOver = true;
        return null;
    }

    public void MoveOn() => IsOver = ++_next >= _times.Length;
}
