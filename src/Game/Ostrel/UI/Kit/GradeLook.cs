using System.Numerics;
using Engine;
using Engine.Content;
using Engine.UI;
using Ostrel.Statics;

namespace Ostrel.UI;

/// <summary>The colours by which one knows how rare something is.</summary>
public static class GradeLook
{
    /// <summary>The look of things that have no grade, such as coins.</summary>
    private const string Plain = "paper";

    private const float FieldAlpha = 0.6f;
    private const float DarkFieldAlpha = 0.14f;

    // Left, bottom, right and top of the field: less of it where something is written below.
    private static readonly Vector4 WholeField = new(9, 17, 9, 9);
    private static readonly Vector4 FieldOverText = new(9, 50, 9, 9);

    /// <summary>Paints a tile and the lighter field in it, and writes below that.</summary>
    /// <param name="paint">Another paint of the theme in place of the grade's.</param>
    public static void Show(ESkinGrade grade, Box tile, Box field, Text caption, string text, string? paint = null)
    {
        Paint(grade, tile, field, caption, paint);
        field.Place.Margin = text.Length > 0 ? FieldOverText : WholeField;
        caption.Value = text;
    }

    /// <summary>The same for tiles that are laid out by themselves.</summary>
    public static void Paint(ESkinGrade grade, Box tile, Box field, Text caption, string? paint = null)
    {
        var theme = tile.Host.Content.Theme;
        paint ??= grade == ESkinGrade.Unknown ? Plain : grade.ToString().ToLowerInvariant();
        tile.Surface = theme.Find<SurfaceStyle>($"tile-{paint}");
        field.Fill = Color.White.WithAlpha(grade == ESkinGrade.VIP ? DarkFieldAlpha : FieldAlpha);
        caption.Style = theme.Find<TextStyle>($"text-{paint}");
    }
}
