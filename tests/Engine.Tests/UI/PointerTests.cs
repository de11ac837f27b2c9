/*
 * Checks who gets a press, a drag or a key, and when. The tests put elements into a host, feed its
 * Pointer with screen positions, keys and text, and let frames run, since input takes effect in
 * the frames that follow. Buttons write their names into one list, so that both the receiver and
 * the number of clicks show. The first tests are about covers, order and timing, the later ones
 * about lists, sticks, drop-downs and text fields, and the last one about memory.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.UI;

namespace Engine.Tests.UI;

public class PointerTests
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so host and clicks start fresh.
    /// </summary>
    private readonly Host _host = TestHost.Start();
    private readonly List<string> _clicked = [];

    [Fact]
    public void One_press_clicks_the_topmost_button_once_and_tells_its_view()
    {
        var view = _host.Put<Box>(null, 600, 600).SceneObject.Add<View>();
        var lower = _host.Put<Button>(_host.FindAll<Box>()[0], 200, 100);
        // Shifted by 50, the upper button still overlaps the lower one, and its middle lies on
        // both.
        var upper = _host.Put<Button>(_host.FindAll<Box>()[0], 200, 100, x: 50);
        // The text lies right where the press goes, and must leave it to the button that holds it.
        _host.Put<Text>(upper, 50, 50);
        lower.Clicked += _ => _clicked.Add("lower");
        upper.Clicked += _ => _clicked.Add("upper");

        _host.Click(upper.Middle());
        Assert.Equal(["upper"], _clicked);
        // The view sits on the box around both buttons, so it hears of a press on a child without
        // subscribing to it.
        Assert.Equal([upper], view.Pressed);
    }

    [Theory]
    [InlineData(false, true, true, 0)] // a button that is switched off
    [InlineData(true, false, true, 0)] // in a group that can't be used
    [InlineData(true, true, false, 1)] // under a cover that lets presses through
    [InlineData(true, true, true, 0)] // under a cover that doesn't
    public void What_is_off_or_covered_is_not_clicked(bool isOn, bool isGroupOn, bool coverBlocks, int clicks)
    {
        var card = _host.Put<Box>(null, 600, 600);
        card.SceneObject.Add<CanvasGroup>().IsInteractable = isGroupOn;
        var button = _host.Put<Button>(card, 200, 100);
        button.IsInteractable = isOn;
        button.Clicked += _ => _clicked.Add("button");
        // Put in after the card, the cover lies above it and hides the middle of the button.
        var cover = _host.Put<Box>(null, 600, 600);
        cover.Fill = Color.Black;
        cover.SceneObject.Add<CanvasGroup>().BlocksPointer = coverBlocks;

        _host.Click(button.Middle());
        Assert.Equal(clicks, _clicked.Count);
    }

    [Fact]
    public void A_button_that_is_still_shrunk_to_nothing_takes_no_press_from_what_shows()
    {
        var shown = _host.Put<Button>(null, 200, 100);
        shown.Clicked += _ => _clicked.Add("shown");
        var coming = _host.Put<Button>(null, 200, 100, y: 300);
        coming.Clicked += _ => _clicked.Add("coming");
        coming.Transform.LocalScale = Vector3.Zero;

        // The first press checks that the shrunken button does not catch what is meant for another
        // place, the second that it gets nothing even at its own.
        _host.Click(shown.Middle());
        _host.Click(coming.Middle());
        Assert.Equal(["shown"], _clicked);
    }

    [Fact]
    public void An_element_with_an_order_of_its_own_rises_above_a_cover()
    {
        var button = _host.Put<Button>(null, 200, 100);
        button.Clicked += _ => _clicked.Add("raised");
        _host.Put<Box>(null, 600, 600).Fill = Color.Black;
        _host.Click(button.Middle());
        Assert.Empty(_clicked);

        // The cover came later and would win; an order of its own lifts the button above it
        // without moving it in the tree.
        button.Place.Order = 5;
        _host.Click(button.Middle());
        Assert.Equal(["raised"], _clicked);
    }

    [Fact]
    public void A_picture_sinks_under_a_press_although_its_button_has_no_body()
    {
        var button = _host.Put<Button>(null, 200, 100);
        var picture = _host.Put<Image>(button, 50, 50);
        _host.Run(0.05);
        // Measured once the picture has been laid out, as the place to which it has to return
        // after the release.
        float rest = picture.Middle().Y;
        _host.Pointer.Press(button.Middle());
        _host.Run(0.2);
        Assert.True(picture.Middle().Y < rest);
        _host.Pointer.Release(button.Middle());
        _host.Run(0.5);
        Assert.Equal(rest, picture.Middle().Y, 0.01);
    }

    /// <summary>The free gems give way to a video, a page to the next one.</summary>
    [Theory]
    [InlineData(0.08, 1)] // between the presses of a quick double click
    [InlineData(0.2, 1)]
    [InlineData(0.4, 2)] // by who has seen what came
    public void A_double_click_takes_nothing_that_came_with_its_first_press(double seconds, int clicks)
    {
        var first = _host.Put<Button>(null, 200, 100);
        // It takes the very place of the first button and appears during that button's click, so
        // the second press of a double click would land on it.
        var next = _host.Put<Button>(null, 200, 100);
        next.SceneObject.SetActive(false);
        first.Clicked += _ =>
        {
            _clicked.Add("first");
            first.SceneObject.Destroy();
            next.SceneObject.SetActive(true);
        };
        next.Clicked += _ => _clicked.Add("next");
        PressTwice(first.Middle(), seconds);
        // Presses that start 0.08 or 0.2 seconds after the first are dropped, while after 0.4
        // seconds the new button has been seen long enough and counts as well.
        Assert.Equal(clicks, _clicked.Count);
    }

    [Fact]
    public void A_quick_hand_presses_the_same_button_as_often_as_it_likes()
    {
        var button = _host.Put<Button>(null, 200, 100);
        button.Clicked += _ => _clicked.Add("button");
        PressTwice(button.Middle(), 0.08);
        PressTwice(button.Middle(), 0.08);
        // The same rhythm as in the double click above, but this button was there all along, so
        // each of the four presses counts.
        Assert.Equal(4, _clicked.Count);
    }

    [Fact]
    public void A_press_that_slides_off_a_button_clicks_nothing()
    {
        var button = _host.Put<Button>(null, 200, 100);
        button.Clicked += _ => _clicked.Add("button");
        _host.Pointer.Press(button.Middle());
        // The button is 100 high, so 500 further up the release is well outside.
        _host.Pointer.Move(button.Middle() + new Vector2(0, 500));
        _host.Pointer.Release(button.Middle() + new Vector2(0, 500));
        _host.Step(1 / 60.0);
        Assert.Empty(_clicked);
    }

    [Fact]
    public void A_drag_that_begins_on_a_button_scrolls_the_list_around_it()
    {
        var list = _host.Put<ScrollView>(null, 300, 400);
        var content = _host.Put<Column>(list, 300, 1200);
        // The button fills the whole content, so a drag in the list cannot begin anywhere else.
        var button = _host.Put<Button>(content, 300, 1200);
        button.Clicked += _ => _clicked.Add("button");
        _host.Step(1 / 60.0);
        // 1 is the upper end of the list and 0 the lower one.
        Assert.Equal(1, list.Position);

        var start = list.Middle();
        _host.Pointer.Press(start);
        for (int i = 1; i <= 10; i++)
        {
            _host.Pointer.Move(start + new Vector2(0, i * 30));
            _host.Step(1 / 60.0);
        }

        _host.Pointer.Release(start + new Vector2(0, 300));
        // Lets the list run out after the release, so that it has come to rest before it is
        // measured.
        _host.Run(3);
        // The 300 on the screen are 200 in the canvas. Of the 800 that stick out of the view this
        // is a quarter, so the list falls to about 0.75, or lower if it runs on.
        Assert.InRange(list.Position, 0, 0.8f);
        Assert.Empty(_clicked);

        list.Position = 0;
        _host.Step(1 / 60.0);
        // At position 0 the lower edge of the content meets that of the list.
        Assert.Equal(list.Place.ToScreen(list.Place.Rect.Min).Y, content.Place.ToScreen(content.Place.Rect.Min).Y, 0.5);
    }

    [Fact]
    public void A_drag_moves_the_list_that_runs_along_it_and_a_paused_game_lets_it_go()
    {
        var list = _host.Put<ScrollView>(null, 300, 400);
        var column = _host.Put<Column>(list, 300, 1200);
        var carousel = _host.Put<ScrollView>(column, 300, 1200);
        carousel.IsHorizontal = true;
        _host.Put<Row>(carousel, 900, 1200);
        list.Position = 0.5f;

        // Mostly sideways, so the inner list takes the drag and the outer one must not move at
        // all.
        Drag(new Vector2(-150, 10));
        Assert.Equal((0.5f, true), (list.Position, carousel.IsDragged));
        // 150 on the screen are 100 in the canvas, and the row is 600 wider than its view: about a
        // sixth.
        Assert.InRange(carousel.Position, 0.1f, 0.3f);
        // Drag leaves the finger down, so it is the pause that ends the drag here, not a release.
        _host.Pause();
        _host.Resume();
        Assert.False(carousel.IsDragged);

        carousel.Position = 0;
        Drag(new Vector2(10, 150));
        // About 100 of the 800 that stick out, so 0.5 falls by an eighth, to roughly 0.375.
        Assert.InRange(list.Position, 0.2f, 0.4f);
        Assert.Equal(0, carousel.Position);
    }

    [Theory]
    [InlineData("it came", false)]
    [InlineData("its screen was paused", false)]
    [InlineData("the game was away", false)]
    [InlineData("a button was pressed", true)]
    public void A_stick_takes_a_finger_that_was_down_before(string before, bool isTaken)
    {
        var stick = _host.Put<Joystick>(null, 600, 600);
        var place = stick.Middle() + new Vector2(40, 70);
        // The button comes after the stick and so lies above it: it takes the press, and the stick
        // must not get the finger later.
        var button = before == "a button was pressed" ? _host.Put<Button>(null, 600, 600) : null;
        stick.Enabled = before != "it came";
        // The finger goes down elsewhere and slides to its place, so a stick that counted from the
        // start of the press would show a direction below.
        _host.Pointer.Press(place + new Vector2(200, 0));
        _host.Pointer.Move(place);
        _host.Step(1 / 60.0);
        // Switches on the stick that was off during the press, and switches off the one whose
        // screen is paused until the next step is over.
        stick.Enabled = before != "its screen was paused";
        if (before == "the game was away")
        {
            _host.Pause();
            _host.Resume();
            // After the pause the pointer has to be told that the finger is still down.
            _host.Pointer.Hold(place);
        }

        _host.Step(1 / 60.0);
        stick.Enabled = true;
        _host.Step(1 / 60.0);
        // Here isTaken means that the button has the press. Otherwise the stick holds the finger,
        // with its centre where it found it, so the direction is still zero.
        Assert.Equal((!isTaken, Vector2.Zero), (stick.IsHeld, stick.Direction));
        _host.Pointer.Move(place + new Vector2(0, 30));
        _host.Step(1 / 60.0);
        // From that centre 30 straight up gives a direction with no sideways part.
        Assert.Equal(!isTaken, stick.Direction is { X: 0, Y: > 0 });
        _host.Pointer.Release(place);
        _host.Step(1 / 60.0);
        Assert.False(stick.IsHeld);
    }

    [Fact]
    public void A_tap_within_one_frame_clicks_only_after_the_frame_of_its_press()
    {
        var button = _host.Put<Button>(null, 200, 100);
        // The listener looks at the pointer while it is being called: if the press still counted
        // as starting, one press could act twice in the same frame.
        button.Clicked += _ => _clicked.Add(_host.Pointer.IsPressStart ? "too early" : "button");
        _host.Click(button.Middle());
        Assert.Equal(["button"], _clicked);
    }

    [Fact]
    public void A_flick_within_one_frame_still_points()
    {
        var stick = _host.Put<Joystick>(null, 600, 600);
        _host.Step(1 / 60.0);
        _host.Pointer.Press(stick.Middle());
        _host.Pointer.Move(stick.Middle() + new Vector2(90, 0));
        _host.Pointer.Release(stick.Middle() + new Vector2(90, 0));
        // Press, move and release all came before this step, yet one frame has to show the
        // direction, or a quick flick would be lost. Soon after it is zero again.
        _host.Step(1 / 60.0);
        Assert.True(stick.Direction is { X: > 0.5f, Y: 0 });
        _host.Run(0.05);
        Assert.Equal(Vector2.Zero, stick.Direction);
    }

    [Fact]
    public void A_failing_listener_costs_only_its_own_press()
    {
        // The shared host passes failures on to the test; this one logs them, so that the other
        // button can still be tried.
        using var host = new Host();
        int clicks = 0;
        var button = host.Put<Button>(null, 200, 100);
        button.Clicked += _ => throw new InvalidOperationException("Listener");
        var other = host.Put<Button>(null, 200, 100, y: 300);
        other.Clicked += _ => clicks++;
        host.Pointer.Press(button.Middle());
        host.Pointer.Release(button.Middle());
        host.Click(other.Middle());
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    public void A_drop_down_chooses_from_its_list_and_closes_at_a_press_elsewhere(int option, int changes)
    {
        var popup = _host.Put<Box>(null, 300, 100);
        // The mask is hardly higher than the choice itself, so the list has to open free of it for
        // its options to be pressed.
        popup.SceneObject.Add<Mask>();
        var choice = _host.Put<Dropdown>(popup, 300, 72);
        choice.SetOptions(["One", "Two", "Three"]);
        var seen = new List<int>();
        choice.Changed += seen.Add;
        // This already counts as a change. Choosing option 1 again adds none, while option 2 makes
        // it two.
        choice.Index = 1;
        _host.Click(choice.Middle());
        // It springs open.
        _host.Run(0.3);
        var options = choice.SceneObject.GetAllInChildren<Button>();
        // The first button found is not an option, so option 2 is the one at index 3.
        _host.Click(options[1 + option].Middle());
        Assert.Equal((option, changes), (choice.Index, seen.Count));
        Assert.Empty(choice.SceneObject.GetAllInChildren<Button>());

        _host.Click(choice.Middle());
        // A corner of the screen, far from the list: the press closes it and must leave the choice
        // alone.
        _host.Click(new Vector2(5, 5));
        Assert.Empty(choice.SceneObject.GetAllInChildren<Button>());
        Assert.Equal(option, choice.Index);
    }

    [Fact]
    public void A_typed_name_keeps_whole_letters_and_its_limit()
    {
        var field = _host.Put<InputField>(null, 300, 72);
        field.MaxLength = 5;
        _host.Click(field.Middle());
        _host.Pointer.Type("Ab🐍");
        _host.Pointer.Press(EKey.Backspace);
        _host.Pointer.Type("c\nde🐍");
        _host.Step(1 / 60.0);
        // Backspace takes the whole snake, though it is two chars in a string. Then c, d and e
        // fill the limit of five, the line break is dropped, and the last snake no longer fits.
        Assert.Equal("Abcde", field.Value);
    }

    /// <summary>The first press chooses the old name, so that typing replaces it; the second one goes into it.</summary>
    [Theory]
    [InlineData(1, "Ben")]
    [InlineData(2, "AnnaBen")]
    public void A_name_that_stands_there_gives_way_to_a_new_one(int presses, string name)
    {
        var field = _host.Put<InputField>(null, 300, 72);
        field.Value = "Anna";
        for (int i = 0; i < presses; i++) _host.Click(field.Middle());
        _host.Pointer.Type("B");
        // Typed apart from the B, which shows that just the first letter replaces the chosen name
        // and the rest follows it.
        _host.Pointer.Type("en");
        _host.Step(1 / 60.0);
        Assert.Equal(name, field.Value);
    }

    /// <summary>In a text that begins on the right it leads on.</summary>
    [Theory]
    [InlineData("abc", EKey.End, "ab")]
    [InlineData("سمر", EKey.Home, "سر")]
    public void The_left_arrow_goes_to_the_left(string text, EKey rightEnd, string rest)
    {
        var field = _host.Put<InputField>(null, 300, 72);
        field.Value = text;
        _host.Click(field.Middle());
        // The first key puts the caret at the right end. In abc, Left goes back before the c, and
        // Delete takes it. In the Arabic word, Left goes on past the first letter, so Delete takes
        // the middle one.
        foreach (var key in new[] { rightEnd, EKey.Left, EKey.Delete }) _host.Pointer.Press(key);
        _host.Step(1 / 60.0);
        Assert.Equal(rest, field.Value);
    }

    /// <summary>Be it of several signs, as in Hindi, with an accent of its own, or a picture.</summary>
    [Theory]
    [InlineData("श्री")]
    [InlineData("e\u0301")]
    [InlineData("👨‍👩‍👧")]
    public void Every_key_takes_a_letter_as_a_whole(string letter)
    {
        var field = _host.Put<InputField>(null, 300, 72);
        field.Value = $"a{letter}{letter}b";
        _host.Click(field.Middle());
        // End and two steps left put the caret between the two equal letters, so Backspace must
        // take the first of them whole.
        foreach (var key in new[] { EKey.End, EKey.Left, EKey.Left, EKey.Backspace }) _host.Pointer.Press(key);
        _host.Step(1 / 60.0);
        Assert.Equal($"a{letter}b", field.Value);
        // The caret stands behind the a. Right and Left must cross the remaining letter in one
        // step each, or Delete would leave a part of it.
        foreach (var key in new[] { EKey.Right, EKey.Left, EKey.Delete }) _host.Pointer.Press(key);
        _host.Step(1 / 60.0);
        Assert.Equal("ab", field.Value);
    }

    [Fact]
    public void A_screen_that_is_gone_leaves_memory_though_it_was_the_last_thing_clicked()
    {
        var button = ClickAndDestroy();
        GC.Collect();
        // The host lives on, so a reference to the button kept by its pointer or input state would
        // keep it alive here.
        Assert.False(button.IsAlive);
    }

    // Apart, so that no local variable of the test keeps the button.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference ClickAndDestroy()
    {
        var button = _host.Put<Button>(null, 200, 100);
        _host.Click(button.Middle());
        button.SceneObject.Destroy();
        // Gives the host a frame after the destruction to let go of the button.
        _host.Step(1 / 60.0);
        return new WeakReference(button);
    }

    /// <summary>
    /// The seconds count from the start of one press to the start of the next, so they must not be
    /// less than the 0.05 for which each is held. With 0.08 the finger is up for 0.03.
    /// </summary>
    private void PressTwice(Vector2 place, double seconds)
    {
        const double held = 0.05;
        for (int i = 0; i < 2; i++)
        {
            _host.Pointer.Press(place);
            _host.Run(held);
            _host.Pointer.Release(place);
            _host.Run(seconds - held);
        }
    }

    /// <summary>
    /// Drags from the middle of the screen in ten equal parts, one per frame, after a first frame
    /// without movement. It does not release, so that a test can look at the drag while it lasts.
    /// </summary>
    private void Drag(Vector2 way)
    {
        var start = new Vector2(540, 960);
        _host.Pointer.Press(start);
        for (int i = 0; i <= 10; i++)
        {
            _host.Pointer.Move(start + (way * i / 10));
            _host.Step(1 / 60.0);
        }
    }

    /// <summary>
    /// Keeps the buttons it is told of, in order; toggles are ignored, as none are used here.
    /// </summary>
    private sealed class View : Component, IButtonListener
    {
        public List<Button> Pressed { get; } = [];

        public void OnButtonEvent(Button button) => Pressed.Add(button);

        public void OnToggleEvent(Toggle toggle)
        {
        }
    }
}
