/*
 * Shows the event button in the joinable state, with a minute less than a day.
 */
using Coilrun.SessionEvent;
using Coilrun.SessionEvent.Sample.UI;

namespace Samples.Coilrun.SessionEvent.Sample;

internal sealed class SampleButtonSample() : Sample<SampleButton>("SessionEvent/Sample/SampleButton")
{
    protected override void Fill(SampleButton view) => view.OnTimeChanged(EEventState.Joinable, new TimeSpan(23, 59, 0));
}
