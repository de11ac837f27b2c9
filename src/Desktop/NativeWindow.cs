using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Opens the one native window of this process.</summary>
internal static partial class NativeWindow
{
    private const string DisplayLibrary = "libX11.so.6";
    private const string DrawingLibrary = "libGL.so.1";

    /// <exception cref="NoDisplayException">There is no display, or it can't draw.</exception>
    public static void Open(int width, int height, string title, ConfigFlags flags)
    {
        nint display = OperatingSystem.IsLinux() ? Connect() : 0;
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(width, height, title);
        // Not before the window has a connection of its own: a virtual screen restarts when its last one closes.
        if (display != 0) _ = CloseDisplay(display);
        if (!Raylib.IsWindowReady()) throw new NoDisplayException();
    }

    // Without a display that draws, the native library would bring the whole process down.
    private static nint Connect()
    {
        try
        {
            nint display = OpenDisplay(0);
            return display != 0 && HasDrawing(display, out _, out _) != 0 ? display : throw new NoDisplayException();
        }
        catch (DllNotFoundException)
        {
            throw new NoDisplayException();
        }
    }

    [LibraryImport(DisplayLibrary, EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport(DisplayLibrary, EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport(DrawingLibrary, EntryPoint = "glXQueryExtension")]
    private static partial int HasDrawing(nint display, out int errorBase, out int eventBase);
}
