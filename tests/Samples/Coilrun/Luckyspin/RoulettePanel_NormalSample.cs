/*
 * Shows the normal wheel at once while it is cooling; a spin count of 1 out of 3 keeps HasCount
 * true.
 */
using Coilrun.Luckyspin.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Luckyspin;

internal sealed class RoulettePanel_NormalSample() : Sample<RoulettePanel>("Luckyspin/RoulettePanel_Normal")
{
    protected override void Fill(RoulettePanel view)
    {
        view.Init(new SampleRoulette(ELuckyspinGrade.Normal) { DailySpinCount = 1, IsCooling = true }, static _ => { });
        view.Show(isImmediate: true);
    }
}
