using System.Numerics;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>Lets packs fill a screen that is wider or narrower than the one for which they are drawn.</summary>
public static class PackFit
{
    private const float REFERENCE_RESOLUTION_WIDTH = 720;
    private const float SCALE_FACTOR_TEMP = 0.5f;

    /// <summary>On wide screens they grow by half of what there is more, on narrow ones they shrink in full.</summary>
    /// <param name="screen">How wide it is, in units of the canvas.</param>
    public static float ScaleOn(float screen)
    {
        float scale = screen / REFERENCE_RESOLUTION_WIDTH;
        return scale > 1 ? 1 + ((scale - 1) * SCALE_FACTOR_TEMP) : scale;
    }

    /// <summary>The same for packs that stand in rows.</summary>
    /// <inheritdoc cref="ScaleOn"/>
    public static void Fit(Grid packs, float screen)
    {
        var more = Scale(packs, packs.Cell, screen);
        packs.Gap += more;
        packs.Padding += new Vector4(more, more.X, more.Y) / 2;
    }

    /// <summary>Packs of one size side by side. Each can stand in the middle of the screen, also the first and the last.</summary>
    /// <inheritdoc cref="ScaleOn"/>
    public static void Fit(Row packs, float screen)
    {
        if (packs.Place.Children.OfType<RectTransform>().FirstOrDefault() is not { } first) return;
        var more = Scale(packs, first.Size, screen);
        packs.Gap += more.X;
        float side = MathF.Max(0, MathF.Round((screen - first.Size.X) / 2));
        packs.Padding = new Vector4(side, more.Y / 2, side, more.Y / 2);
    }

    // By how much each of them is larger now. A layout knows only the size that they had.
    private static Vector2 Scale(LayoutGroup packs, Vector2 size, float screen)
    {
        float scale = ScaleOn(screen);
        foreach (var pack in packs.Place.Children) pack.LocalScale = new Vector3(scale);
        return size * (scale - 1);
    }
}
