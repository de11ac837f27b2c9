/*
 * Shows the boost button with fixed numbers, a condition that stays false and a callback that does
 * nothing.
 */
using Coilrun.Field;

namespace Samples.Coilrun.Field;

internal sealed class BoostButtonSample() : Sample<BoostButton>("Field/UI/BoostButton")
{
    public override double TimeToSettle => 4;

    protected override void Fill(BoostButton view) => view.Show(10, 125, static () => false, static (_, _) => { });
}
