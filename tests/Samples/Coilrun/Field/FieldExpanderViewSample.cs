/*
 * Readies the field expander, then calls steps 1 and 4 back to back, without waiting in between.
 */
using Coilrun.Field;

namespace Samples.Coilrun.Field;

internal sealed class FieldExpanderViewSample() : Sample<FieldExpanderView>("Field/FieldExpanderView")
{
    public override double TimeToSettle => 1;

    protected override void Fill(FieldExpanderView view)
    {
        view.ReadyToPlayStep();
        view.PlayStep_1(0, 0.5f);
        view.PlayStep_4(0, 0.2f);
    }
}
