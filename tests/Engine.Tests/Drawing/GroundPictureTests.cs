/*
 * Checks that ground pictures can be laid side by side without a visible seam. Each test passes an
 * empty picture and its drawing method to AssertSeamless, which computes the pixels and compares
 * neighbouring columns and rows.
 */
using Engine.Drawing;

namespace Engine.Tests.Drawing;

public sealed class GroundPictureTests
{
    [Fact]
    public void Shores_begin_anew_without_a_seam() => AssertSeamless(Shoreline.NewPicture(), Shoreline.Draw);

    [Theory]
    [InlineData(EGroundPattern.Tiles, 9)]
    [InlineData(EGroundPattern.Hexagons, 5)]
    [InlineData(EGroundPattern.Waves, 7)]
    [InlineData(EGroundPattern.Diamonds, 8)]
    [InlineData(EGroundPattern.Stripes, 7)]
    [InlineData(EGroundPattern.Ripples, 9)]
    public void Patterns_begin_anew_without_a_seam(EGroundPattern pattern, float tileSize)
    {
        var ornament = new GroundOrnament(pattern, tileSize, 5);
        AssertSeamless(ornament.NewPicture(), ornament.Draw);
    }

    // Where the picture meets itself, its sides differ no more than two neighbours do anywhere inside.
    private static void AssertSeamless(GroundPicture picture, Action<GroundPicture, Span<byte>> draw)
    {
        picture.Compute(draw);
        byte[] pixels = picture.Pixels!;
        int size = picture.Size, values = picture.Values;
        // The remainder wraps the last column round to the first: at size 4, x = 3 is compared
        // with (3 + 1) % 4 = 0. So the last entry is the seam.
        var columns = Enumerable.Range(0, size).Select(x => Difference(y => At(x, y), y => At((x + 1) % size, y))).ToArray();
        var rows = Enumerable.Range(0, size).Select(y => Difference(x => At(x, y), x => At(x, (y + 1) % size))).ToArray();
        Assert.InRange(columns[^1], 0, 1.1 * columns[..^1].Max());
        Assert.InRange(rows[^1], 0, 1.1 * rows[..^1].Max());

        // Gives the first byte of a pixel: with size 4 and 3 values, (2, 1) starts at (1 * 4 + 2)
        // * 3 = 18.
        int At(int x, int y) => ((y * size) + x) * values;

        int Difference(Func<int, int> one, Func<int, int> other) => Enumerable.Range(0, size)
            .Sum(i => Enumerable.Range(0, values).Sum(value => Math.Abs(pixels[one(i) + value] - pixels[other(i) + value])));
    }
}
