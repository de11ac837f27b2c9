/*
 * Shows the lucky spin view, not immediately, with a normal and a special sample wheel keyed by
 * grade and a callback that answers Special.
 */
using Coilrun.Luckyspin;
using Coilrun.Luckyspin.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Luckyspin;

internal sealed class LuckyspinViewSample() : Sample<LuckyspinView>("Luckyspin/LuckyspinView")
{
    protected override void Fill(LuckyspinView view)
    {
        view.Init(
            new[] { ELuckyspinGrade.Normal, ELuckyspinGrade.Special }.ToDictionary(
                static grade => grade, static ILuckyspinRouletteInst (grade) => new SampleRoulette(grade)),
            static () => ELuckyspinGrade.Special,
            static _ => { });
        view.Show(isImmediate: false, static () => { });
    }
}
