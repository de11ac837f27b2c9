/*
 * Checks how marked-up text is read, laid out and drawn. RichText.Read is tested alone, on the
 * strings of its spans; the other tests send a TextRequest through the host's Texts and look at
 * the size, side, cursor places, lines or stamps that come back. Widths are measured first from
 * the same font and then used as limits, so no test rests on a font's measures in pixels. Expected
 * spans and lines are joined with '|', which shows where each one ends.
 */
using Engine.Lettering;
using Engine.Overlay;

namespace Engine.Tests.Lettering;

public class TextTests
{
    private readonly Host _host = TestHost.Start();

    /// <summary>
    /// A tag that is understood ends one span and begins the next, while one that isn't stays in
    /// the text. The colour lookup returns null for "nothing", so both its tags show as typed. A
    /// line break belongs to the span before it: "one\n|two".
    /// </summary>
    [Theory]
    [InlineData("a<b>b</b>c", "a|b|c")]
    [InlineData("<color=#FF0000>1</color> < 2 > 1", "1| < 2 > 1")]
    [InlineData("<color=nothing>x</color>", "<color=nothing>x</color>")]
    [InlineData("<rim=#FFFFFF>a</rim>b", "a|b")]
    [InlineData("<b>open", "open")]
    [InlineData("one<br>two", "one\n|two")]
    public void Tags_set_stretches_apart_and_everything_else_shows(string text, string spans) =>
        Assert.Equal(spans, string.Join('|', RichText.Read(text, 28, name => Color.TryParse(name, out var color) ? color : null).Select(span => span.Text)));

    [Fact]
    public void A_typed_name_shows_as_typed_between_tags()
    {
        // The name holds a size tag and a closing colour tag. If Plain let either through, the
        // name would be split or the green would end early, and the first span would no longer
        // equal Name.
        const string Name = "<size=900>Pip</size></color>";
        var spans = RichText.Read($"<color=#00FF00>{RichText.Plain(Name)}</color>!", 28, name => Color.Parse(name));
        Assert.Equal([Name, "!"], spans.Select(span => span.Text));
    }

    /// <summary>
    /// The side follows the direction of the text, not its first character: "12 كُل" begins with
    /// digits and still swaps Right for Left.
    /// </summary>
    [Theory]
    [InlineData(EAlign.Left, "abc", EAlign.Left)]
    [InlineData(EAlign.Left, "كُل", EAlign.Right)]
    [InlineData(EAlign.Right, "12 كُل", EAlign.Left)]
    public void Lines_that_run_to_the_left_swap_sides(EAlign align, string text, EAlign seen) =>
        Assert.Equal(seen, _host.Texts.Set(new TextRequest(text, 28) { Align = align }).Align);

    /// <summary>From the end at which the text begins: to the right in Latin letters, to the left in Arabic ones.</summary>
    [Theory]
    [InlineData("abcd", 1)]
    [InlineData("ab d", 1)]
    [InlineData("a🐍cd", 1)]
    [InlineData("가나다라", 1)]
    [InlineData("سمير", -1)]
    [InlineData("سم ر", -1)]
    [InlineData("Steffi", 1)] // a font may draw several as one
    [InlineData("سلام", -1)]
    [InlineData("श्री", 1)]
    public void A_cursor_moves_on_with_each_letter(string text, int direction)
    {
        var request = new TextRequest(text, 28) { Align = EAlign.Left };
        // Each place between two characters, both ends included, but none within a surrogate pair.
        // In "a🐍cd" index 2 is a low surrogate, which leaves 0, 1, 3, 4 and 5.
        int[] places = [0, .. text.Select(static (_, at) => at + 1).Where(at => at == text.Length || !char.IsLowSurrogate(text[at]))];
        // Offsets in Arabic run below zero; the factor turns them round, so that one rising order
        // holds for both directions.
        float[] seen = [.. places.Select(at => direction * _host.Texts.FindCursor(request, at))];
        Assert.Equal(0, seen[0], 0.1f);
        Assert.Equal(_host.Texts.Set(request).Size.X, seen[^1], 0.1f);
        // Each place is compared with the next and has to lie strictly beyond it, even where
        // letters share one glyph.
        Assert.All(seen.Zip(seen.Skip(1)), static pair => Assert.True(pair.First < pair.Second));
    }

    /// <summary>The rim lies below, twice, and would stay as a dark blot.</summary>
    [Fact]
    public void The_rim_of_a_text_fades_ahead_of_its_letters()
    {
        var overlay = new OverlayList();
        var pen = new Pen(overlay, new ScreenAxes(default, new(1, 0), new(0, 1)), new Rect(-1000, -1000, 2000, 2000), 1);
        _host.Texts.Set(new TextRequest("+", 28)).Draw(pen, default, Color.White.WithAlpha(0.3f), Color.Black);
        var stamps = overlay.Stamps.Items.ToArray();
        Assert.Equal(3, stamps.Length);
        // Alpha is the top byte of a stamp's colour. The first two stamps are the rim, and where
        // they overlap their alphas add up, so it is the sum that must stay below that of the
        // letters. The brackets are needed, as + binds tighter than >>.
        Assert.True((stamps[0].Color >> 24) + (stamps[1].Color >> 24) < stamps[2].Color >> 24);
    }

    [Fact]
    public void Long_lines_break_at_their_width()
    {
        var line = _host.Texts.Set(new TextRequest("one two three four", 28));
        // Leaves room for "three four", ten of the eighteen characters, where half the width might
        // force a third line and spoil the check on double height.
        var broken = _host.Texts.Set(new TextRequest("one two three four", 28) { MaxWidth = line.Size.X * 0.6f });
        Assert.InRange(broken.Size.X, 1, line.Size.X * 0.6f);
        Assert.Equal(line.Size.Y * 2, broken.Size.Y, 0.1);
    }

    [Fact]
    public void Korean_breaks_between_words()
    {
        const string LongWord = "도달하세요.";
        float word = _host.Texts.Set(new TextRequest(LongWord, 28)).Size.X;
        float line = _host.Texts.Set(new TextRequest($"보스의 {LongWord}", 28)).Size.X;
        // One unit too narrow for the whole line. A break at the space leaves the long word as the
        // widest line; a break inside the word would give another width.
        Assert.Equal(word, _host.Texts.Set(new TextRequest($"보스의 {LongWord}", 28) { MaxWidth = line - 1 }).Size.X, 0.1);
    }

    /// <summary>
    /// The second string is the first without tags, with '|' at each expected break. A change of
    /// style is no place to break: the bold 3 stays with 天后.
    /// </summary>
    [Theory]
    [InlineData("ブーストチャンスまで", "ブーストチャンスまで")]
    [InlineData("新しいギフトをお楽しみください", "新しいギフトを|お楽しみください")]
    [InlineData("すごいよー", "すごいよー")]
    [InlineData("动画<b>3</b>天后消失。", "动画|3天后|消失。")]
    [InlineData("한글은 <b>10</b>개 단어로", "한글은 |10개 |단어로")]
    [InlineData("Прочти!", "Прочти!")]
    public void Lines_break_where_a_reader_would(string text, string lines)
    {
        // The narrowest in which the longest piece is whole.
        float width = lines.Split('|').Max(line => _host.Texts.Set(new TextRequest(line.Trim(), 28)).Size.X);
        // Pieces are trimmed when measured, since a space at a line's end needs no room. One unit
        // more lets the longest piece fit; three less, below, forces a cut inside it.
        var request = new TextRequest(text, 28) { MaxWidth = width + 1 };
        Assert.Equal(lines, string.Join('|', _host.Texts.ReadLines(request)));
        Assert.False(_host.Texts.Set(request).CutsWords);
        Assert.True(_host.Texts.Set(request with { MaxWidth = width - 3 }).CutsWords);
    }
}
