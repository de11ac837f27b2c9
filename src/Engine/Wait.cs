namespace Engine;

/// <summary>What a routine can yield besides nothing (the next frame) and another routine.</summary>
public sealed class Wait
{
    /// <summary>Goes on at the end of this frame, after drawing.</summary>
    public static readonly Wait EndOfFrame = new(EWaitKind.EndOfFrame, 0);

    /// <summary>Goes on after the next pass over all contacts.</summary>
    public static readonly Wait Contacts = new(EWaitKind.Contacts, 0);

    private Wait(EWaitKind kind, double duration) => (Kind, Duration) = (kind, duration);

    internal EWaitKind Kind { get; }

    internal double Duration { get; }

    /// <summary>Goes on in the first frame that begins at least so much play time later, never in this one.</summary>
    public static Wait Seconds(double seconds) => new(EWaitKind.Frame, seconds);
}
