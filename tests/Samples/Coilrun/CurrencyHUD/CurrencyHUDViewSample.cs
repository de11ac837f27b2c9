using Coilrun.CurrencyHUD;

namespace Samples.Coilrun.CurrencyHUD;

internal sealed class CurrencyHUDViewSample() : Sample<CurrencyHUDView>("CurrencyHUD/CurrencyHUDView")
{
    protected override void Fill(CurrencyHUDView view)
    {
        view.AddHUD(ECurrencyHUDType.Coin, static () => { });
        view.AddHUD(ECurrencyHUDType.Gem, static () => { });
        view.Apply(EHUDState.Show_Shortcut_On_Setting_On, hasShop: true);
    }
}
