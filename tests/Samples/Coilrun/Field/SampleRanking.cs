using Coilrun.Field;

namespace Samples.Coilrun.Field;

/// <summary>Names as long as they get, and with what a player may type.</summary>
internal static class SampleRanking
{
    public static IReadOnlyList<RankedSnake> Snakes { get; } =
    [
        new("Biscuit", 812, 234_567), new("WWWWWWWWWWWW", 640, 201_000), new("Pip <3", 512, 123_456),
        new("Sir Wriggles", 401, 98_000), new("하늘이", 300, 64_000), new("Mo", 120, 32_000), new("Noodle", 64, 9_900), new("Zig", 8),
    ];
}
