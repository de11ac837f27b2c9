using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Desktop;

/// <summary>Opens the one native window of this process.</summary>
internal static partial class NativeWindow
{
    private const string DisplayLibrary = "libX11.so.6";
    private const string DrawingLibrary = "libGL.so.1";

    /// <summary>Where OpenGL is too old or missing, the whole program says so and ends.</summary>
    /// <exception cref="NoDisplayException">There is no display, or it can't draw.</exception>
    public static unsafe void Open(int width, int height, string title, ConfigFlags flags)
    {
        nint display = OperatingSystem.IsLinux() ? Connect() : 0;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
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

    // After a window that it couldn't make, the library crashes, and no exception gets through it: this is the last moment to speak.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Hear(int level, sbyte* format, sbyte* values)
    {
        string warning = Logging.GetLogMessage((nint)format, (nint)values);
        if (!OpenGLFault().IsMatch(warning)) return;
        StartMessage.TellError(new NoDisplayException().Message);
        Environment.Exit(1);
    }

    // Its part for OpenGL is called GLX, WGL, EGL or NSGL. Other warnings, as of a gamepad, don't keep the window from opening.
    [GeneratedRegex("^GLFW: Error: .*GL")]
    private static partial Regex OpenGLFault();

    [LibraryImport(DisplayLibrary, EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport(DisplayLibrary, EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport(DrawingLibrary, EntryPoint = "glXQueryExtension")]
    private static partial int HasDrawing(nint display, out int errorBase, out int eventBase);
}
