/*
 * Checks that one failure stays contained: a screen that throws in layout or drawing, a text whose
 * format does not fit, and listeners that throw while the game quits. The hosts are made without
 * FailuresStop, so errors go to the log, where the tests collect and count them. Button names and
 * notes from listeners land in a second list, which shows who was still reached.
 */
using Engine.Overlay;
using Engine.UI;

namespace Engine.Tests.UI;

/// <summary>What can't be shown costs the player that screen for a while, never the game.</summary>
public class FaultyScreenTests
{
    private readonly List<string> _errors = [];
    private readonly List<string> _clicked = [];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_screen_that_fails_is_left_out_with_its_presses_until_it_works_again(bool isLayout)
    {
        using var host = new Host();
        host.Log.ErrorWritten += _errors.Add;
        var below = AddButton(new SceneObject("Below", place: new RectTransform()).Transform, "below");
        host.Run(0.1);
        // The count with just the lower button drawn. It must be the same while the screen above
        // is left out, which shows that nothing of that screen is drawn.
        int sound = host.DrawList.Overlay.Stamps.Count;
        var place = new RectTransform();
        var screen = new SceneObject("Screen", place: place);
        place.Order = 5;
        AddButton(screen.Transform, "screen");
        var raised = new RectTransform { Width = 300, Height = 300 };
        AddButton(new SceneObject("Raised", screen.Transform, place: raised).Transform, "raised");
        // With an order of its own the button is drawn apart from its screen, yet it has to vanish
        // and come back with it.
        raised.Order = 9;
        var faulty = new SceneObject("Faulty", screen.Transform, place: new RectTransform()).Add<Faulty>();
        (faulty.FailsLayout, faulty.FailsDrawing) = (isLayout, !isLayout);

        host.Run(0.5);
        // Half a second holds many frames, but the failure may be logged just once.
        Assert.Contains("out of order", Assert.Single(_errors));
        Assert.Equal(sound, host.DrawList.Overlay.Stamps.Count);
        host.Click(below.Middle());
        Assert.Equal(["below"], _clicked);

        (faulty.FailsLayout, faulty.FailsDrawing) = (false, false);
        host.Run(0.5);
        Assert.True(host.DrawList.Overlay.Stamps.Count > sound);
        // All three buttons lie on the same spot, so the press goes to the highest order: 9 beats
        // the screen's 5.
        host.Click(below.Middle());
        Assert.Equal(["below", "raised"], _clicked);
        Assert.Single(_errors);
    }

    [Fact]
    public void A_text_that_its_arguments_do_not_fit_stays_as_it_was_written()
    {
        using var host = new Host();
        host.Log.ErrorWritten += _errors.Add;
        // The text asks for an argument numbered 7 while a single one is given, so formatting
        // fails. The error has to name the key, and the raw translation stays visible.
        host.Texts.Translator = static _ => "{7} coins";
        var text = host.Put<Text>(null, 300, 50);
        text.Localize("COINS", 12);
        host.Run(0.5);
        Assert.Contains("COINS", Assert.Single(_errors));
        Assert.Equal("{7} coins", text.Value);
        Assert.NotEqual(0, host.DrawList.Overlay.Stamps.Count);
    }

    [Fact]
    public void Who_fails_while_the_game_ends_keeps_nobody_else_from_saving()
    {
        using var host = new Host();
        host.Log.ErrorWritten += _errors.Add;
        // The throwing listeners are added first, so the later ones are reached only if each call
        // is guarded by itself.
        host.PauseChanged += static _ => throw new InvalidOperationException("out of order");
        host.PauseChanged += _ => _clicked.Add("paused");
        host.Quitting += static () => throw new InvalidOperationException("out of order");
        host.Quitting += () => _clicked.Add("saved");
        host.Quit();
        Assert.Equal(["paused", "saved"], _clicked);
        Assert.Equal(2, _errors.Count);
    }

    private Button AddButton(Transform parent, string name)
    {
        var button = new SceneObject(name, parent, place: new RectTransform { Width = 200, Height = 100 }).Add<Button>();
        new SceneObject("Face", button.Transform, place: new RectTransform { Width = 200, Height = 100 }).Add<Box>().Fill = Color.White;
        button.Clicked += _ => _clicked.Add(name);
        return button;
    }

    /// <summary>
    /// Throws on demand from Measure or Draw, so that the same screen can fail and then recover.
    /// </summary>
    private sealed class Faulty : Widget
    {
        public bool FailsLayout { get; set; }

        public bool FailsDrawing { get; set; }

        protected internal override float Measure(int axis) => FailsLayout ? throw new InvalidOperationException("out of order") : 10;

        protected internal override void Draw(in Pen pen)
        {
            if (FailsDrawing) throw new InvalidOperationException("out of order");
        }
    }
}
