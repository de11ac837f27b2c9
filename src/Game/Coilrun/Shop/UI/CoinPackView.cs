/*
 * Fills a coin pack: ShowContents turns the product into a numbered picture, and RefreshRewardUI
 * works out the coins and hands them to PackAmount.
 */
using Coilrun.CurrencyHUD;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>A pack of coins. It can be bought again and again.</summary>
public sealed class CoinPackView : PackView
{
    private const string PATH_COIN_SPRITE = "Icon/Coin/Coin_";

    public PackAmount Amount { get; init; } = null!;

    public PackPicture Picture { get; init; } = null!;

    protected override void ShowContents(BaseIapPackage package)
    {
        // A product outside this list gives 0, which logs an error and shows no picture.
        int size = package.NameEnum switch
        {
            EProductName.gold1a => 1,
            EProductName.gold2 => 2,
            EProductName.gold3 => 3,
            EProductName.gold4 => 4,
            EProductName.gold5 => 5,
            EProductName.gold6 => 6,
            _ => 0,
        };
        if (size == 0) Host.Log.Error($"CoinPackView SetIcon 정의되지 않은 타입입니다.: {package.NameEnum}");
        else Picture.Show(PATH_COIN_SPRITE, size);
    }

    protected override void RefreshRewardUI()
    {
        long coins = Package.CalculateCoin();
        // PackAmount adds the two: 1000 coins with a bonus of 1000 show 2000 as the total and 1000
        // as the usual amount.
        Amount.Show(coins, Package.CalculateBonusCoin(coins), static amount => CurrencyHUDManager.GetCurrencyUnit(amount));
    }
}
