/*
 * Picks a counter; its name completes the prefab path, as in CurrencyHUD/GemHUD.
 */
namespace Coilrun.CurrencyHUD;

public enum ECurrencyHUDType
{
    Coin = 0,
    Gem = 1,
    ChristmasBauble = 2,
}
