using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Opens the one native window of this process.</summary>
internal static class NativeWindow
{
    /// <exception cref="NoDisplayException">There is no display, or it can't draw.</exception>
    public static void Open(int width, int height, string title, ConfigFlags flags)
    {
        // Without a display the native library would end the whole process.
        if (!HasDisplay()) throw new NoDisplayException();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady()) throw new NoDisplayException();
    }

    private static bool HasDisplay()
    {
        if (!RuntimeInformation.IsOSPlatform(OSPlatform.Linux)) return true;
        return Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }
            || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is { Length: > 0 };
    }
}
