namespace Coilrun.Field;

/// <summary>The time of one match.</summary>
/// <param name="playTime">Its length in seconds.</param>
public sealed class MatchClock(float playTime)
{
    public float PlayTime { get; } = playTime;

    public float LeftTime { get; private set; } = playTime;

    public float ElapsedTime { get; private set; }

    public bool IsOver => LeftTime <= 0;

    public void Advance(float seconds)
    {
        LeftTime -= seconds;
        ElapsedTime += seconds;
    }

    /// <summary>Gives time back, as if it hadn't been played yet.</summary>
    public void Extend(float seconds)
    {
        LeftTime += seconds;
        ElapsedTime = Math.Max(0, ElapsedTime - seconds);
    }
}
