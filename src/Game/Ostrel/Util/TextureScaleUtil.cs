/*
 * Resizes a picture by working out each target pixel from the source's bytes. ChangeScale turns
 * away bad input through Fail, then fills the rows of a new byte array in parallel, either with
 * Blend, which mixes up to four source pixels, or by copying the one that PixelAt finds. The
 * source is only read, and the new texture is made once all rows are done.
 */
using Engine;
using Engine.Drawing;

namespace Ostrel.Util;

public static class TextureScaleUtil
{
    private const int Channels = 4;

    /// <summary>A copy of a picture in another size, or none after an error line.</summary>
    /// <param name="useBilinear">Blends neighbouring pixels; without it each keeps its colour.</param>
    public static Texture? ChangeScale(Texture? texture, int width, int height, bool useBilinear = true)
    {
        if (texture?.Pixels is not { } source) return Fail("텍스쳐가 정상적이지 않습니다.");
        if (width <= 0) return Fail("width 가 정상적이지 않습니다.");
        if (height <= 0) return Fail("height 가 정상적이지 않습니다.");
        // Source pixels per target pixel. From 4 columns to 8 the step is 3 / 8 = 0.375, so x = 7
        // reads at 2.625: between columns 2 and 3, the latter weighing 0.625.
        float columns = (texture.Width - 1f) / width, rows = (texture.Height - 1f) / height;
        byte[] target = new byte[width * height * Channels];
        // Rows need no lock, because each writes only its own slice of the target.
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                var pixel = target.AsSpan((y * width + x) * Channels, Channels);
                if (useBilinear) Blend(texture, source, x * columns, y * rows, pixel);
                else PixelAt(texture, source, x * texture.Width / width, y * texture.Height / height).CopyTo(pixel);
            }
        });
        return new Texture(width, height, target);
    }

    private static void Blend(Texture texture, byte[] source, float x, float y, Span<byte> pixel)
    {
        int left = (int)x, top = (int)y;
        // A picture of one row or column has no neighbours.
        int right = Math.Min(left + 1, texture.Width - 1), bottom = Math.Min(top + 1, texture.Height - 1);
        for (int i = 0; i < Channels; i++)
        {
            float upper = Between(top, i), lower = Between(bottom, i);
            pixel[i] = (byte)MathF.Round(float.Lerp(upper, lower, y - top));
        }

        float Between(int row, int channel) =>
            float.Lerp(PixelAt(texture, source, left, row)[channel], PixelAt(texture, source, right, row)[channel], x - left);
    }

    private static ReadOnlySpan<byte> PixelAt(Texture texture, byte[] source, int x, int y) =>
        source.AsSpan((y * texture.Width + x) * Channels, Channels);

    private static Texture? Fail(string reason)
    {
        Host.Current.Log.Error($"[TextureScaleUtil.ChangeScale] {reason}");
        return null;
    }
}
