namespace Coilrun.Shop.UI;

/// <summary>Where the shop's long page has to stand: 1 is its top, 0 its end. All lengths are those of the page.</summary>
public static class ShopScrollRules
{
    private const float SCROLL_PADDING = 30;
    private const float SCROLL_OFFSET = 0.08f;
    private const float AboveMiddle = 0.1f;

    /// <summary>Shows a section from its beginning on.</summary>
    /// <param name="top">Of the section, from the top of the page.</param>
    /// <param name="page">How long the page is.</param>
    /// <param name="view">How much of it one sees.</param>
    public static float ToSection(float top, float page, float view) => Settle((top - SCROLL_PADDING) / (page - view));

    /// <summary>Shows something small a little above the middle.</summary>
    /// <param name="middle">Of it, from the top of the page.</param>
    /// <inheritdoc cref="ToSection"/>
    public static float ToMiddle(float middle, float page, float view) =>
        Settle((middle - (view * (0.5f - AboveMiddle))) / (page - view));

    /// <summary>How far the page stands from where a section counts as the one in view.</summary>
    /// <param name="position">The position of the page.</param>
    /// <param name="top">Of the section, from the top of the page.</param>
    /// <param name="height">The height of the section.</param>
    /// <inheritdoc cref="ToSection"/>
    public static float DistanceTo(float position, float top, float height, float page, float view) =>
        MathF.Abs(position - Settle((top + (height * (0.5f + SCROLL_OFFSET)) - (view / 2)) / (page - view)));

    // A page that is wholly in view stands at its top.
    private static float Settle(float way) => float.IsFinite(way) ? 1 - Math.Clamp(way, 0, 1) : 1;
}
