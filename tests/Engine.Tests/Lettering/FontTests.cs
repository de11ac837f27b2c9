/*
 * Checks which font a letter gets and where its glyph lies in the atlas. The first tests ask
 * FaceTable and Typefaces directly, and some need certain fonts installed on the machine. The last
 * one draws text through the host into an overlay list and reads the stamps back, so it sees the
 * places that a renderer would.
 */
using Engine.Lettering;
using Engine.Overlay;
using SkiaSharp;

namespace Engine.Tests.Lettering;

public class FontTests
{
    private readonly Host _host = TestHost.Start();

    [Theory]
    [InlineData('A', ELanguage.Korean, "M PLUS 1")]
    [InlineData('Ж', ELanguage.Russian, "Noto Sans")]
    [InlineData('한', ELanguage.English, "NanumSquareRound")]
    [InlineData('直', ELanguage.ChineseSimplified, "Noto Sans CJK SC")]
    [InlineData('直', ELanguage.ChineseTraditional, "Noto Sans CJK TC")]
    public void Letters_take_the_font_of_their_script_and_language(char letter, ELanguage language, string family)
    {
        // Tells a missing font apart from a wrong choice; without it, a bare machine would look
        // like a fault in the table.
        Assert.True(Typefaces.Find(family, 900) is not null, $"The font \"{family}\" is missing on this machine");
        var face = new FaceTable(_host.Content.Theme.Fonts, isQuiet: false).Find(letter, language, null);
        Assert.Equal(family, face?.Style.Name);
    }

    [Fact]
    public void A_machine_without_the_fonts_of_the_theme_still_shows_text()
    {
        var faces = new FaceTable([new() { Name = "No Such Font" }], isQuiet: false);
        Assert.True(faces.Find('A', ELanguage.English, null)?.Has('A'));
    }

    // Few computers have the theme's fonts, and some have others by the same name.
    [Fact]
    public void Fonts_beside_the_game_come_before_those_of_the_machine_in_their_own_weight_only()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "fonts");
        Directory.CreateDirectory(folder);
        // The file holds M PLUS 1 under the name of Noto Sans, so the family name that comes back
        // tells which source was used. The unusual weight of 850 keeps the file away from the
        // tests that ask for 900.
        using (var font = Typefaces.Find("M PLUS 1", 900)!.OpenStream())
            File.WriteAllBytes(Path.Combine(folder, "Noto Sans 850.otf"), SKData.Create(font).ToArray());
        Assert.Equal("M PLUS 1", Typefaces.Find("Noto Sans", 850)?.FamilyName);
        Assert.Equal("Noto Sans", Typefaces.Find("Noto Sans", 840)?.FamilyName);
    }

    // More letters than a page of the atlas holds, and most of them only listed by the font that comes first for them.
    [Fact]
    public void Each_glyph_keeps_a_place_of_its_own_for_all_sizes()
    {
        // 900 Hangul syllables in a row, from U+AC00 on, each a single char, so that the text
        // length is also the number of glyphs.
        string letters = string.Concat(Enumerable.Range(0xAC00, 900).Select(letter => (char)letter));
        var large = Draw(letters, 64);
        Assert.Equal(letters.Length, large.Count);
        // Equal lists mean the same page, channel and place for each letter: the size changes only
        // how a glyph is drawn.
        Assert.Equal(large, Draw(letters, 24));
        // Glyphs in different channels may share a rectangle of the same page, so only those of
        // one page and channel are compared, each pair once.
        foreach (var layer in large.GroupBy(glyph => (glyph.Page, glyph.Channel)))
        {
            var places = layer.Select(glyph => glyph.Place).ToArray();
            for (int i = 0; i < places.Length; i++)
                for (int j = 0; j < i; j++) Assert.False(places[i].Overlaps(places[j]));
        }
    }

    private List<(object? Page, float Channel, Rect Place)> Draw(string text, float size)
    {
        var overlay = new OverlayList();
        // Reaches a million units to each side, so that no glyph is clipped away and the count
        // stays whole.
        var everywhere = new Rect(-1e6f, -1e6f, 2e6f, 2e6f);
        var pen = new Pen(overlay, new ScreenAxes(default, new(1, 0), new(0, 1)), everywhere, 1);
        _host.Texts.Set(new TextRequest(text, size)).Draw(pen, default, Color.White);
        var glyphs = new List<(object?, float, Rect)>();
        foreach (var run in overlay.Runs)
        {
            // The runs share one list of stamps, and each owns a slice of it. The page comes from
            // the run, the channel from Form.Y and the corners of the place from Source.
            foreach (var stamp in overlay.Stamps.Items.Slice(run.Start, run.Count))
                glyphs.Add((run.Glyphs, stamp.Form.Y, Rect.Between(new(stamp.Source.X, stamp.Source.Y), new(stamp.Source.Z, stamp.Source.W))));
        }

        return glyphs;
    }
}
