using System.Numerics;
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
        for (int i = -Frames; i < Frames; i++)
        {
            if (i == 0) before = GC.GetAllocatedBytesForCurrentThread();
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
        _host.Texts.Translator = static key => $"{{0}}. {key}";
        Assert.Equal("2. Level", text.Value);
    }
}
