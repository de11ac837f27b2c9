using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>Takes pictures of what a host shows, without a window that anyone sees. It still needs a display.</summary>
public sealed class Photographer : IDisposable
{
    private const int SmallHeight = 64; // of what nobody looks at

    private readonly FramePainter _painter;

    public Photographer()
    {
        NativeWindow.Open(64, 64, "Photographer", ConfigFlags.HiddenWindow);
        _painter = new FramePainter();
    }

    /// <summary>Draws the last frame for those who want to read what its cameras saw.</summary>
    public void Draw(Host host) => _painter.Prepare(host.Front.DrawList, SmallHeight);

    /// <summary>Writes the last frame that the host stepped through as a PNG file.</summary>
    public void Save(Host host, int width, int height, string path)
    {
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
