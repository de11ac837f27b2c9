using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Keeps what the mouse does in the window, in the order in which it happens. The native library itself only tells how the
/// buttons stand once a frame: on a slow machine a quick tap is over by then.
/// </summary>
internal sealed unsafe partial class MouseLog
{
    private const string DisplayLibrary = "libX11.so.6";
    private const string DrawingLibrary = "libGL.so.1";
    private const int ButtonPress = 4; // kinds of events, as the display numbers them
    private const int ButtonRelease = 5;

    private readonly Queue<MouseEvent> _events = new();
    private readonly bool _hears;
    private readonly delegate* unmanaged[Cdecl]<nint, nint, WireEvent*, int> _readPress;
    private readonly delegate* unmanaged[Cdecl]<nint, nint, WireEvent*, int> _readRelease;

    /// <summary>Listens to the window that is open.</summary>
    public MouseLog()
    {
        nint display = OperatingSystem.IsLinux() ? CurrentDisplay() : 0;
        if (display == 0) return;
        Reader read = Read;
        // The display calls it for as long as there is a window.
        _ = GCHandle.Alloc(read);
        nint reader = Marshal.GetFunctionPointerForDelegate(read);
        _readPress = ReadEventsWith(display, ButtonPress, reader);
        _readRelease = ReadEventsWith(display, ButtonRelease, reader);
        _hears = true;
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate int Reader(nint display, nint read, WireEvent* sent);

    /// <summary>Takes out what happened first.</summary>
    public bool TryTake(out MouseEvent happened) => _events.TryDequeue(out happened);

    /// <summary>To be called once a frame: where the display can't be listened to, it takes what the frame tells.</summary>
    public void Refresh()
    {
        if (_hears) return;
        var place = Raylib.GetMousePosition();
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) _events.Enqueue(new MouseEvent(MouseEvent.EKind.Down, place));
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) _events.Enqueue(new MouseEvent(MouseEvent.EKind.Up, place));
        float notches = Raylib.GetMouseWheelMove();
        if (notches != 0) _events.Enqueue(new MouseEvent(MouseEvent.EKind.Wheel, place, notches));
    }

    // The window's own connection to the display, on which the native library waits for events.
    [LibraryImport(DrawingLibrary, EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    // Sets who turns events of a kind, as they are sent, into what a program reads, and gives who did so before.
    [LibraryImport(DisplayLibrary, EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged[Cdecl]<nint, nint, WireEvent*, int> ReadEventsWith(nint display, int kind, nint reader);

    private int Read(nint display, nint read, WireEvent* sent)
    {
        const int SentByProgram = 0x80;
        bool isPress = (sent->Kind & ~SentByProgram) == ButtonPress;
        var place = new Vector2(sent->X, sent->Y);
        // The wheel is two more buttons.
        if (sent->Button == 1) _events.Enqueue(new MouseEvent(isPress ? MouseEvent.EKind.Down : MouseEvent.EKind.Up, place));
        else if (isPress && sent->Button is 4 or 5) _events.Enqueue(new MouseEvent(MouseEvent.EKind.Wheel, place, sent->Button == 4 ? 1 : -1));
        return (isPress ? _readPress : _readRelease)(display, read, sent);
    }

    /// <summary>A press or release as the display sends it.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 32)]
    private struct WireEvent
    {
        [FieldOffset(0)]
        public byte Kind;

        [FieldOffset(1)]
        public byte Button;

        [FieldOffset(24)]
        public short X;

        [FieldOffset(26)]
        public short Y;
    }
}
