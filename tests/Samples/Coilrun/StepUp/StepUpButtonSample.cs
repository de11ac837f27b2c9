/*
 * Opens the step-up button with its red dot showing.
 */
using Coilrun.StepUp;

namespace Samples.Coilrun.StepUp;

internal sealed class StepUpButtonSample() : Sample<StepUpButton>("StepUp/StepUpButton")
{
    protected override void Fill(StepUpButton view) => view.ShowRedDot(true);
}
