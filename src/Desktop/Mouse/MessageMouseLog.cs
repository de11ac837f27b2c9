using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop.Mouse;

/// <summary>Reads along the messages that Windows sends to the window.</summary>
internal sealed partial class MessageMouseLog : MouseLog
{
    private const string WindowLibrary = "user32.dll";

    private readonly nint _inner;

    public unsafe MessageMouseLog()
    {
        const int WindowProcedure = -4;
        Reader read = Read;
        // Windows calls it for as long as there is a window.
        _ = GCHandle.Alloc(read);
        _inner = SetInWindow((nint)Raylib.GetWindowHandle(), WindowProcedure, Marshal.GetFunctionPointerForDelegate(read));
    }

    private delegate nint Reader(nint window, uint message, nint details, nint place);

    // Gives what was set before.
    [LibraryImport(WindowLibrary, EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetInWindow(nint window, int index, nint value);

    [LibraryImport(WindowLibrary, EntryPoint = "CallWindowProcW")]
    private static partial nint Call(nint procedure, nint window, uint message, nint details, nint place);

    private nint Read(nint window, uint message, nint details, nint place)
    {
        const uint LostKeyboard = 0x0008, LeftDown = 0x0201, LeftUp = 0x0202, WheelTurned = 0x020A;
        const float Notch = 120; // a fine wheel tells parts of it
        switch (message)
        {
            case LeftDown:
                Add(MouseEvent.EKind.Down, Halves(place));
                break;
            case LeftUp:
                Add(MouseEvent.EKind.Up, Halves(place));
                break;
            // From now on another window hears when the button goes up.
            case LostKeyboard:
                Add(MouseEvent.EKind.Up, Raylib.GetMousePosition());
                break;
            // Its place is one of the whole screen.
            case WheelTurned:
                Add(MouseEvent.EKind.Wheel, Raylib.GetMousePosition(), Halves(details).Y / Notch);
                break;
        }

        return Call(_inner, window, message, details, place);
    }

    // Two numbers with signs share one: left of the window a place is less than 0.
    private static Vector2 Halves(nint both) => new((short)both, (short)(both >> 16));
}
