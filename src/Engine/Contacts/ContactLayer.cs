using System.Numerics;

namespace Engine.Contacts;

/// <summary>
/// All colliders of one layer in flat arrays. Those that search look into a grid over the ground that is laid anew in each
/// pass, fitted to where things lie and how many they are.
/// </summary>
internal sealed class ContactLayer(int number)
{
    // Few are looked through as fast as a grid is laid.
    private const int FewestForGrid = 48;
    private const int MostCellsPerSide = 256;

    private Collider[] _colliders = new Collider[16];
    private ContactShape[] _shapes = new ContactShape[16];
    private Vector3[] _from = new Vector3[16];
    private ContactBounds[] _grounds = new ContactBounds[16];
    private int[] _cellOf = new int[16];
    private int[] _inCells = new int[16];
    private int[] _cellEnds = new int[16];
    private Vector2 _corner;
    private Vector2 _cellsPerUnit;
    private int _columns;
    private int _rows;
    private float _largestReach;

    public int Number { get; } = number;

    public int Count { get; private set; }

    public Collider this[int slot] => _colliders[slot];

    public ref readonly ContactShape ShapeOf(int slot) => ref _shapes[slot];

    public Vector3 StepOf(int slot) => _shapes[slot].Centre - _from[slot];

    /// <summary>The ground that one covered on its step.</summary>
    public ref readonly ContactBounds GroundOf(int slot) => ref _grounds[slot];

    /// <summary>The shape as it is now, also of one that moved since the last pass.</summary>
    public ContactShape ShapeNow(int slot) => _colliders[slot].IsChanged ? _colliders[slot].Shape() : _shapes[slot];

    /// <summary>Whether one may lie on a stretch of ground now.</summary>
    public bool IsNear(int slot, in ContactBounds ground) => _grounds[slot].Overlaps(ground) || _colliders[slot].IsChanged;

    public void Add(Collider collider)
    {
        if (Count == _colliders.Length) Grow();
        collider.Slot = Count;
        _colliders[Count] = collider;
        _shapes[Count] = collider.Shape();
        Land(Count);
        Count++;
    }

    public void Remove(Collider collider)
    {
        int slot = collider.Slot;
        int last = --Count;
        (_colliders[slot], _shapes[slot], _from[slot], _grounds[slot]) = (_colliders[last], _shapes[last], _from[last], _grounds[last]);
        _colliders[slot].Slot = slot;
        _colliders[last] = null!; // no slot beyond the count is ever read
        collider.Slot = -1;
    }

    /// <summary>Takes over where everything has moved. Only those that search have touched what lies on their way.</summary>
    public void Follow(bool searches)
    {
        const float LongestStep = 8; // radii; whoever went further in one frame was put there
        for (int i = 0; i < Count; i++)
        {
            var collider = _colliders[i];
            if (!collider.TakeChange())
            {
                if (_from[i] != _shapes[i].Centre) Land(i);
                continue;
            }

            _from[i] = _shapes[i].Centre;
            _shapes[i] = collider.Shape();
            if (!searches || collider.HasJumped || _shapes[i].IsJump(_from[i], LongestStep)) _from[i] = _shapes[i].Centre;
            _grounds[i] = _shapes[i].Bounds(_from[i]);
            collider.HasJumped = false;
        }
    }

    public void LayGrid()
    {
        _columns = 0;
        if (Count < FewestForGrid) return;
        var (low, high) = Measure();
        var size = Vector2.Max(high - low, new Vector2(0.001f));
        // About one collider a cell, and no cell smaller than what lies in it.
        float cell = MathF.Max(MathF.Sqrt(size.X * size.Y / Count), _largestReach);
        _columns = Math.Clamp((int)(size.X / cell) + 1, 1, MostCellsPerSide);
        _rows = Math.Clamp((int)(size.Y / cell) + 1, 1, MostCellsPerSide);
        _corner = low;
        _cellsPerUnit = new Vector2(_columns, _rows) / size;
        SortIntoCells();
    }

    /// <summary>Adds the slots of all that may touch a stretch of ground.</summary>
    public void FindNear(in ContactBounds bounds, List<int> found)
    {
        if (_columns == 0)
        {
            for (int i = 0; i < Count; i++)
                if (_grounds[i].Overlaps(bounds)) found.Add(i);
            return;
        }

        var wide = bounds.Widened(_largestReach);
        int left = Column(wide.Left), right = Column(wide.Right), near = Row(wide.Near), far = Row(wide.Far);
        for (int row = near; row <= far; row++)
        {
            // The cells of a row lie side by side, so their contents are one stretch.
            int first = row * _columns + left;
            int end = _cellEnds[row * _columns + right];
            for (int i = first == 0 ? 0 : _cellEnds[first - 1]; i < end; i++)
                if (_grounds[_inCells[i]].Overlaps(bounds)) found.Add(_inCells[i]);
        }
    }

    // Puts it where it is, without a way on which it could have met somebody.
    private void Land(int slot)
    {
        _from[slot] = _shapes[slot].Centre;
        _grounds[slot] = _shapes[slot].Bounds(_from[slot]);
    }

    private (Vector2 Low, Vector2 High) Measure()
    {
        var low = new Vector2(float.MaxValue);
        var high = new Vector2(float.MinValue);
        _largestReach = 0;
        for (int i = 0; i < Count; i++)
        {
            var centre = _shapes[i].Centre;
            var place = new Vector2(centre.X, centre.Z);
            low = Vector2.Min(low, place);
            high = Vector2.Max(high, place);
            ref readonly var bounds = ref _grounds[i];
            float reach = MathF.Max(
                MathF.Max(bounds.Right - centre.X, centre.X - bounds.Left),
                MathF.Max(bounds.Far - centre.Z, centre.Z - bounds.Near));
            _largestReach = MathF.Max(_largestReach, reach);
        }

        return (low, high);
    }

    private void SortIntoCells()
    {
        int cells = _columns * _rows;
        if (_cellEnds.Length < cells) _cellEnds = new int[cells];
        Array.Clear(_cellEnds, 0, cells);
        for (int i = 0; i < Count; i++)
        {
            var centre = _shapes[i].Centre;
            _cellOf[i] = Row(centre.Z) * _columns + Column(centre.X);
            _cellEnds[_cellOf[i]]++;
        }

        int before = 0;
        for (int cell = 0; cell < cells; cell++)
        {
            int count = _cellEnds[cell];
            _cellEnds[cell] = before;
            before += count;
        }

        // Filling a cell moves its start up to its end.
        for (int i = 0; i < Count; i++) _inCells[_cellEnds[_cellOf[i]]++] = i;
    }

    private int Column(float x) => Math.Clamp((int)((x - _corner.X) * _cellsPerUnit.X), 0, _columns - 1);

    private int Row(float z) => Math.Clamp((int)((z - _corner.Y) * _cellsPerUnit.Y), 0, _rows - 1);

    private void Grow()
    {
        int size = Count * 2;
        Array.Resize(ref _colliders, size);
        Array.Resize(ref _shapes, size);
        Array.Resize(ref _from, size);
        Array.Resize(ref _grounds, size);
        Array.Resize(ref _cellOf, size);
        Array.Resize(ref _inCells, size);
    }
}
