using System.Globalization;
using System.Text.Json;
using Engine;
using Ostrel.Core;
using Ostrel.Core.AnalyticsCommon;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Statics;
using Services.Store;

namespace Coilrun.Shop;

/// <summary>What was paid in an earlier run and never arrived.</summary>
public sealed partial class ShopManager
{
    private readonly Queue<StorePurchase> _deliveries = [];

    /// <summary>Hands over one pack after the other.</summary>
    /// <param name="done">Called when the player has seen them all; at once when there is none.</param>
    public void ShowDeliveries(Action done)
    {
        if (!_deliveries.TryDequeue(out var purchase))
        {
            done();
            return;
        }

        Deliver(purchase, () => ShowDeliveries(done));
    }

    private static void ReportRevenue(BaseIapPackage package, StorePurchase purchase)
    {
        string price = purchase.Price.ToString("0.00", CultureInfo.InvariantCulture);
        var info = new PaymentPurchaseInfo(
            package.CategoryEnum.ToString(), package.NameEnum.ToString(), purchase.Product, TokenOf(package), purchase.Currency,
            (int)(purchase.Price * 100), price, price, JsonSerializer.Serialize(new { transactionId = purchase.Id }));
        AnalyticsManager.Instance.PaymentEvent?.VerbosePurchase(info);
        AnalyticsManager.Instance.PaymentEvent?.Purchase(info);
    }

    // Only a game without ads has an event of its own at the attribution service.
    private static string TokenOf(BaseIapPackage package)
    {
        string token = "";
        if (package is IapNonconsumablePackage { IsNoAds: true })
            AttributionEventSettings.Instance?.TryGetIapEventToken(EIapActionStyle.NoAds, out token);
        return token;
    }

    private void Deliver(StorePurchase purchase, Action next)
    {
        if (!Enum.TryParse(purchase.Product, out EProductName name) || GetIapPackage(name) is not { } package)
        {
            // The store keeps it: another version may know it.
            Host.Current.Log.Error($"The store delivers {purchase.Product}, which the shop doesn't know");
            next();
        }
        else if (package.IsPurchased())
        {
            App.Services.Store.Confirm(purchase);
            next();
        }
        else
        {
            ApplyIapPackage(null, package, purchase, next);
        }
    }
}
