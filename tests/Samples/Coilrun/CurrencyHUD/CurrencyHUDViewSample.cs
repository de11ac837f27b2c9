/*
 * Shows the currency display with coins and gems while some coins arrive. Both are added before
 * the state is applied, and the spread point is set to the middle of the screen before the coins
 * are refreshed.
 */
using System.Numerics;
using Coilrun.CurrencyHUD;
using Engine.Drawing;
using Ostrel.UI;

namespace Samples.Coilrun.CurrencyHUD;

internal sealed class CurrencyHUDViewSample() : Sample<CurrencyHUDView>("CurrencyHUD/CurrencyHUDView")
{
    protected override void Fill(CurrencyHUDView view)
    {
        view.AddHUD(ECurrencyHUDType.Coin, static () => { });
        view.AddHUD(ECurrencyHUDType.Gem, static () => { });
        view.Apply(EHUDState.Show_Shortcut_On_Setting_On, hasShop: true);
        // Some coins come in.
        CoinHUD.SetSpreadPoint(new Vector3(Screen.Width / 2, Screen.Height / 2, 0));
        // Without a focused coin display nothing is refreshed, and the sample shows no coins
        // coming in.
        CurrencyHUDBase_Long.GetFocusedHUD<CoinHUD>()?.Refresh(1234, useSkipAnim: false);
    }
}
