namespace Engine.UI;

/// <summary>Places its children one after the other, in the middle unless told otherwise.</summary>
public abstract class Line : LayoutGroup
{
    private float _gap;
    private EAnchor _align;

    /// <summary>Between two children.</summary>
    public float Gap
    {
        get => _gap;
        set
        {
            if (_gap == value) return;
            _gap = value;
            MarkChanged();
        }
    }

    /// <summary>Where the children stand when there is room left over, along the line and across it.</summary>
    public EAnchor Align
    {
        get => _align;
        set
        {
            if (_align == value) return;
            _align = value;
            MarkChanged();
        }
    }

    private protected virtual float Space => _gap;

    private protected abstract int Along { get; }

    /// <summary>The first child stands at the end of the axis, as in a column, whose axis points up.</summary>
    private protected abstract bool IsReversed { get; }

    protected internal override float Measure(int axis)
    {
        var members = Members;
        float sum = 0, longest = 0;
        foreach (var member in members)
        {
            sum += member.Wanted[axis];
            longest = MathF.Max(longest, member.Wanted[axis]);
        }

        return PaddingAlong(axis) + (axis == Along ? sum + GapsOf(members) : longest);
    }

    protected internal override bool Arrange(int axis)
    {
        if (axis == Along) PlaceInLine(axis);
        else PlaceAcross(axis);
        return true;
    }

    private protected static bool HasText(RectTransform member)
    {
        foreach (var widget in member.Widgets)
            if (widget is Text) return true;
        return false;
    }

    private float GapsOf(List<RectTransform> members) => Space * Math.Max(0, members.Count - 1);

    private float ShareBefore(int axis) => (axis, _align) switch
    {
        (0, EAnchor.Left or EAnchor.TopLeft or EAnchor.BottomLeft) => 0,
        (0, EAnchor.Right or EAnchor.TopRight or EAnchor.BottomRight) => 1,
        (1, EAnchor.Bottom or EAnchor.BottomLeft or EAnchor.BottomRight) => 0,
        (1, EAnchor.Top or EAnchor.TopLeft or EAnchor.TopRight) => 1,
        _ => 0.5f,
    };

    private void PlaceInLine(int axis)
    {
        var members = Members;
        float left = Place.Size[axis] - PaddingAlong(axis) - GapsOf(members), flex = 0, shrinking = 0;
        foreach (var member in members)
        {
            left -= member.Wanted[axis];
            flex += member.Flex;
            if (HasText(member)) shrinking += member.Wanted[axis];
        }

        // What has no room runs over at the end of the line, never at its beginning.
        float before = left < 0 ? (IsReversed ? 1 : 0) : flex > 0 ? 0 : ShareBefore(axis);
        float at = StartOf(axis) + (left * before);
        for (int i = 0; i < members.Count; i++)
        {
            var member = members[IsReversed ? members.Count - 1 - i : i];
            float length = member.Wanted[axis];
            if (left > 0 && flex > 0) length += left * member.Flex / flex;
            // Too long for the line: texts give way, and are set smaller.
            if (left < 0 && shrinking > 0 && axis == 0 && HasText(member))
                length = MathF.Max(0, length * (1 + (left / shrinking)));
            member.Assign(axis, at, length);
            at += length + Space;
        }
    }

    private void PlaceAcross(int axis)
    {
        float room = Place.Size[axis] - PaddingAlong(axis);
        foreach (var member in Members)
        {
            float length = member.Grows(axis) ? room : member.Wanted[axis];
            if (axis == 0 && HasText(member)) length = MathF.Min(length, room);
            member.Assign(axis, StartOf(axis) + ((room - length) * ShareBefore(axis)), length);
        }
    }
}
