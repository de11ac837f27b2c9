namespace Coilrun.Field;

public sealed partial class FieldConfig
{
    // The camera steps back where the arena grows and comes closer again until it grows next.
    private static TransformationConfig[] DynamicTransformations() =>
    [
        new(50, 32, false),
        new(200, 56, false),
        new(400, 92, false),
        new(875, 150, true),
        new(1750, 250, false),
        new(2625, 200, false),
        new(3500, 550, true),
        new(4375, 450, false),
        new(5250, 400, false),
        new(6125, 350, false),
        new(7000, 800, true),
        new(9625, 700, false),
        new(12250, 600, false),
        new(14000, 1600, true),
        new(14875, 1550, false),
        new(17500, 1400, false),
        new(20125, 1300, false),
        new(22750, 1200, false),
        new(25375, 1100, false),
        new(28000, 3200, true),
        new(34125, 2850, false),
        new(38500, 2600, false),
        new(42875, 2350, false),
        new(47250, 2100, false),
        new(51625, 1850, false),
        new(56000, 6400, true),
        new(64750, 5900, false),
        new(72625, 5450, false),
        new(80500, 5000, false),
        new(88375, 5450, false),
        new(96250, 5000, false),
        new(104125, 5450, false),
        new(112000, 5000, true),
    ];

    /// <summary>How rivals grow during a match.</summary>
    /// <param name="Interval">Seconds between two passes.</param>
    /// <param name="Count">At most so many rivals grow in a pass.</param>
    /// <param name="LevelLimit">The most levels that one gains in a pass.</param>
    /// <param name="LevelMin">Least of the random extra levels.</param>
    /// <param name="LevelMax">Most of the random extra levels.</param>
    public sealed record GrowConfig(float Interval, int Count, int LevelLimit, int LevelMin, int LevelMax);

    /// <summary>A level at which snakes change their form.</summary>
    public sealed record TransformationConfig(int Level, float CameraOffset, bool IsExpandMap);

    /// <summary>The size of the arena and the steps in which it grows.</summary>
    public sealed class MapConfig(float defaultSize)
    {
        private List<ScaleInfo> _scaleTable = [];

        public float DefaultSize { get; } = defaultSize;

        public void SetScaleTable() => _scaleTable =
        [
            new(875, 800, 1, 1, 1),
            new(3500, 1600, 2, 1.2f, 5.5f),
            new(7000, 3200, 4, 2, 2.5f),
            new(14000, 6400, 8, 3.2f, 5.5f),
            new(28000, 12800, 16, 4.8f, 5.5f),
            new(56000, 25600, 32, 8, 5.5f),
            new(112000, 51200, 64, 16, 5.5f),
        ];

        /// <summary>The steps in a new list.</summary>
        public List<ScaleInfo> GetScaleTable() => [.. _scaleTable];

        public ScaleInfo? GetScaleInfo(int level, ScaleInfo? prevInfo) =>
            _scaleTable.Find(info => info.Level >= level) ?? _scaleTable.LastOrDefault();

        /// <summary>One size of the arena.</summary>
        /// <param name="Level">It lasts while the player is below this level.</param>
        /// <param name="ScaleLevel">So many growth steps may a snake show.</param>
        /// <param name="Scale">Compared with the smallest arena.</param>
        /// <param name="SpeedScale">What it does to every snake's speed.</param>
        /// <param name="ZoomOutAddOrthoSizeRatio">How much further the camera steps back to show the arena growing.</param>
        public sealed record ScaleInfo(int Level, int ScaleLevel, float Scale, float SpeedScale, float ZoomOutAddOrthoSizeRatio);
    }
}
