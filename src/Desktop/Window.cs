using Engine;
using Engine.Drawing;
using Engine.Overlay;
using Raylib_cs;

namespace Desktop;

/// <summary>The game's window. It steps the host 60 times a second and shows what it drew, until either of them ends.</summary>
internal sealed class Window : IDisposable
{
    /// <summary>The picture of its icon. <c>coilrun.ico</c> is made from it.</summary>
    public const string Icon = "Icons/snake";

    /// <summary>Of the icon, in pixels. Systems take the one that fits; what they shrink themselves looks rough.</summary>
    public static readonly int[] IconSides = [16, 24, 32, 48, 64, 128];

    private const int FramesPerSecond = 60;
    private const double LongestStep = 0.1; // seconds: after a hitch the game goes on where it was
    private const int LogoFrame = 5; // the logo stands, and the first frames, which take longer than that step, are over
    private const float ShareOfMonitor = 0.88f;

    // Between two looks at whether a minimised window is back.
    private static readonly TimeSpan RestTime = TimeSpan.FromMilliseconds(50);

    // Beside the picture, when the window has another shape.
    private static readonly Raylib_cs.Color Quiet = new(27, 33, 58, 255);

    private readonly FramePainter _painter;
    private readonly WindowInput _input = new();
    private int _frames;
    private bool _isMinimized;
    private bool _hasFocus = true;

    /// <exception cref="NoDisplayException">There is no display.</exception>
    public Window(string title, (int Width, int Height)? size)
    {
        var (width, height) = size ?? (Screen.Width / 2, Screen.Height / 2);
        // A minimised window would otherwise stop this whole thread inside the library.
        const ConfigFlags Flags = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        NativeWindow.Open(width, height, title, Flags);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(FramesPerSecond);
        Size = size is null ? FitPicture() : Shrink(width, height);
        _painter = new FramePainter();
    }

    /// <summary>In which it opened. What is larger than the screen is shrunk to it.</summary>
    public (int Width, int Height) Size { get; }

    /// <summary>Runs the game until its window is closed, the system asks it to end, or it quits by itself.</summary>
    public void Run(Host host, EndRequest end)
    {
        while (!host.HasQuit && !end.IsMade && !Raylib.WindowShouldClose())
        {
            TellState(host);
            if (_isMinimized) Rest(end);
            else ShowNext(host);
        }

        host.Quit();
    }

    public void Dispose()
    {
        _painter.Dispose();
        Raylib.CloseWindow();
    }

    private static (int Width, int Height) FitPicture()
    {
        var monitor = FindMonitor();
        var place = PictureFrame.Fit((int)(monitor.Width * ShareOfMonitor), (int)(monitor.Height * ShareOfMonitor)).Place;
        return Resize((int)place.Width, (int)place.Height, monitor);
    }

    private static (int Width, int Height) Shrink(int width, int height)
    {
        var monitor = FindMonitor();
        float share = MathF.Min((float)monitor.Width / width, (float)monitor.Height / height);
        return share >= 1 ? (width, height) : Resize((int)(width * share), (int)(height * share), monitor);
    }

    private static (int Width, int Height) Resize(int width, int height, (int Width, int Height) monitor)
    {
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((monitor.Width - width) / 2, (monitor.Height - height) / 2);
        return (width, height);
    }

    private static (int Width, int Height) FindMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        return (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
    }

    // Shown in the taskbar, and wherever else the system lists its windows.
    private static unsafe void SetIcon(Picture icon)
    {
        var images = Array.ConvertAll(IconSides, side => Raylib.LoadImageFromMemory(".png", icon.ToPng(side)));
        fixed (Image* first = images) Raylib.SetWindowIcons(first, images.Length);
        foreach (var image in images) Raylib.UnloadImage(image);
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

    // Nobody sees a minimised window, and drawing to it may wait until somebody does.
    private static void Rest(EndRequest end)
    {
        end.Await(RestTime);
        Raylib.PollInputEvents();
    }

    private void ShowNext(Host host)
    {
        if (_frames++ == LogoFrame)
        {
            _painter.Rehearse();
            if (host.Content.Get<Picture>(Icon) is { } snake) SetIcon(snake);
        }

        var frame = PictureFrame.Fit(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        host.Front.Pictures.Scale = frame.Place.Height / Screen.Height;
        _input.Tell(host.Front.Pointer, frame);
        host.Step(Math.Min(Raylib.GetFrameTime(), LongestStep));
        Show(host, frame);
    }

    private void Show(Host host, in PictureFrame frame)
    {
        var list = host.Front.DrawList;
        _painter.Prepare(list, (int)frame.Place.Height);
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Quiet);
        _painter.Show(list, frame.Place, Raylib.GetRenderHeight());
        list.TakeReaders()?.Invoke(Read());
        Raylib.EndDrawing();
    }

    private static unsafe Engine.Drawing.Texture Read()
    {
        var image = Raylib.LoadImageFromScreen();
        byte[] pixels = new Span<byte>(image.Data, image.Width * image.Height * 4).ToArray();
        Raylib.UnloadImage(image);
        return new Engine.Drawing.Texture(image.Width, image.Height, pixels);
    }
}
