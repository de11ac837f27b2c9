/*
 * Shows the unlocking of the feed menu and hands the view its own transform, so that no menu has
 * to be open.
 */
using Coilrun.CustomShop;

namespace Samples.Coilrun.CustomShop;

internal sealed class CustomMenuUnlockViewSample() : Sample<CustomMenuUnlockView>("CustomShop/CustomMenuUnlockView")
{
    public override double TimeToSettle => 1.3;

    protected override void Fill(CustomMenuUnlockView view) => view.Init(ECustomType.Feed, view.Transform, static () => { });
}
