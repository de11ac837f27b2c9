/*
 * Drives the sample widgets the way a player would: a headless host is stepped by given amounts of
 * seconds, a pointer presses and drags, and what the widgets report is gathered in _heard. Each
 * test works on its own copy of the "Views/Widgets" object, so no state passes from one test to
 * the next. The widgets are checked both by the order of their events and by the values left on
 * the scene's objects.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.UI;
using Ostrel.UI.Popup;
using Ostrel.UI.Util;

namespace Game.Tests.Ostrel.UI;

public sealed class WidgetTests : IDisposable
{
    private readonly Host _host = TestHost.StartWithSamples();
    private readonly SceneObject _view;
    private readonly List<string> _heard = [];

    public WidgetTests() => _view = _host.Content.Get<SceneObject>("Views/Widgets")!.Copy();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_popup_that_turns_round_on_its_way_calls_back_once_for_each_way()
    {
        var director = _view.GetInChildren<ShowHideDirector>()!;
        var title = _view.GetInChildren<Text>()!;
        director.Init();
        director.Show(() => _heard.Add("shown"));
        // A second Show while the first is still running is dropped together with its callback:
        // "never" is missing from the final list.
        director.Show(() => _heard.Add("never"));
        _host.Run(0.5);
        Assert.Equal((0.5f, 0.5f), (MathF.Round(title.Color.A, 1), MathF.Round(title.Transform.LocalScale.X, 1)));

        // Turning round calls the callback of the interrupted Show inside Hide itself, since
        // "shown" is already there before the next step.
        director.Hide(() => _heard.Add("hidden"));
        Assert.Equal(["shown"], _heard);
        _host.Run(1.1);
        Assert.Equal((0f, Vector3.Zero), (title.Color.A, title.Transform.LocalScale));
        director.Show(() => _heard.Add("shown at once"), isImmediately: true);
        Assert.Equal((1f, Vector3.One), (director.Get<CanvasGroup>()!.Alpha, title.Transform.LocalScale));
        Assert.Equal(["shown", "hidden", "shown at once"], _heard);
    }

    [Fact]
    public void A_fast_button_answers_at_the_press_but_not_twice_in_half_a_second()
    {
        var button = _view.GetInChildren<FastButton>()!;
        button.Clicked += _ => _heard.Add("click");
        // The half second also counts from the start, so the press at 0.3 s does nothing. The
        // press at 0.6 s clicks, the one at 1.0 s comes 0.4 s after it and is refused, the one at
        // 1.2 s clicks again. A refused press doesn't start the wait anew.
        foreach (var (pause, clicks) in new[] { (0.3, 0), (0.3, 1), (0.4, 1), (0.2, 2) })
        {
            _host.Run(pause);
            var middle = button.Place.ToScreen(button.Place.Rect.Center);
            _host.Pointer.Press(middle);
            _host.Step(0);
            Assert.Equal(clicks, _heard.Count);
            _host.Pointer.Release(middle);
            _host.Step(0);
            Assert.Equal(clicks, _heard.Count);
        }
    }

    [Fact]
    public void A_row_of_items_rests_with_one_in_the_middle_and_tells_which()
    {
        var row = _view.GetInChildren<SnapScrollView>()!;
        row.OnChangeItemIndexEvent += index => _heard.Add($"{index}");
        row.OnBeginScrollEvent += () => _heard.Add("drag");
        row.OnEndedScrollEvent += () => _heard.Add("rest");
        _host.Run(0.1);
        // Index 3 lies outside this row, whose indexes 1 and 2 rest at 0.5 and 1. The jump moves
        // nothing, as index 1 is still heard on the way to 2.
        row.GoItemPos(3, immediate: true);
        row.GoItemPos(2, immediate: false);
        _host.Run(2);
        Assert.Equal((2, 1f), (row.ItemIndex, MathF.Round(row.Position, 2)));

        Drag(row);
        // With the lock set the second drag adds neither "drag" nor "rest", and the row stays at
        // 0.5.
        row.DragLock = true;
        Drag(row);
        Assert.Equal(["1", "2", "rest", "drag", "1", "rest"], _heard);
        Assert.Equal(0.5f, row.Position, 0.01f);
    }

    private void Drag(SnapScrollView row)
    {
        var start = row.Place.ToScreen(row.Place.Rect.Center);
        _host.Pointer.Press(start);
        // Twenty moves of 6 end at 120, the point of release, so letting go adds no jump of its
        // own.
        for (int i = 1; i <= 20; i++)
        {
            _host.Pointer.Move(start + new Vector2(i * 6, 0));
            _host.Step(0.1);
        }

        _host.Pointer.Release(start + new Vector2(120, 0));
        _host.Run(2);
    }

    /// <summary>
    /// The safe part runs from 0.1 to 0.8 across and from 0.05 to 0.9 upwards. An inner element
    /// gives way only at the edges named, so Top and Left move left to 0.1 and top to 0.9. An outer
    /// one fills the margin instead: Top gives the strip from 0.9 to 1.
    /// </summary>
    [Theory]
    [InlineData(AreaType.None, false, 0, 0, 1, 1)]
    [InlineData(AreaType.Vertical, false, 0, 0.05f, 1, 0.9f)]
    [InlineData(AreaType.Top | AreaType.Left, false, 0.1f, 0, 1, 0.9f)]
    [InlineData(AreaType.None, true, 0, 0, 1, 1)]
    [InlineData(AreaType.Top, true, 0, 0.9f, 1, 1)]
    [InlineData(AreaType.Bottom | AreaType.Right, true, 0.8f, 0, 1, 0.05f)]
    public void An_element_keeps_to_the_safe_part_of_the_screen_or_to_its_margin(
        AreaType type, bool isOuter, float left, float bottom, float right, float top)
    {
        var screen = new Vector2(Screen.Width, Screen.Height);
        // The safe area is given in screen units and the anchors are fractions, so the expected
        // numbers hold for any screen size.
        _host.Canvases.SafeArea = Rect.Between(new Vector2(0.1f, 0.05f) * screen, new Vector2(0.8f, 0.9f) * screen);
        var place = new RectTransform();
        var fitter = new SceneObject("Fitter", _view.Transform, place: place).Add<SafeAreaFitter>();
        (fitter.Type, fitter.IsOuter) = (type, isOuter);
        _host.Step(0);
        Assert.Equal(left, place.AnchorMin.X, 1e-5f);
        Assert.Equal(bottom, place.AnchorMin.Y, 1e-5f);
        Assert.Equal(right, place.AnchorMax.X, 1e-5f);
        Assert.Equal(top, place.AnchorMax.Y, 1e-5f);
    }
}
