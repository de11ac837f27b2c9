/*
 * Fills the time extension view with the numbers 1188 and 1220 and callbacks that do nothing.
 */
using Coilrun.Field;

namespace Samples.Coilrun.Field;

internal sealed class TimeExtensionViewSample() : Sample<TimeExtensionView>("Field/UI/TimeExtensionView")
{
    public override double TimeToSettle => 2.5;

    protected override void Fill(TimeExtensionView view) => view.Init(1188, 1220, static _ => { }, static () => { });
}
