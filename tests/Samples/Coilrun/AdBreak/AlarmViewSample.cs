/*
 * Shows the alarm for a boost chance with 5 as the time left, which is set before the view
 * appears.
 */
using Coilrun.AdBreak;
using Ostrel.Statics;

namespace Samples.Coilrun.AdBreak;

internal sealed class AlarmViewSample() : Sample<AlarmView>("AdBreak/Common/AlarmView")
{
    protected override void Fill(AlarmView view)
    {
        view.SetLeftTimeText(5);
        view.Show(EAdBreakType.BoostChance, 0.5f, 5);
    }
}
