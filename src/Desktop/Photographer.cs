using Engine;
using Engine.Drawing;
using Raylib_cs;

namespace Desktop;

/// <summary>Takes pictures of what a host shows. It needs a display, also without a window that anyone sees.</summary>
public sealed class Photographer : IDisposable
{
    private const int SmallHeight = 64; // of what nobody looks at

    private const int FramesPerSecond = 60;

    private readonly FramePainter _painter;

    /// <param name="window">Lets people watch in a window of that size.</param>
    /// <exception cref="NoDisplayException">There is no display.</exception>
    public Photographer((int Width, int Height)? window = null)
    {
        var (width, height) = window ?? (SmallHeight, SmallHeight);
        NativeWindow.Open(width, height, "Photographer", window is null ? ConfigFlags.HiddenWindow : ConfigFlags.AlwaysRunWindow);
        Raylib.SetTargetFPS(FramesPerSecond);
        _painter = new FramePainter();
    }

    /// <summary>Somebody wants to end it.</summary>
    public bool IsClosed => Raylib.WindowShouldClose();

    /// <summary>Puts the last frame on the window, and waits until it is time for the next one.</summary>
    public void Show(Host host)
    {
        var list = host.Front.DrawList;
        var frame = PictureFrame.Fit(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        host.Front.Pictures.Scale = frame.Place.Height / Screen.Height;
        _painter.Prepare(list, (int)frame.Place.Height);
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        _painter.Show(list, frame.Place, Raylib.GetRenderHeight());
        Raylib.EndDrawing();
    }

    /// <summary>Draws the last frame for those who want to read what its cameras saw.</summary>
    public void Draw(Host host) => _painter.Prepare(host.Front.DrawList, SmallHeight);

    /// <summary>Writes the last frame that the host stepped through as a PNG file.</summary>
    public void Save(Host host, int width, int height, string path)
    {
        host.SlowWork.Finish();
        _painter.Prepare(host.Front.DrawList, height, isWhole: true);
        var photo = Raylib.LoadRenderTexture(width, height);
        Raylib.BeginTextureMode(photo);
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        _painter.Show(host.Front.DrawList, new Rectangle(0, 0, width, height), height);
        Raylib.EndTextureMode();
        var image = Raylib.LoadImageFromTexture(photo.Texture);
        Raylib.ImageFlipVertical(ref image);
        Raylib.UnloadRenderTexture(photo);
        bool isSaved = Raylib.ExportImage(image, path);
        Raylib.UnloadImage(image);
        if (!isSaved) throw new IOException($"Can't write {path}");
    }

    public void Dispose()
    {
        _painter.Dispose();
        Raylib.CloseWindow();
    }
}
