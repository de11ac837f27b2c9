/*
 * Checks a text widget in a started host: what it costs when only its neighbour changes, how its
 * size and value follow a change without a frame in between, and which link a press reaches.
 * Stage.Put makes each widget and Stage.Click presses and releases at a point. xUnit builds a new
 * instance for each case, so no test sees another's host.
 */
using System.Numerics;
using Engine.Lettering;
using Engine.UI;

namespace Engine.Tests.UI;

public class TextTests
{
    private readonly Host _host = TestHost.Start();

    // Setting a text anew takes kilobytes, so they tell.
    [Fact]
    public void A_change_beside_a_text_does_not_set_it_again()
    {
        const int Frames = 50;
        var neighbour = _host.Put<Box>(null, 100, 40);
        var text = _host.Put<Text>(null, 300, 60);
        text.Wraps = true;
        text.Value = "Too long for its place, so that it breaks and shrinks until all of it fits";
        long before = 0;
        // The 50 frames below zero settle the first layout and warm up the code. Counting starts
        // at i = 0.
        for (int i = -Frames; i < Frames; i++)
        {
            if (i == 0) before = GC.GetAllocatedBytesForCurrentThread();
            // The width swaps between 100 and 101, so the neighbour really changes in each frame.
            neighbour.Place.SizeOffset = new Vector2(100 + (i & 1), 40);
            _host.Step(1 / 60.0);
        }

        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / Frames, 0, 500);
    }

    [Fact]
    public void Tags_show_as_soon_as_a_text_is_plain()
    {
        var text = _host.Put<Text>(null, 300, 60);
        text.Value = "<b>Pip</b>";
        float tagged = text.PreferredSize.X;
        // Ten characters show instead of the three of "Pip", about three times the width, which
        // the wide range allows for whatever the font.
        text.IsPlain = true;
        Assert.InRange(text.PreferredSize.X, tagged * 1.5f, tagged * 5);
    }

    [Fact]
    public void A_text_with_numbers_follows_the_language_with_its_newest_numbers()
    {
        var text = _host.Put<Text>(null, 300, 60);
        _host.Texts.Translator = static key => $"{key} {{0}}";
        text.Localize("Stage", 1);
        text.Localize("Level", 2);
        Assert.Equal("Level 2", text.Value);
        // Localize isn't called again: reading Value must itself bring the new pattern and the
        // numbers of the last call.
        _host.Texts.Translator = static key => $"{{0}}. {key}";
        Assert.Equal("2. Level", text.Value);
    }

    [Theory]
    [InlineData(EAlign.Left)]
    [InlineData(EAlign.Center)]
    [InlineData(EAlign.Right)]
    public void Presses_find_the_link_under_them_on_whichever_line(EAlign align)
    {
        var pressed = new List<string>();
        var text = _host.Put<Text>(null, 400, 200);
        text.Align = align;
        text.Value = "<link=above>MMMM</link><br>MM<link=below>MM</link>";
        text.LinkPressed += pressed.Add;
        _host.Step(0.1);
        var size = text.PreferredSize;
        float middle = align switch { EAlign.Left => (size.X - 400) / 2, EAlign.Right => (400 - size.X) / 2, _ => 0 };
        // Parts of the text's size, with y upwards. The third point meets the unlinked MM and the
        // last lies above the text, so five clicks give three presses.
        foreach (var (x, y) in new[] { (-0.3f, 0.25f), (0.3f, 0.25f), (-0.3f, -0.25f), (0.3f, -0.25f), (0.3f, 0.7f) })
            _host.Click(text.Place.ToScreen(new Vector2(middle + (x * size.X), y * size.Y)));
        Assert.Equal(["above", "above", "below"], pressed);
    }
}
