/*
 * Shows the nation list with KR passed as the current nation's code.
 */
using Coilrun.TeamMode;
using Ostrel.Statics;

namespace Samples.Coilrun.Nation;

internal sealed class NationSelectViewSample() : Sample<NationSelectView>("Nation/NationSelectView")
{
    protected override void Fill(NationSelectView view) => view.Show(NationData.DataList, (int)ENationCode.KR, static _ => { });
}
