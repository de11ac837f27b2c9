/*
 * Shows the event view in the joinable state, with a minute less than a day.
 */
using Coilrun.SessionEvent;
using Coilrun.SessionEvent.Sample.UI;

namespace Samples.Coilrun.SessionEvent.Sample;

internal sealed class SampleViewSample() : Sample<SampleView>("SessionEvent/Sample/SampleView")
{
    protected override void Fill(SampleView view) => view.OnTimeChanged(EEventState.Joinable, new TimeSpan(23, 59, 0));
}
