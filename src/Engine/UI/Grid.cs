using System.Numerics;

namespace Engine.UI;

/// <summary>Places its children in rows of equal cells, from the top left on.</summary>
public sealed class Grid : LayoutGroup
{
    private Vector2 _cell = new(100);
    private Vector2 _gap;
    private int _columns;

    /// <summary>The size of a cell.</summary>
    public Vector2 Cell
    {
        get => _cell;
        set => Set(ref _cell, value);
    }

    /// <summary>Between two cells.</summary>
    public Vector2 Gap
    {
        get => _gap;
        set => Set(ref _gap, value);
    }

    /// <summary>Cells in a row; 0 takes as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set => Set(ref _columns, value);
    }

    /// <summary>A last row that isn't full stands in the middle.</summary>
    public bool CentersLastRow { get; init; }

    private int Fitting => Math.Max(1, (int)((Place.Size.X - PaddingAlong(0) + _gap.X) / (_cell.X + _gap.X)));

    protected internal override float Measure(int axis)
    {
        int count = Members.Count, columns = _columns > 0 ? _columns : axis == 0 ? Math.Max(1, count) : Fitting;
        int cells = axis == 0 ? Math.Min(columns, count) : (count + columns - 1) / columns;
        return PaddingAlong(axis) + (cells * _cell[axis]) + (Math.Max(0, cells - 1) * _gap[axis]);
    }

    protected internal override bool Arrange(int axis)
    {
        int columns = _columns > 0 ? _columns : Fitting;
        var members = Members;
        for (int i = 0; i < members.Count; i++)
        {
            int before = CentersLastRow ? i / columns * columns : 0;
            int inRow = Math.Min(columns, members.Count - before), at = axis == 0 ? i % columns : i / columns;
            float step = _cell[axis] + _gap[axis];
            float free = Place.Size.X - PaddingAlong(0) - (inRow * step) + _gap.X;
            float start = axis == 0
                ? StartOf(0) + (free / 2) + (at * step)
                : Place.Size.Y - Inner.W - _cell.Y - (at * step);
            members[i].Assign(axis, start, _cell[axis]);
        }

        return true;
    }

    private void Set<T>(ref T value, T now)
    {
        if (EqualityComparer<T>.Default.Equals(value, now)) return;
        value = now;
        MarkChanged();
    }
}
