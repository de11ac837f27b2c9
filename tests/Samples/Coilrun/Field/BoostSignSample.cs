/*
 * Refreshes the boost sign once with the fixed value 0.6.
 */
using Coilrun.Field;

namespace Samples.Coilrun.Field;

internal sealed class BoostSignSample() : Sample<BoostSign>("Field/UI/BoostSign")
{
    protected override void Fill(BoostSign view) => view.Refresh(0.6f);
}
