/*
 * Checks number helpers at their edges: division that gives a result where C# would throw,
 * progress between two bounds, and short texts for large numbers. The host is there for the log,
 * in which unreadable texts leave a warning.
 */
using System.Numerics;
using Engine;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class NumberTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Dividing by zero gives 0 and leaves the whole number as remainder. int.MinValue / -1 doesn't
    /// fit an int, and gives int.MinValue back with remainder 0.
    /// </summary>
    [Theory]
    [InlineData(7, -2, -3, 1)]
    [InlineData(5, 0, 0, 5)]
    [InlineData(int.MinValue, -1, int.MinValue, 0)]
    public void Whole_division_never_fails(int a, int b, int quotient, int remainder)
    {
        Assert.Equal(quotient, MathUtil.DivRem(a, b, out int left));
        Assert.Equal(remainder, left);
    }

    [Fact]
    public void Whole_vectors_divide_each_part_for_itself()
    {
        Assert.Equal(new Vector3Int(-3, 0, 2), new Vector3Int(7, 5, 8).DivRem(new Vector3Int(-2, 0, 4), out var remainder));
        Assert.Equal(new Vector3Int(1, 5, 0), remainder);
    }

    /// <summary>
    /// Equal bounds act as a threshold: below gives 0, at the bound 1. Bounds may also fall: 5
    /// between 4 and 0 is (5 - 4) / (0 - 4) = -0.25, held at 0.
    /// </summary>
    [Theory]
    [InlineData(10, 10, 9, 0)]
    [InlineData(10, 10, 10, 1)]
    [InlineData(0, 4, 3, 0.75f)]
    [InlineData(4, 0, 5, 0)]
    public void Progress_between_two_numbers_stays_between_0_and_1(float a, float b, float factor, float expected) =>
        Assert.Equal(expected, MathUtil.Calc_Percent_Between_A_and_B(a, b, factor));

    /// <summary>
    /// Three digits are kept and the rest is cut, so 999999 is 999A and not 1.00B, and reads back
    /// as 999000.
    /// </summary>
    [Theory]
    [InlineData("999", "999", "999")]
    [InlineData("1000", "1.00A", "1000")]
    [InlineData("12345", "12.3A", "12300")]
    [InlineData("999999", "999A", "999000")]
    [InlineData("1234567", "1.23B", "1230000")]
    public void Large_numbers_become_short_texts_and_come_back_cut(string number, string text, string back)
    {
        Assert.Equal(text, BigIntegerUtil.ToUnitString(BigInteger.Parse(number)));
        Assert.Equal(BigInteger.Parse(back), BigIntegerUtil.ParseFromUnitString(text));
    }

    [Fact]
    public void Units_go_on_after_the_alphabet()
    {
        // A stands for 1000 to the power of 1 and Z for 26; AA follows as 27.
        Assert.Equal("1.00Z", BigIntegerUtil.ToUnitString(BigInteger.Pow(1000, 26)));
        Assert.Equal("1.00AA", BigIntegerUtil.ToUnitString(BigInteger.Pow(1000, 27)));
        Assert.Equal(BigInteger.Pow(1000, 27), BigIntegerUtil.ParseFromUnitString("1.00AA"));
    }

    /// <summary>
    /// Refused are a letter before the digits, four digits before a unit, a small letter, and a
    /// point without digits.
    /// </summary>
    [Theory]
    [InlineData("A1")]
    [InlineData("1234A")]
    [InlineData("1x")]
    [InlineData(".")]
    public void What_is_no_unit_text_reads_as_zero_with_a_warning(string text)
    {
        var warnings = _host.Lines(ELogKind.Warning);
        Assert.Equal(BigInteger.Zero, BigIntegerUtil.ParseFromUnitString(text));
        Assert.Single(warnings);
    }
}
