using Engine;

namespace Coilrun.Snake;

public static class SnakeOutline
{
    // So much of it is mixed into the dark tone of the skin, which keeps outlines from looking drawn with a pen.
    private const float Share = 0.45f;

    /// <summary>How many times as wide as the usual outline.</summary>
    public const float DangerWidth = 2.6f;

    /// <summary>The outline of a rival that would eat the player.</summary>
    public static readonly Color Danger = Color.Parse("#FF3325");

    /// <summary>The outline of a snake that nothing protects.</summary>
    public static Color Usual(ESnakeType type) =>
        (type == ESnakeType.Player ? Color.Parse("#1F1F1F") : Color.Black).WithAlpha(Share);
}
