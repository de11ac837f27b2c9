using System.Numerics;

namespace Engine.UI;

/// <summary>Places its children in rows of equal cells, from the top left on.</summary>
public sealed class Grid : LayoutGroup
{
    /// <summary>The size of a cell.</summary>
    public Vector2 Cell { get; set; } = new(100);

    /// <summary>Between two cells.</summary>
    public Vector2 Gap { get; set; }

    /// <summary>Cells in a row; 0 takes as many as fit.</summary>
    public int Columns { get; set; }

    protected internal override float Measure(int axis)
    {
        int count = Members.Count, columns = Columns > 0 ? Columns : axis == 0 ? Math.Max(1, count) : Fitting;
        int cells = axis == 0 ? Math.Min(columns, count) : (count + columns - 1) / columns;
        return PaddingAlong(axis) + (cells * Cell[axis]) + (Math.Max(0, cells - 1) * Gap[axis]);
    }

    protected internal override bool Arrange(int axis)
    {
        int columns = Columns > 0 ? Columns : Fitting;
        var members = Members;
        for (int i = 0; i < members.Count; i++)
        {
            int inRow = Math.Min(columns, members.Count), at = axis == 0 ? i % columns : i / columns;
            float step = Cell[axis] + Gap[axis];
            float free = Place.Size.X - PaddingAlong(0) - (inRow * step) + Gap.X;
            float start = axis == 0
                ? StartOf(0) + (free / 2) + (at * step)
                : Place.Size.Y - Inner.W - Cell.Y - (at * step);
            members[i].Assign(axis, start, Cell[axis]);
        }

        return true;
    }

    private int Fitting => Math.Max(1, (int)((Place.Size.X - PaddingAlong(0) + Gap.X) / (Cell.X + Gap.X)));
}
