/*
 * Initialises the boost panel from a fixed context and then has it show the level button.
 */
using Coilrun.Field;
using Ostrel.Statics;

namespace Samples.Coilrun.Field;

internal sealed class BoostPanelSample() : Sample<BoostPanel>("Field/UI/BoostPanel")
{
    /// <summary>
    /// FieldViewSample uses it too, so a change here shows in both; Speed yields 0.6 and other
    /// types 0.
    /// </summary>
    internal static readonly BoostPanelContext Context =
        new(static (_, _) => { }, static () => 125, static type => type == EBoostType.Speed ? 0.6f : 0);

    public override double TimeToSettle => 4;

    protected override void Fill(BoostPanel view)
    {
        view.Init(Context, static () => false);
        view.ShowButton(EBoostType.Level, 10);
    }
}
