using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Opens the one native window of this process.</summary>
internal static partial class NativeWindow
{
    private const string DisplayLibrary = "libX11.so.6";

    /// <exception cref="NoDisplayException">There is no display, or it can't draw.</exception>
    public static void Open(int width, int height, string title, ConfigFlags flags)
    {
        // Without a display the native library would bring the whole process down.
        if (OperatingSystem.IsLinux() && !HasDisplay()) throw new NoDisplayException();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady()) throw new NoDisplayException();
    }

    private static bool HasDisplay()
    {
        try
        {
            nint display = OpenDisplay(0);
            if (display == 0) return false;
            _ = CloseDisplay(display);
            return true;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport(DisplayLibrary, EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport(DisplayLibrary, EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);
}
