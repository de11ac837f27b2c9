/*
 * Carries the Face and TextSpan of a stretch through the text library, so that TextSetter can cast
 * a run's style back and read them when it measures and places.
 */
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine.Lettering;

/// <summary>How the text library sees one stretch of a text: only the font and its size matter to it.</summary>
internal sealed class SpanStyle(Face face, float size, TextSpan span) : IStyle
{
    public Face Face => face;

    public TextSpan Span => span;

    public float FontSize => size;

    public string FontFamily => face.Style.Name;

    public int FontWeight => face.Style.Weight;

    public SKFontStyleWidth FontWidth => SKFontStyleWidth.Normal;

    /// <summary>
    /// Slanting happens when TextLayout draws, from the span's IsItalic.
    /// </summary>
    public bool FontItalic => false;

    public UnderlineStyle Underline => UnderlineStyle.None;

    public StrikeThroughStyle StrikeThrough => StrikeThroughStyle.None;

    /// <summary>
    /// TextSetter.Measure works out line heights from the face's own LineHeight instead.
    /// </summary>
    public float LineHeight => 1;

    public SKColor TextColor => SKColors.Black;

    public SKColor BackgroundColor => SKColors.Transparent;

    public SKColor HaloColor => SKColors.Transparent;

    public float HaloWidth => 0;

    public float HaloBlur => 0;

    public float LetterSpacing => 0;

    public FontVariant FontVariant => FontVariant.Normal;

    public TextDirection TextDirection => TextDirection.Auto;

    public char ReplacementCharacter => '\0';
}
