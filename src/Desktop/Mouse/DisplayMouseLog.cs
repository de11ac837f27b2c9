using System.Numerics;
using System.Runtime.InteropServices;

namespace Desktop.Mouse;

/// <summary>Reads along what the display of a Linux system sends to the window.</summary>
internal sealed unsafe partial class DisplayMouseLog : MouseLog
{
    private const string DisplayLibrary = "libX11.so.6";
    private const string DrawingLibrary = "libGL.so.1";
    private const int ButtonPress = 4; // kinds of events, as the display numbers them
    private const int ButtonRelease = 5;

    private readonly delegate* unmanaged[Cdecl]<nint, nint, WireEvent*, int> _readPress;
    private readonly delegate* unmanaged[Cdecl]<nint, nint, WireEvent*, int> _readRelease;

    public DisplayMouseLog(nint display)
    {
        Reader read = Read;
        // The display calls it for as long as there is a window.
        _ = GCHandle.Alloc(read);
        nint reader = Marshal.GetFunctionPointerForDelegate(read);
        _readPress = ReadEventsWith(display, ButtonPress, reader);
        _readRelease = ReadEventsWith(display, ButtonRelease, reader);
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate int Reader(nint display, nint read, WireEvent* sent);

    /// <summary>The window's own connection to the display, on which the native library waits for events; 0 when there is none.</summary>
    [LibraryImport(DrawingLibrary, EntryPoint = "glXGetCurrentDisplay")]
    public static partial nint CurrentDisplay();

    // Sets who turns events of a kind, as they are sent, into what a program reads, and gives who did so before.
    [LibraryImport(DisplayLibrary, EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged[Cdecl]<nint, nint, WireEvent*, int> ReadEventsWith(nint display, int kind, nint reader);

    private int Read(nint display, nint read, WireEvent* sent)
    {
        const int SentByProgram = 0x80;
        bool isPress = (sent->Kind & ~SentByProgram) == ButtonPress;
        var place = new Vector2(sent->X, sent->Y);
        // The wheel is two more buttons.
        if (sent->Button == 1) Add(isPress ? MouseEvent.EKind.Down : MouseEvent.EKind.Up, place);
        else if (isPress && sent->Button is 4 or 5) Add(MouseEvent.EKind.Wheel, place, sent->Button == 4 ? 1 : -1);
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
