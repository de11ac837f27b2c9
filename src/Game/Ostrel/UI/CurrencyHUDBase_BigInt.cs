using System.Numerics;

namespace Ostrel.UI;

/// <summary>A counter of amounts that know no limit.</summary>
public abstract class CurrencyHUDBase_BigInt : CurrencyCounter<BigInteger>
{
    private const int BIG_INTEGER_CALC_FACTOR = 10_000;

    // No floating point number reaches far enough.
    protected override BigInteger Part(BigInteger whole, float share) =>
        whole * (int)(share * BIG_INTEGER_CALC_FACTOR) / BIG_INTEGER_CALC_FACTOR;
}
