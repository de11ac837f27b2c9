/*
 * Shows the menu button for feed with the focus on it and the lock turned off, after Init has
 * given it its callbacks.
 */
using Coilrun.CustomShop;

namespace Samples.Coilrun.CustomShop;

internal sealed class CustomMenuButtonSample() : Sample<CustomMenuButton>("CustomShop/CustomMenuButton")
{
    protected override void Fill(CustomMenuButton view)
    {
        view.Init(ECustomType.Feed, static () => { }, static () => true, static () => 0);
        view.Focus(1);
        view.SetActive_Lock(false);
    }
}
