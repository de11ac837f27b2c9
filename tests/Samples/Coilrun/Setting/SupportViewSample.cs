/*
 * Shows the support view with three callbacks, none of which does anything.
 */
using Coilrun.Setting;

namespace Samples.Coilrun.Setting;

internal sealed class SupportViewSample() : Sample<SupportView>("Setting/SupportView")
{
    protected override void Fill(SupportView view) => view.Init(new SupportViewContext(static () => { }, static () => { }, static () => { }));
}
