/*
 * Opens the effect with nothing to fill in and a settle time of 0.2 seconds.
 */
using Coilrun.Talent;

namespace Samples.Coilrun.Talent;

internal sealed class ItemCompleteEffectSample() : Sample<ItemCompleteEffect>("Talent/ItemCompleteEffect")
{
    public override double TimeToSettle => 0.2;

    protected override void Fill(ItemCompleteEffect view)
    {
    }
}
