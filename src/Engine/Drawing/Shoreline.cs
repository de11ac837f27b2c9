using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>
/// Where the two colours of every ground meet. One shape for all of them: so a ground turns into another without a jump.
/// </summary>
internal static class Shoreline
{
    /// <summary>After so many units it begins anew: more than an arena is long.</summary>
    public const float Period = 600;

    /// <summary>The picture knows no larger distance.</summary>
    public const float Reach = 2;

    private const int Size = 1024;
    private const float Turn = MathF.Tau / Period;
    private const float Step = Period / Size;

    /// <summary>How far away the shore is, about. Above 0 lies the second colour.</summary>
    public static float DistanceAt(Vector2 place) =>
        Distance(HeightAt(place), HeightAt(place + new Vector2(Step, 0)), HeightAt(place + new Vector2(0, Step)));

    public static GroundPicture NewPicture() => new(Size, values: 1, new Vector2(Period));

    // Nothing is compiled well yet when the game opens.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Draw(GroundPicture picture, Span<byte> pixels)
    {
        float[] bends = new float[Size], heights = new float[Size * Size];
        for (int x = 0; x < Size; x++) bends[x] = BendAlongY(PlaceOf(x));
        for (int y = 0; y < Size; y++)
        {
            float bend = BendAlongX(PlaceOf(y));
            for (int x = 0; x < Size; x++) heights[(y * Size) + x] = Height(PlaceOf(x) + bend, PlaceOf(y) + bends[x]);
        }

        for (int i = 0; i < heights.Length; i++)
        {
            int right = (i & ~(Size - 1)) | ((i + 1) & (Size - 1)), above = (i + Size) & (heights.Length - 1);
            pixels[i] = (byte)((255 * ((Distance(heights[i], heights[right], heights[above]) / (2 * Reach)) + 0.5f)) + 0.5f);
        }
    }

    private static float PlaceOf(int pixel) => (pixel + 0.5f) * Step;

    // From the height at a place, one step to the right, and one step up.
    private static float Distance(float height, float right, float above)
    {
        var slope = new Vector2(right - height, above - height) / Step;
        return Math.Clamp(height / MathF.Max(slope.Length(), 0.01f), -Reach, Reach);
    }

    // Hills are 15 to 40 units long, so that a player always sees a shore. Bent by long waves, no two are alike.
    private static float HeightAt(Vector2 place) => Height(place.X + BendAlongX(place.Y), place.Y + BendAlongY(place.X));

    private static float Height(float x, float y) =>
        MathF.Sin(12 * Turn * x) + MathF.Sin((10 * Turn * y) + 0.6f) + (0.35f * MathF.Sin(20 * Turn * (x - y)));

    private static float BendAlongX(float y) => (4 * MathF.Sin(11 * Turn * y)) + (17 * MathF.Sin((3 * Turn * y) + 1.1f));

    private static float BendAlongY(float x) => (4 * MathF.Sin((11 * Turn * x) + 1.7f)) + (17 * MathF.Sin((2 * Turn * x) + 0.4f));
}
