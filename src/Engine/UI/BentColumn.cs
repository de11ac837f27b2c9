namespace Engine.UI;

/// <summary>
/// Places children of one size from the top down along its side. Where no more lines are left, the next ones stand beside them, from
/// the last line up.
/// </summary>
public sealed class BentColumn : LayoutGroup
{
    /// <summary>How many stand one below the other.</summary>
    public int Lines { get; set; } = 1;

    /// <summary>Between two lines.</summary>
    public float Gap { get; set; }

    /// <summary>Between two on a line.</summary>
    public float SideGap { get; set; }

    /// <summary>Its side is the right one.</summary>
    public bool IsRight { get; set; }

    protected internal override float Measure(int axis)
    {
        int count = Members.Count;
        return count == 0 ? 0 : PaddingAlong(axis) + LengthOf(axis == 0 ? ((count - 1) / Lines) + 1 : Math.Min(count, Lines), axis);
    }

    protected internal override bool Arrange(int axis)
    {
        var members = Members;
        for (int i = 0; i < members.Count; i++)
        {
            int column = i / Lines, line = column % 2 == 0 ? i % Lines : Lines - 1 - (i % Lines), place = axis == 0 ? column : line;
            float length = members[i].Wanted[axis], before = LengthOf(place + 1, axis) - length;
            bool fromEnd = axis == 1 || IsRight;
            members[i].Assign(axis, fromEnd ? Place.Size[axis] - Inner[axis + 2] - before - length : StartOf(axis) + before, length);
        }

        return true;
    }

    private float LengthOf(int count, int axis)
    {
        float gap = axis == 0 ? SideGap : Gap;
        return (count * (Members[0].Wanted[axis] + gap)) - gap;
    }
}
