using System.Numerics;

namespace Desktop.Mouse;

/// <summary>
/// Keeps what the mouse does in the window, in the order in which it happens. The native library itself only tells how the
/// buttons stand once a frame: on a slow machine a quick tap is over by then.
/// </summary>
internal abstract class MouseLog
{
    private readonly Queue<MouseEvent> _events = new();

    /// <summary>Listens to the window that is open, in the way of its system.</summary>
    public static MouseLog Open()
    {
        if (OperatingSystem.IsWindows()) return new MessageMouseLog();
        nint display = OperatingSystem.IsLinux() ? DisplayMouseLog.CurrentDisplay() : 0;
        return display != 0 ? new DisplayMouseLog(display) : new FrameMouseLog();
    }

    /// <summary>To be called once a frame, before anything is taken out.</summary>
    public virtual void Refresh()
    {
    }

    /// <summary>Takes out what happened first.</summary>
    public bool TryTake(out MouseEvent happened) => _events.TryDequeue(out happened);

    protected void Add(MouseEvent.EKind kind, Vector2 place, float notches = 0) => _events.Enqueue(new MouseEvent(kind, place, notches));
}
