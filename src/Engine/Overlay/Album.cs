using Engine.Drawing;

namespace Engine.Overlay;

/// <summary>
/// Keeps pictures of models on two pages. When the newer one is full the older one goes, and what is still looked at moves over.
/// </summary>
/// <param name="side">The side of a page, in pixels.</param>
/// <param name="due">Where it puts what this frame shows and nobody has drawn yet.</param>
internal sealed class Album(int side, List<Print> due)
{
    private Page? _newer;
    private Page? _older;

    /// <returns>None for one that is larger than a page.</returns>
    public TexturePart? Find(Picture picture, int width, int height)
    {
        var key = (picture, width, height);
        if (_newer?.Prints.TryGetValue(key, out var print) != true) print = Add(picture, width, height);
        if (print is null) return null;
        if (print.IsDrawn) return print.Part;
        due.Add(print);
        return _older?.Prints.GetValueOrDefault(key) is { IsDrawn: true } before ? before.Part : print.Part;
    }

    /// <summary>Lets go of all pictures for good.</summary>
    public void Release()
    {
        _newer?.Texture.Release();
        _older?.Texture.Release();
        (_newer, _older) = (null, null);
    }

    private Print? Add(Picture picture, int width, int height)
    {
        var print = _newer?.Place(picture, width, height);
        if (print is null)
        {
            var page = new Page(side);
            print = page.Place(picture, width, height);
            if (print is null) return null;
            _older?.Texture.Release();
            (_older, _newer) = (_newer, page);
        }

        return _newer!.Prints[(picture, width, height)] = print;
    }

    private sealed class Page(int side)
    {
        private readonly ShelfPacker _room = new(side, side);

        public Texture Texture { get; } = new(side, side) { IsFlat = true };

        public Dictionary<(Picture Picture, int Width, int Height), Print> Prints { get; } = [];

        public Print? Place(Picture picture, int width, int height) => Print.Place(picture, Texture, _room, width, height);
    }
}
