using Engine;
using Engine.Particles;
using Ostrel.Statics;

namespace Coilrun;

/// <summary>The colours of the stains that snakes leave. Content gives each list as pairs, side by side.</summary>
public sealed class InkColorConfig : Component
{
    public IReadOnlyList<EColorType> ColorTypes { get; set; } = [];

    public IReadOnlyList<Color> Colors { get; set; } = [];

    public IReadOnlyList<ColorSet> ColorSetList => [.. ColorTypes.Zip(Colors, (type, color) => new ColorSet(type, color))];

    /// <summary>How each colour fades while the stain dries.</summary>
    public IReadOnlyList<GradientSet> GradientSetList =>
    [
        .. ColorSetList.Select(set =>
            new GradientSet(set.ColorType, Gradient.Even(Color.White, Color.White, Color.White.WithAlpha(0)))),
    ];

    public sealed record ColorSet(EColorType ColorType, Color Color);

    public sealed record GradientSet(EColorType ColorType, Gradient Gradient);
}
