namespace Engine.Overlay;

/// <summary>Finds room for small pictures on a big one, row by row.</summary>
internal sealed class ShelfPacker(int width, int height)
{
    private int _x;
    private int _y;
    private int _rowHeight;

    /// <summary>The upper left corner of free room, or none when the page is full.</summary>
    public (int X, int Y)? Place(int wide, int high)
    {
        if (_x + wide > width)
        {
            _y += _rowHeight;
            _x = _rowHeight = 0;
        }

        if (wide > width || _y + high > height) return null;
        var place = (_x, _y);
        _x += wide;
        _rowHeight = Math.Max(_rowHeight, high);
        return place;
    }
}
