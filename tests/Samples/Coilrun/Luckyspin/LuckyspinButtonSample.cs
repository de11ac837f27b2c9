/*
 * Fills the lucky spin button with a condition that holds and an empty callback.
 */
using Coilrun.Luckyspin.UI;

namespace Samples.Coilrun.Luckyspin;

internal sealed class LuckyspinButtonSample() : Sample<LuckyspinButton>("Luckyspin/LuckyspinButton")
{
    protected override void Fill(LuckyspinButton view) => view.Init(static () => true, static () => { });
}
