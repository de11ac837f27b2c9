using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// What the ground repeats without end, as one or two values a pixel. It is computed beside the game, and until then empty.
/// </summary>
public sealed class GroundPicture
{
    private volatile byte[]? _pixels;

    /// <param name="size">Pixels along each side, a power of two.</param>
    /// <param name="values">How many each pixel has.</param>
    /// <param name="period">Its length on the ground, along x and z.</param>
    internal GroundPicture(int size, int values, Vector2 period) => (Size, Values, Period) = (size, values, period);

    public int Size { get; }

    /// <summary>How many values each pixel has, a byte each.</summary>
    public int Values { get; }

    public Vector2 Period { get; }

    /// <summary>The whole picture, then the same half as large, and so on down to one pixel. None until it is computed.</summary>
    public byte[]? Pixels => _pixels;

    /// <summary>How often it was made smaller by half, and the picture itself.</summary>
    public int Levels => BitOperations.Log2((uint)Size) + 1;

    /// <summary>True once nobody needs it any more.</summary>
    public bool IsReleased { get; private set; }

    public void Release() => IsReleased = true;

    /// <param name="draw">Fills the picture, row by row.</param>
    internal void Compute(Action<GroundPicture, Span<byte>> draw)
    {
        int length = Size * Size * Values;
        byte[] pixels = new byte[length * 4 / 3 + (2 * Values)];
        draw(this, pixels.AsSpan(0, length));
        int start = 0;
        for (int size = Size; size > 1; size /= 2)
        {
            int next = start + (size * size * Values);
            Shrink(pixels.AsSpan(start, next - start), pixels.AsSpan(next), size);
            start = next;
        }

        _pixels = pixels;
    }

    private void Shrink(ReadOnlySpan<byte> large, Span<byte> small, int size)
    {
        int row = size * Values;
        for (int y = 0, to = 0; y < size; y += 2)
        {
            for (int x = 0; x < size; x += 2)
            {
                for (int value = 0; value < Values; value++)
                {
                    int at = (y * row) + (x * Values) + value;
                    small[to++] = (byte)((large[at] + large[at + Values] + large[at + row] + large[at + row + Values] + 2) / 4);
                }
            }
        }
    }
}
