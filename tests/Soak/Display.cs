using Desktop;
using Engine;

namespace Soak;

/// <summary>Shows the game to whoever watches, and takes pictures of it where that is possible.</summary>
internal sealed class Display : IDisposable
{
    private const int Width = 540, Height = 960;

    private Photographer? _photographer;
    private bool _isMissing;

    /// <param name="isWatched">In a window. Then all goes as slowly as for players.</param>
    /// <exception cref="NoDisplayException">There is no screen to open it on.</exception>
    public Display(bool isWatched)
    {
        IsWatched = isWatched;
        if (isWatched) _photographer = new Photographer((Width, Height));
    }

    public bool IsWatched { get; }

    /// <summary>Whoever watched closed the window.</summary>
    public bool IsClosed => IsWatched && _photographer is { IsClosed: true };

    public void Show(Host host)
    {
        if (IsWatched) _photographer?.Show(host);
    }

    /// <returns>False where there is no display.</returns>
    public bool TrySave(Host host, string path)
    {
        // Also without a picture: who is told that he can be seen may do other things from then on.
        host.Front.Draw();
        if (_isMissing) return false;
        try
        {
            _photographer ??= new Photographer();
        }
        catch (NoDisplayException)
        {
            _isMissing = true;
            return false;
        }

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        _photographer.Save(host, Width, Height, path);
        return true;
    }

    public void Dispose() => _photographer?.Dispose();
}
