/*
 * Checks views made from templates: how their elements are bound, which view hears a press, how a
 * button bounces, which links open and which view may be unmounted. The constructor starts a host
 * on a machine object and loads an ExampleView into it, so each test has a fresh view. The tests
 * then click buttons directly and read the result from the view, the machine or the log.
 */
using System.Numerics;
using Engine;
using Engine.Device;
using Engine.UI;
using Ostrel.UIv2;
using Ostrel.Util;

namespace Game.Tests.Ostrel.UIv2;

public sealed class ViewTests : IDisposable
{
    /// <summary>
    /// Kept beside the host because the tests read from it which addresses were really opened.
    /// </summary>
    private readonly PlainMachine _machine = new();
    private readonly Host _host;
    private readonly ExampleView _view;

    public ViewTests()
    {
        _host = TestHost.StartWithSamples(_machine);
        _view = ObjectUtil.LoadAndInstantiate<ExampleView>("Views/ExampleView", null)!;
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_view_knows_its_elements_and_hears_its_own_buttons()
    {
        Assert.Equal(["0", "1"], _view.Slots.Select(slot => slot.TMP_Value.Value));
        Assert.Equal(_host.Content.Theme.FindColor("gold"), _view.Accent);

        _view.Close.Click();
        _view.Slots[0].BTN_Take.Click();
        var card = _view.GetInChildren<SampleCard>()!;
        card.Open.Click();
        // The card stands inside the view, yet its press is counted by the card alone and adds
        // nothing to the outer list.
        Assert.Equal(["close", "slot 0"], _view.Pressed);
        Assert.Equal(1, card.Presses);
    }

    [Fact]
    public void A_hidden_row_can_be_copied_and_belongs_to_the_view_that_holds_it()
    {
        var row = ObjectUtil.Instantiate(_view.Slots[1].GO_Self, _view.Slots[1].RTF_Self.Parent)!;
        row.SetActive(true);
        Assert.NotSame(_view.Slots[1].BTN_Take, row.GetInChildren<Button>());
        row.GetInChildren<Button>()!.Click();
        // The copy has a button of its own that is in none of the view's slots, so no "slot 1" is
        // recorded.
        Assert.Empty(_view.Pressed);
    }

    [Fact]
    public void A_press_bounces_the_button_and_a_second_one_starts_again()
    {
        var place = _view.Close.Transform;
        _view.Close.Click();
        _host.Run(0.1);
        Assert.InRange(place.LocalScale.X, 1.15f, 1.21f);
        _view.Close.Click();
        // The second click puts the scale back to one before its own bounce starts; otherwise
        // bounces would add up.
        Assert.Equal(Vector3.One, place.LocalScale);

        _host.Run(0.1);
        _view.Close.SceneObject.SetActive(false);
        // Switching the button off leaves the scale as it was in mid-bounce; it's switching it on
        // again that restores it.
        Assert.NotEqual(Vector3.One, place.LocalScale);
        _view.Close.SceneObject.SetActive(true);
        Assert.Equal(Vector3.One, place.LocalScale);
        _view.Close.Click();
        _host.Run(0.3);
        Assert.Equal(Vector3.One, place.LocalScale);
    }

    [Fact]
    public void Only_web_pages_open()
    {
        var link = _view.GetInChildren<SimpleOpenURLBtn>()!;
        // The handler is called with a button that isn't the link's own, and must ignore it.
        link.OnClickButton_OpenUrlEvent(_view.Close);
        Assert.Empty(_machine.Opened);
        link.Button.Click();
        Assert.Equal("https://example.org/page", Assert.Single(_machine.Opened).AbsoluteUri);

        var errors = _host.Lines(ELogKind.Error);
        foreach (string address in new[] { "file:///etc/passwd", "calc.exe", "mailto:a@b.c", "" })
            Assert.False(_host.Device.OpenLink(address));
        // Each refused address writes one error, four in all, and the count of opened pages stays
        // at the one from the click above.
        Assert.Equal((4, 1), (errors.Count, _machine.Opened.Count));
    }

    [Fact]
    public void Only_the_mounted_view_can_be_unmounted()
    {
        var other = _view.GetInChildren<SampleCard>()!;
        Assert.True(AssignHelper.MountUI(_view));
        // Unmounting a view that isn't mounted leaves the mounted one in place.
        AssignHelper.UnmountUI(other);
        Assert.Same(_view, AssignHelper.Mounted);
        AssignHelper.UnmountUI(_view);
        Assert.Null(AssignHelper.Mounted);
        // A destroyed view is refused, which MountUI tells by returning false.
        other.SceneObject.Destroy();
        Assert.False(AssignHelper.MountUI(other));
    }
}
