/*
 * Readies the second field expander and plays it with fixed numbers; Init and ReadyToPlayStep come
 * before Play.
 */
using Coilrun.Field;

namespace Samples.Coilrun.Field;

internal sealed class FieldExpanderView2Sample() : Sample<FieldExpanderView2>("Field/FieldExpanderView2")
{
    public override double TimeToSettle => 1.7;

    protected override void Fill(FieldExpanderView2 view)
    {
        view.Init();
        view.ReadyToPlayStep();
        view.Play(0.4f, 0.4f, 1, null);
    }
}
