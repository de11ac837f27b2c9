namespace Engine.UI;

/// <summary>
/// Places children of one size from the top down along its side. Those for which there are no more lines follow on the last one, away
/// from that side.
/// </summary>
public sealed class BentColumn : LayoutGroup
{
    /// <summary>How many stand one below the other.</summary>
    public int Lines { get; init; } = 1;

    /// <summary>Between two lines.</summary>
    public float Gap { get; init; }

    /// <summary>Between two on the last line.</summary>
    public float SideGap { get; init; }

    /// <summary>Its side is the right one.</summary>
    public bool IsRight { get; init; }

    protected internal override float Measure(int axis)
    {
        int count = Members.Count, inLine = axis == 0 ? count - Lines + 1 : Math.Min(count, Lines);
        return count == 0 ? 0 : LengthOf(Math.Max(1, inLine), axis) + PaddingAlong(axis);
    }

    protected internal override bool Arrange(int axis)
    {
        var members = Members;
        for (int i = 0; i < members.Count; i++)
        {
            int place = axis == 0 ? Math.Max(0, i - Lines + 1) : Math.Min(i, Lines - 1);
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
