using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Lettering;

/// <summary>
/// Draws a glyph as distances to its outline: 128 lies on it, more is inside. Drawn at any size it stays sharp,
/// and a rim is only another value to draw from.
/// </summary>
internal sealed class DistanceField
{
    /// <summary>Pixels of the font's size.</summary>
    public const int Em = 64;

    /// <summary>How far from the outline the field reaches, as a share of the font's size.</summary>
    public const float Reach = 0.17f;

    // Measured finer than it is kept, or round letters get dents.
    private const int Fineness = 2;

    private const int Margin = 12;
    private const float Far = 1e10f;

    private readonly float[] _outer;
    private readonly float[] _inner;

    private DistanceField(SKRectI bounds)
    {
        Bounds = bounds;
        _outer = new float[bounds.Width * bounds.Height * Fineness * Fineness];
        _inner = new float[_outer.Length];
    }

    /// <summary>In pixels from the start of the glyph on the baseline, y down.</summary>
    public SKRectI Bounds { get; }

    private int FineWidth => Bounds.Width * Fineness;

    private int FineHeight => Bounds.Height * Fineness;

    public byte this[int x, int y]
    {
        get
        {
            float sum = 0;
            for (int row = 0; row < Fineness; row++)
            {
                for (int column = 0; column < Fineness; column++)
                {
                    int at = (((y * Fineness) + row) * FineWidth) + (x * Fineness) + column;
                    sum += MathF.Sqrt(_outer[at]) - MathF.Sqrt(_inner[at]);
                }
            }

            float distance = sum / (Fineness * Fineness * Fineness);
            return (byte)Math.Clamp(MathF.Round(255 * (0.5f - (distance / (2 * Reach * Em)))), 0, 255);
        }
    }

    public static DistanceField Of(SKPath outline)
    {
        var bounds = SKRectI.Ceiling(outline.Bounds);
        bounds.Inflate(Margin, Margin);
        var field = new DistanceField(bounds);
        field.Fill(outline);
        var line = new Envelope(Math.Max(field.FineWidth, field.FineHeight));
        line.Spread(field._outer, field.FineWidth, field.FineHeight);
        line.Spread(field._inner, field.FineWidth, field.FineHeight);
        return field;
    }

    // A half covered pixel lies on the outline; how much of it is covered says how far off.
    private void Fill(SKPath outline)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(FineWidth, FineHeight, SKColorType.Alpha8));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(Fineness);
        canvas.Translate(-Bounds.Left, -Bounds.Top);
        canvas.DrawPath(outline, paint);
        var covered = bitmap.GetPixelSpan();
        for (int y = 0; y < FineHeight; y++)
        {
            for (int x = 0; x < FineWidth; x++)
            {
                float off = 0.5f - (covered[(y * bitmap.RowBytes) + x] / 255f);
                int at = (y * FineWidth) + x;
                _outer[at] = off == 0.5f ? Far : MathF.Pow(MathF.Max(0, off), 2);
                _inner[at] = off == -0.5f ? Far : MathF.Pow(MathF.Max(0, -off), 2);
            }
        }
    }

    /// <summary>
    /// Spreads squared distances along rows and columns: at each point the lowest of the parabolas that stand on the others.
    /// </summary>
    private sealed class Envelope(int length)
    {
        private readonly float[] _values = new float[length];
        private readonly float[] _borders = new float[length + 1];
        private readonly int[] _feet = new int[length];

        public void Spread(float[] grid, int width, int height)
        {
            for (int x = 0; x < width; x++) SpreadLine(grid, x, width, height);
            for (int y = 0; y < height; y++) SpreadLine(grid, y * width, 1, width);
        }

        // The first letters come while nothing is compiled well yet: 60 of them took 157 ms, now 59.
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        private void SpreadLine(float[] grid, int start, int step, int count)
        {
            var (values, borders, feet) = (_values, _borders, _feet);
            for (int i = 0; i < count; i++) values[i] = grid[start + (i * step)];
            feet[0] = 0;
            borders[0] = -Far;
            borders[1] = Far;
            int last = 0;
            for (int i = 1; i < count; i++)
            {
                float border = Meet(values, i, feet[last]);
                while (border <= borders[last]) border = Meet(values, i, feet[--last]);
                feet[++last] = i;
                borders[last] = border;
                borders[last + 1] = Far;
            }

            for (int i = 0, foot = 0; i < count; i++)
            {
                while (borders[foot + 1] < i) foot++;
                int off = i - feet[foot];
                grid[start + (i * step)] = (off * off) + values[feet[foot]];
            }
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        private static float Meet(float[] values, int a, int b) =>
            (values[a] - values[b] + ((float)a * a) - ((float)b * b)) / (2 * (a - b));
    }
}
