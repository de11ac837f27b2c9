/*
 * Checks where layouts put their children and how sizes follow from content, limits, anchors and
 * tweens. Elements are put into a host, which lays them out during a step; a few tests call
 * Rebuild instead to get the result at once. Expected places are worked out from sizes, gaps and
 * padding. Local positions count from the middle of the parent with y going up, whereas anchored
 * positions in a list count from its upper left corner.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests.UI;

public class LayoutTests
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the elements of another.
    /// </summary>
    private readonly Host _host = TestHost.Start();

    [Fact]
    public void A_row_places_children_side_by_side_and_shares_what_is_left()
    {
        var row = _host.Put<Row>(null, 500, 100);
        (row.Gap, row.Padding, row.Fill) = (10, new Vector4(20, 0, 20, 0), Color.White);
        var first = _host.Put<Box>(row, 100, 40);
        var hidden = _host.Put<Box>(row, 100, 40);
        hidden.SceneObject.SetActive(false);
        var last = new SceneObject("Last", row.Transform, place: new RectTransform { Flex = 1 }).Add<Box>();
        _host.Step(1 / 60.0);
        // The row reaches from -250 to 250, and padding leaves -230 to 230. The first box takes
        // -230 to -130, so its middle is -180. After a gap of 10 the last one fills -120 to 230:
        // 350 wide, with its middle at 55. The hidden box takes neither room nor a gap.
        Assert.Equal(-180, first.Transform.LocalPosition.X, 0.01);
        Assert.Equal(350, last.Place.Width, 0.01);
        Assert.Equal(55, last.Transform.LocalPosition.X, 0.01);

        // A row that is switched off leaves its children where they are, so the move by hand
        // holds, but the pointer still finds it. Switched on again, it puts the child back.
        row.Enabled = false;
        first.Place.AnchoredPosition += new Vector2(0, 300);
        _host.Step(1 / 60.0);
        Assert.Equal(new Vector3(-180, 300, 0), first.Transform.LocalPosition);
        Assert.Equal(350, last.Place.Width, 0.01);
        Assert.Contains(row, _host.Canvases.FindAt(row.Middle()));

        row.Enabled = true;
        _host.Step(1 / 60.0);
        Assert.Equal(new Vector3(-180, 0, 0), first.Transform.LocalPosition);
    }

    [Fact]
    public void Places_in_a_list_count_from_its_upper_left()
    {
        var column = _host.Put<Column>(null, 200, 500);
        column.Padding = new Vector4(0, 0, 0, 50);
        column.Align = EAnchor.Top;
        _host.Put<Box>(column, 200, 100);
        var second = _host.Put<Box>(column, 200, 100);
        column.Place.Rebuild();
        // Down from the upper edge come 50 of padding, 100 for the first box and half of the
        // second: 200. Across, the middle of 200 is 100.
        Assert.Equal(new Vector2(100, -200), second.Place.AnchoredPosition);
    }

    [Theory]
    [InlineData(false, 50, 160)]
    [InlineData(true, 160, 50)]
    public void A_bent_column_goes_on_beside_its_last_lines(bool isRight, float first, float second)
    {
        var column = new SceneObject("Column", _host.Put<Box>(null, 400, 900).Transform, place: new RectTransform()).Add<BentColumn>();
        (column.Lines, column.Gap, column.SideGap, column.IsRight) = (3, 20, 10, isRight);
        var boxes = Enumerable.Range(0, 5).Select(_ => _host.Put<Box>(column, 100, 100)).ToList();
        _host.Step(1 / 60.0);
        // Two boxes and the side gap make 100 + 10 + 100 = 210 across; three boxes and two gaps
        // make 300 + 40 = 340 down.
        Assert.Equal(new Vector2(210, 340), column.Place.Size);
        // The fourth box stands beside the third at -290 and the fifth goes back up to -170, so
        // the line bends instead of starting again at the top. With IsRight the first three stand
        // on the right.
        Assert.Equal(
            [new(first, -50), new(first, -170), new(first, -290), new(second, -290), new(second, -170)],
            boxes.Select(static box => box.Place.AnchoredPosition));
    }

    [Fact]
    public void A_column_is_as_high_as_its_texts_and_grows_with_them()
    {
        var column = new SceneObject("Column", _host.Put<Box>(null, 400, 900).Transform, place: new RectTransform()).Add<Column>();
        var text = new SceneObject("Text", column.Transform, place: new RectTransform()).Add<Text>();
        text.Value = "One";
        _host.Step(1 / 60.0);
        float one = column.Place.Height;
        text.Value = "One<br>Two";
        // Without a step the new text has to be measured here, or the column would keep its old
        // height.
        column.Place.Rebuild();
        Assert.Equal(2 * one, column.Place.Height, 0.5);
    }

    [Theory]
    [InlineData("I", 280)]
    [InlineData("A title that is a good deal longer than its plaque", 560)]
    public void A_plaque_grows_with_its_title_within_limits(string title, float width)
    {
        var place = new RectTransform { MinWidth = 280, MaxWidth = 560 };
        var plaque = new SceneObject("Plaque", _host.Put<Box>(null, 700, 100).Transform, place: place).Add<Row>();
        var text = new SceneObject("Text", plaque.Transform, place: new RectTransform()).Add<Text>();
        text.Value = title;
        _host.Step(1 / 60.0);
        // The short title would need less than 280 and the long one more than 560, so each case
        // ends exactly on a limit.
        Assert.Equal(width, plaque.Place.Width);
        Assert.InRange(text.Place.Width, 1, 560);
    }

    [Fact]
    public void Tweens_move_resize_fade_and_scroll()
    {
        var list = _host.Put<ScrollView>(null, 300, 400);
        var box = _host.Put<Box>(list, 300, 1200);
        list.ScrollTo(0, 0.5);
        box.FadeTo(0, 0.5);
        var free = _host.Put<Box>(null, 100, 100).Place;
        free.AnchorXTo(50, 0.5);
        free.SizeTo(new Vector2(200, 300), 0.5);
        // Twice the length of the tweens, so they have ended and must stand exactly on their
        // targets.
        _host.Run(1);
        Assert.Equal((0, 0, new Vector2(50, 0), new Vector2(200, 300)), (list.Position, box.Color.A, free.AnchoredPosition, free.Size));
    }

    [Fact]
    public void A_new_language_makes_room_for_its_texts()
    {
        var row = new SceneObject("Row", _host.Put<Box>(null, 700, 100).Transform, place: new RectTransform()).Add<Row>();
        var text = new SceneObject("Text", row.Transform, place: new RectTransform()).Add<Text>();
        text.Locale = "START";
        _host.Step(1 / 60.0);
        float before = row.Place.Width;
        _host.Texts.Translator = key => $"{key} {key}";
        _host.Texts.Refresh();
        _host.Step(1 / 60.0);
        // The text is now the word twice with a space between, so the row is a little more than
        // double as wide.
        Assert.InRange(row.Place.Width, before * 1.9f, before * 2.3f);
    }

    [Theory]
    [InlineData(EAnchor.Top, EStretch.None, 0, 450)]
    [InlineData(EAnchor.BottomLeft, EStretch.None, -250, -450)]
    [InlineData(EAnchor.Top, EStretch.Width, 0, 450)]
    public void Anchors_hold_when_the_parent_grows(EAnchor anchor, EStretch stretch, float x, float y)
    {
        var parent = _host.Put<Box>(null, 100, 100);
        var child = _host.Put<Box>(parent, 60, 100);
        (child.Place.Anchor, child.Place.Stretch) = (anchor, stretch);
        parent.Place.SizeOffset = new Vector2(560, 1000);
        // The local position belongs to the pivot, which need not be the middle, so the offset of
        // the middle is added.
        var middle = child.Place.Rect.Center + new Vector2(child.Transform.LocalPosition.X, child.Transform.LocalPosition.Y);
        // The parent is now 560 by 1000, and the child still touches its anchored edges. At the
        // lower left that gives -280 + 30 = -250 and -500 + 50 = -450; at the top 500 - 50 = 450.
        Assert.Equal(new Vector2(x, y), middle);
        Assert.Equal(stretch == EStretch.Width ? 560 : 60, child.Place.Width);
    }

    [Fact]
    public void The_canvas_lies_on_the_screen_so_that_things_can_change_between_canvases()
    {
        var box = _host.Put<Box>(null, 720, 1280);
        Span<Vector3> corners = stackalloc Vector3[4];
        box.Place.GetWorldCorners(corners);
        // 720 by 1280 in the canvas cover a screen of 1080 by 1920, a scale of 1.5. The corners
        // run from the lower left by way of the upper left.
        Assert.Equal([new(0, 0, 0), new(0, 1920, 0), new(1080, 1920, 0), new(1080, 0, 0)], corners.ToArray());
    }
}
