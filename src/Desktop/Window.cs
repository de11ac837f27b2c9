using System.Runtime.InteropServices;
using Engine;
using Engine.Drawing;
using Raylib_cs;

namespace Desktop;

/// <summary>The game's window. It steps the host 60 times a second and shows what it drew, until either of them ends.</summary>
internal sealed class Window : IDisposable
{
    private const int FramesPerSecond = 60;
    private const double LongestStep = 0.1; // seconds: after a hitch the game goes on where it was
    private const float ShareOfMonitor = 0.88f;

    // Beside the picture, when the window has another shape.
    private static readonly Raylib_cs.Color Quiet = new(27, 33, 58, 255);

    private readonly FramePainter _painter;
    private readonly WindowInput _input = new();
    private bool _isMinimized;
    private bool _hasFocus = true;

    /// <exception cref="NoDisplayException">There is no display.</exception>
    public Window(string title, (int Width, int Height)? size)
    {
        var (width, height) = size ?? (Screen.Width / 2, Screen.Height / 2);
        NativeWindow.Open(width, height, title, ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(FramesPerSecond);
        if (size is null) FitToMonitor();
        _painter = new FramePainter();
    }

    /// <summary>Runs the game until its window is closed, the system asks it to end, or it quits by itself.</summary>
    public void Run(Host host)
    {
        bool isAskedToEnd = false;
        using var onTerminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndPolitely);
        using var onInterrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndPolitely);
        while (!host.HasQuit && !Volatile.Read(ref isAskedToEnd) && !Raylib.WindowShouldClose())
        {
            TellState(host);
            var frame = PictureFrame.Fit(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            host.Front.Pictures.Scale = frame.Place.Height / Screen.Height;
            _input.Tell(host.Front.Pointer, frame);
            host.Step(Math.Min(Raylib.GetFrameTime(), LongestStep));
            Show(host, frame);
        }

        host.Quit();

        void EndPolitely(PosixSignalContext signal)
        {
            signal.Cancel = true;
            Volatile.Write(ref isAskedToEnd, true);
        }
    }

    public void Dispose()
    {
        _painter.Dispose();
        Raylib.CloseWindow();
    }

    private static void FitToMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        int monitorWidth = Raylib.GetMonitorWidth(monitor), monitorHeight = Raylib.GetMonitorHeight(monitor);
        var place = PictureFrame.Fit((int)(monitorWidth * ShareOfMonitor), (int)(monitorHeight * ShareOfMonitor)).Place;
        Raylib.SetWindowSize((int)place.Width, (int)place.Height);
        Raylib.SetWindowPosition((monitorWidth - (int)place.Width) / 2, (monitorHeight - (int)place.Height) / 2);
    }

    // Only minimising stands for the background; losing the keyboard alone doesn't stop the game.
    private void TellState(Host host)
    {
        bool isMinimized = Raylib.IsWindowMinimized(), hasFocus = Raylib.IsWindowFocused();
        if (isMinimized != _isMinimized)
        {
            _isMinimized = isMinimized;
            if (isMinimized) host.Pause();
            else host.Resume();
        }

        if (hasFocus == _hasFocus) return;
        _hasFocus = hasFocus;
        host.SetFocus(hasFocus);
    }

    private void Show(Host host, in PictureFrame frame)
    {
        var list = host.Front.DrawList;
        _painter.Prepare(list, (int)frame.Place.Height);
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Quiet);
        _painter.Show(list, frame.Place, Raylib.GetRenderHeight());
        Raylib.EndDrawing();
    }
}
