/*
 * Checks how a theme finds a style by a hyphenated name and how it reports a mistake in its file.
 * The first test asks the theme of a started host, whose log must hold no error before the styles
 * mean anything. The second writes a small theme into a SampleContent, asks for a style and
 * compares the single logged line.
 */
using Engine.Content;

namespace Engine.Tests.Content;

public class ThemeTests
{
    [Fact]
    public void Names_are_refined_word_by_word()
    {
        using var host = TestHost.Start();
        var theme = host.Content.Theme;
        Assert.Equal(0, host.Log.ErrorCount);

        var chip = theme.Find<SurfaceStyle>("chip-epic-raised")!;
        Assert.Equal((theme.Find<Paint>("epic"), 5, true), (chip.Paint, chip.Edge, chip.IsRaised));

        var heading = theme.Find<TextStyle>("heading-sky")!;
        Assert.Equal((34, theme.FindColor("sky-edge")), (heading.Size, heading.Rim));

        var main = theme.Find<ButtonStyle>("go-large")!;
        Assert.Equal((144, 64, theme.FindColor("go-edge")), (main.Height, main.Text.Size, main.Text.Rim));
        Assert.Null(theme.Find<ButtonStyle>("gold")!.Text.Rim);
        Assert.True(theme.Find<ButtonStyle>("video-raised")!.Surface!.IsRaised);

        // A last word that refines nothing fails the whole lookup: the answer is null, not a chip
        // without that word.
        Assert.Null(theme.Find<SurfaceStyle>("chip-pink"));
        Assert.Null(theme.Find<ButtonStyle>("nothing"));
    }

    [Theory]
    [InlineData("<Theme>\n<Surface name=\"card\" paint=\"pink\"/></Theme>", "2: paint: expected a Paint of the theme, not \"pink\"")]
    [InlineData("<Theme>\n<Text name=\"a\" bold=\"true\"/></Theme>", "2: Text has no \"bold\"")]
    [InlineData("<Theme>\n<Text name=\"a\"/>\n<Text name=\"a\"/></Theme>", "3: there is already a Text \"a\"")]
    public void A_broken_theme_names_its_line(string text, string expected)
    {
        using var content = new SampleContent().Write(Theme.FileName, text);
        Assert.Null(content.Store.Theme.Find<SurfaceStyle>("card"));
        Assert.Equal($"{content.NameOf(Theme.FileName)}:{expected}", Assert.Single(content.Lines));
    }
}
