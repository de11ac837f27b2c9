/*
 * Collects screenshots in one image in memory. Add has the photographer write the host's view to a
 * temporary file, loads that and draws it into the next cell, row by row, so the order of calls is
 * the order on the sheet. Save exports the image and must come before Dispose, which unloads it
 * and deletes the temporary folder.
 */
using Desktop;
using Engine;
using Raylib_cs;

namespace Gallery;

/// <summary>Photographs side by side in one file, each with a line above it.</summary>
internal sealed class PhotoSheet : IDisposable
{
    private const int Gap = 8;
    private const int NameHeight = 18;

    private readonly Photographer _photographer = new();
    private readonly string _file = Path.Combine(Directory.CreateTempSubdirectory("photos-").FullName, "photo.png");
    private readonly int _columns;
    private readonly int[] _size;
    private Image _sheet;
    private int _count;

    /// <param name="photos">How many there will be.</param>
    /// <param name="columns">In which they stand.</param>
    /// <param name="size">Width and height of each.</param>
    public PhotoSheet(int photos, int columns, int[] size)
    {
        (_columns, _size) = (columns, size);
        // Rows are rounded up: 10 photos in 8 columns take (10 + 7) / 8 = 2.
        _sheet = Raylib.GenImageColor(
            columns * (size[0] + Gap), (photos + columns - 1) / columns * (size[1] + NameHeight + Gap), Raylib_cs.Color.White);
    }

    /// <summary>Photographs what the host shows now.</summary>
    public void Add(Host host, string name)
    {
        _photographer.Save(host, _size[0], _size[1], _file);
        var photo = Raylib.LoadImage(_file);
        // With 8 columns and photos 100 wide, the tenth has _count 9: column 1, x = 108, in the
        // second row.
        int x = _count % _columns * (_size[0] + Gap), y = _count / _columns * (_size[1] + NameHeight + Gap);
        var whole = new Rectangle(0, 0, _size[0], _size[1]);
        Raylib.ImageDraw(ref _sheet, photo, whole, whole with { X = x, Y = y + NameHeight }, Raylib_cs.Color.White);
        Raylib.ImageDrawText(ref _sheet, name, x, y + 4, 10, Raylib_cs.Color.Black);
        // The pixels are copied into the sheet by now, and Raylib's images aren't garbage
        // collected.
        Raylib.UnloadImage(photo);
        _count++;
    }

    public void Save(string path)
    {
        if (!Raylib.ExportImage(_sheet, path)) throw new IOException($"Can't write {path}");
    }

    public void Dispose()
    {
        Directory.Delete(Path.GetDirectoryName(_file)!, recursive: true);
        Raylib.UnloadImage(_sheet);
        _photographer.Dispose();
    }
}
