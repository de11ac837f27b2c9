/*
 * Sends purchases to the game statistics service, with the price in whole hundredths; verbose
 * purchases do nothing here.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class PaymentEventAdapter_GameStats : PaymentEventAdapter
{
    public override void Purchase(PaymentPurchaseInfo info) => App.Services.GameStats.SendBusiness(
        info.CurrencyCode, info.PriceAmountIncrease100Times, info.ProductName, info.ProductId, info.ProductCategory);
}
