/*
 * Turns a TextRequest into a TextLayout with the help of one reused TextBlock. Fill reads the tags
 * and Add hands the block one stretch for each run of letters with the same face; the block then
 * breaks and orders them, and Place turns its lines into glyphs from the atlas, measured from each
 * line's anchor with y upwards. ReadLines and FindCursor fill the block in the same way but read
 * lines or caret places from it. Since _block, _placed and _links are overwritten by the next
 * call, these methods hold Gate from filling to the finished result.
 */
using System.Buffers;
using System.Numerics;
using System.Text;
using Engine.Content;
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine.Lettering;

/// <summary>Gives the glyphs of a text their places: finds fonts, breaks lines, orders letters that run from right to left.</summary>
internal sealed class TextSetter(Theme theme, GlyphAtlas atlas)
{
    // Text is centred by its capitals, not by the box of its line.
    private const float CapitalsMiddle = 0.365f;

    /// <summary>
    /// Share of the size by which bold letters grow over their outline. Bold takes no other
    /// typeface.
    /// </summary>
    private const float BoldStroke = 0.02f;
    /// <summary>
    /// From this size on, 44 included, a font's LargeStroke replaces its Stroke. The size of the
    /// stretch counts, so a size tag can switch it.
    /// </summary>
    private const float LargeSize = 44;

    // The library shares its shapers between threads.
    private static readonly Lock Gate = new();

    private readonly FaceTable _faces = new(theme.Fonts, isQuiet: false);
    private readonly FaceTable _quietFaces = new(theme.Fonts, isQuiet: true);
    /// <summary>
    /// Lines lie on the left here whatever the request says; Place aligns them by subtracting an
    /// anchor.
    /// </summary>
    private readonly TextBlock _block = new() { FontMapper = new FaceMapper(), Alignment = TextAlignment.Left };
    private readonly List<PlacedGlyph> _placed = [];
    private readonly List<(string Link, Rect Area)> _links = [];

    // Without an answer of its own, the library asks the system for fonts at every layout.
    static TextSetter() => FontFallback.CharacterMatcher = new NoOtherFont();

    /// <summary>Whether it begins on the right. The first letter with a direction decides.</summary>
    public static bool RunsLeft(string text)
    {
        // Digits, blanks and signs outside these ranges decide nothing: "12 שלום" runs left, "a
        // שלום" does not.
        foreach (char letter in text)
        {
            if (letter is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFEFC') return true;
            if (char.IsLetter(letter)) return false;
        }

        return false;
    }

    public TextLayout Set(in TextRequest request, ELanguage language)
    {
        // A request's Left means where the text begins, so it is mirrored for text from right to
        // left. Place and TextLayout know sides only as they are seen.
        bool runsLeft = RunsLeft(request.Text);
        lock (Gate)
        {
            Fill(request, language, runsLeft);
            return Place(request, runsLeft ? Mirror(request.Align) : request.Align);
        }
    }

    /// <summary>What stands on each line, with the blank or break at its end.</summary>
    public string[] ReadLines(in TextRequest request, ELanguage language)
    {
        lock (Gate)
        {
            Fill(request, language, RunsLeft(request.Text));
            return [.. _block.Lines.Select(line => _block.CodePoints.GetString(line.Start, line.Length).Replace($"{WordRules.Joiner}", ""))];
        }
    }

    /// <summary>Where a cursor stands on a text of one line, from the anchor of that line.</summary>
    /// <param name="at">So many places of the text are before it.</param>
    public float FindCursor(in TextRequest request, int at, ELanguage language)
    {
        bool runsLeft = RunsLeft(request.Text);
        lock (Gate)
        {
            Fill(request, language, runsLeft);
            // An empty block has no line to measure.
            if (_block.Length == 0) return 0;
            var (left, right, _, _) = Measure(_block.Lines[0], request.Size);
            // The block counts code points, a string counts UTF-16 units: an emoji of two units is
            // one step. The count runs over the text as written, so it matches the block when
            // there are no tags.
            int before = request.Text[..at].EnumerateRunes().Count(), letter = 0;
            // Joiners in the block are no places of the text, so they are passed without counting,
            // also those right before the cursor. With a, joiner, b and one place before the
            // cursor, letter ends at 2, on b.
            for (; letter < _block.Length && (before > 0 || _block.CodePoints[letter] == WordRules.Joiner); letter++)
                if (_block.CodePoints[letter] != WordRules.Joiner) before--;
            // Measured from the side where the text begins, so places inside a text from right to
            // left are negative: right 100 and place 70 give -30.
            return FindPlace(letter) - (runsLeft ? right : left);
        }
    }

    /// <summary>
    /// Find falls back to the theme's first font when none has the letter, so a face alone proves
    /// nothing and Has must confirm it. A text without letters passes.
    /// </summary>
    public bool CanWrite(string text, ELanguage language) => text.EnumerateRunes()
        .Where(Rune.IsLetter)
        .All(letter => _faces.Find(letter.Value, language, null) is { } face && face.Has(letter.Value));

    private static EAlign Mirror(EAlign align) => align switch
    {
        EAlign.Left => EAlign.Right,
        EAlign.Right => EAlign.Left,
        _ => align,
    };

    // A font may draw letters as one, such as "ffi". The library knows no place inside of them.
    private float FindPlace(int letter)
    {
        var next = _block.GetCaretInfo(new CaretPosition(letter));
        if (next.CodePointIndex == letter) return next.CaretXCoord;
        // The caret stop before the one found. With "ffi" drawn as one from 0 to 30, stops are at
        // 0 and 3, so letter 1 gets a third of the way: 10.
        var last = _block.GetCaretInfo(new CaretPosition(_block.CaretIndicies[_block.LookupCaretIndex(letter) - 1]));
        float share = (float)(letter - last.CodePointIndex) / (next.CodePointIndex - last.CodePointIndex);
        return float.Lerp(last.CaretXCoord, next.CaretXCoord, share);
    }

    private void Fill(in TextRequest request, ELanguage language, bool runsLeft)
    {
        _block.Clear();
        // Null lets lines grow without end.
        _block.MaxWidth = request.MaxWidth > 0 ? request.MaxWidth : null;
        _block.BaseDirection = runsLeft ? TextDirection.RTL : TextDirection.LTR;
        var faces = request.IsQuiet ? _quietFaces : _faces;
        if (request.IsPlain)
        {
            Add(new TextSpan(request.Text, null, null, null, false, false), request.Text, 0, request.Size, faces, language);
            return;
        }

        var spans = RichText.Read(request.Text, request.Size, theme.FindColor);
        // The text without its tags, in which start counts: "ab<b>cd</b>" gives "ab" at 0 and "cd"
        // at 2. WordRules.Keep gets the whole with a range, so it can see what stands beside a
        // stretch.
        string whole = spans.Count == 1 ? spans[0].Text : string.Concat(spans.Select(span => span.Text));
        int start = 0;
        foreach (var span in spans)
        {
            Add(span, whole, start, request.Size, faces, language);
            start += span.Text.Length;
        }
    }

    // One stretch for each font.
    private void Add(in TextSpan span, string whole, int start, float size, FaceTable faces, ELanguage language)
    {
        // Starts anew for each span, so a leading blank takes the theme's first font. In "a 漢" the
        // blank stays with a; if 漢 has another face, "a " is added there and start moves to 2.
        // When no font is found at all, the block stays empty, which its readers check.
        Face? face = null;
        int end = start + span.Text.Length;
        for (int at = start; at < end;)
        {
            // Half a letter, as a cut name may end with, still has its place.
            if (Rune.DecodeFromUtf16(whole.AsSpan(at, end - at), out var letter, out int length) != OperationStatus.Done)
                length = Math.Max(1, length);
            var next = faces.Find(letter.Value, language, face);
            if (next != face && face is not null)
            {
                _block.AddText(WordRules.Keep(whole, start, at), new SpanStyle(face, span.Size ?? size, span));
                start = at;
            }

            face = next;
            at += length;
        }

        if (face is not null) _block.AddText(WordRules.Keep(whole, start, end), new SpanStyle(face, span.Size ?? size, span));
    }

    private TextLayout Place(in TextRequest request, EAlign align)
    {
        _placed.Clear();
        _links.Clear();
        float width = 0, down = 0;
        if (_block.Length > 0)
        {
            foreach (var line in _block.Lines)
            {
                var (left, right, middle, height) = Measure(line, request.Size);
                float anchor = align switch { EAlign.Left => left, EAlign.Right => right, _ => (left + right) / 2 };
                foreach (var run in line.Runs)
                {
                    // Puts the middle of the capitals on the middle of the line. At size 40 and
                    // height 48 the first baseline is -24 - 14.6 = -38.6, and -14.6 once a single
                    // line is centred below.
                    Place(run, anchor, -(down + (height / 2)) - (CapitalsMiddle * middle));
                    // Links stay measured from the upper end of the text; FindLink takes off half
                    // the height itself, so they are left out of the shift below.
                    if (((SpanStyle)run.Style).Span.Link is { } link)
                        _links.Add((link, new Rect(run.XCoord - anchor, -(down + height), run.Width, height)));
                }

                width = MathF.Max(width, right - left);
                down += height;
            }
        }

        var glyphs = _placed.ToArray();
        // The full height is known only after the last line. This moves y = 0 from the upper end
        // to the middle.
        for (int i = 0; i < glyphs.Length; i++) glyphs[i] = glyphs[i] with { Y = glyphs[i].Y + (down / 2) };
        return new TextLayout(glyphs, new Vector2(width, down), align, request.Size)
        {
            CutsWords = CutsWords(),
            Links = [.. _links],
        };
    }

    private bool CutsWords()
    {
        if (_block.Length == 0) return false;
        var lines = _block.Lines;
        // Compares the last letter of a line with the first of the next, so it begins at the
        // second line.
        for (int i = 1; i < lines.Count; i++)
            if (WordRules.IsCut(_block.CodePoints[lines[i].Start - 1], _block.CodePoints[lines[i].Start])) return true;
        return false;
    }

    private static (float Left, float Right, float LargestSize, float Height) Measure(TextLine line, float usualSize)
    {
        float left = float.MaxValue, right = float.MinValue, largest = 0, height = 0;
        foreach (var run in line.Runs)
        {
            var style = (SpanStyle)run.Style;
            largest = MathF.Max(largest, style.FontSize);
            height = MathF.Max(height, style.FontSize * style.Face.Style.LineHeight);
            // Blanks at the end count for the height but not for the width, or they would push
            // centred and right-aligned lines aside.
            if (run.RunKind == FontRunKind.TrailingWhitespace) continue;
            left = MathF.Min(left, run.XCoord);
            right = MathF.Max(right, run.XCoord + run.Width);
        }

        // Nothing visible was on the line, and the starting extremes must not get out.
        if (left > right) left = right = 0;
        // A line without runs takes the height of the request's size in a default FontStyle.
        return largest > 0 ? (left, right, largest, height) : (left, right, usualSize, usualSize * new FontStyle().LineHeight);
    }

    private void Place(FontRun run, float anchor, float baseline)
    {
        if (run.RunKind == FontRunKind.TrailingWhitespace) return;
        var style = (SpanStyle)run.Style;
        var font = style.Face.Style;
        // A stroke lies half inside the outline, so only half reaches over it: 0.04 in bold gives
        // 0.02 + 0.02 = 0.04.
        float stroke = ((style.FontSize >= LargeSize ? font.LargeStroke : font.Stroke) / 2) + (style.Span.IsBold ? BoldStroke : 0);
        for (int i = 0; i < run.Glyphs.Length; i++)
        {
            var glyph = atlas.Find(run.Typeface, run.Glyphs[i]);
            if (glyph.Part is null) continue;
            // Marks may stand off the baseline of their line.
            float lift = run.Line.YCoord + run.Line.BaseLine - run.GlyphPositions[i].Y;
            // The library's y grows downwards, so lift is positive above the baseline: baseline 30
            // and glyph 26 give 4. Only this difference is used, because Measure sets line heights
            // of its own.
            _placed.Add(new PlacedGlyph(
                glyph, run.GlyphPositions[i].X - anchor, baseline + lift, style.FontSize, stroke, style.Span.Color, style.Span.Rim,
                style.Span.IsItalic));
        }
    }

    private sealed class FaceMapper : FontMapper
    {
        /// <summary>
        /// FaceTable has already chosen the typeface. The cast holds because Add gives the block
        /// nothing but SpanStyle.
        /// </summary>
        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) => ((SpanStyle)style).Face.Typeface;
    }

    private sealed class NoOtherFont : ICharacterMatcher
    {
        public SKTypeface? MatchCharacter(
            string familyName, int weight, int width, SKFontStyleSlant slant, string[] bcp47, int character) => null;
    }
}
