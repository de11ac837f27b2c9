/*
 * Reports shop visits and purchases. The game first records where the player came from and which
 * products he took; these stay in a State that belongs to Shop alone, and later events read them.
 * Both purchase overloads work out a currency and a price and go through SendPurchase. The two
 * shop-close events send what was bought and then call EndVisit, so the sources and products have
 * to be recorded before the event that is to tell of them.
 */
using System.Globalization;
using Engine;
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Where a purchase began.</summary>
    public enum EShopSource
    {
        /// <summary>
        /// The name and not the number is sent as Source, so renaming a member changes the reported
        /// text.
        /// </summary>
        Unknown = 0,
        Shop = 1,
        SkinShop = 2,
        Popup = 3,
        IngameAdbreak = 4,
        NoAds = 5,
    }

    /// <summary>From where the player came to the VIP offer.</summary>
    public enum EVipShopSource
    {
        Unknown = 0,
        Popup = 1,
        Shop = 2,
        SkinShop = 3,
        Revive = 4,
        ReviveRestaurant = 5,
        NoAds = 6,
        BoostItem = 7,
    }

    /// <summary>Whether a pack is bought with money or with what the game pays.</summary>
    public enum EPurchaseType
    {
        /// <summary>
        /// Sent as a number under ProductType, as EPriceType is under Currency, so renumbering
        /// either changes what is reported.
        /// </summary>
        Unknown = 0,
        IAP = 1,
        IGP = 2,
    }

    public enum EPriceType
    {
        Unknown = 0,
        IAP = 1,
        Coin = 2,
        Gem = 3,
    }

    public static void Do_SendCustomeEvent_ShopEnter() =>
        Send("ShopEnter", player => [("DailyVisitCount_Shop", player.ShopVisitsToday)]);

    public static void Do_SendCustomEvent_SkinShopEnter() =>
        Send("SkinShopEnter", player => [("DailyVisitCount_Skinshop", player.SkinShopVisitsToday)]);

    /// <summary>Visits to the shop and what was bought there.</summary>
    public static class Shop
    {
        private const string NoPrice = "0.00";

        /// <summary>
        /// Hides the helper's own Current: inside Shop it means the shop's State, not the player
        /// and match.
        /// </summary>
        private static State Current => Host.Current.Get<State>();

        public static void SetShopSource(EShopSource source)
        {
            Host.Current.Log.Warning($"@@ SetShopSource: {source}");
            Current.Source = source;
        }

        public static void SetVipShopSource(EVipShopSource source)
        {
            Host.Current.Log.Warning($"@@ SetVipShopSource: {source}");
            Current.VipSource = source;
        }

        /// <param name="entrySource">What a dying player lacked: "VIP", "GEM" or "COIN".</param>
        public static void SetShopEntrySource(string entrySource) => Current.EntrySource = entrySource;

        /// <summary>Remembered until the next visit.</summary>
        public static void AddPurchasedProduct(EProductName product) => Current.Purchased.Add(product);

        public static void ClearPurchasedProducts() => Current.Purchased.Clear();

        public static void SendEvent_Purchase(IIapPackage package)
        {
            // The store writes its currency before it.
            string price = package.TryGetLocalPrice(out string known) ? known.TrimStart('$', ' ') : NoPrice;
            // "$4.99" has become "4.99" by now and gives 4.99. Text that does not parse leaves
            // amount at 0, while the text itself is still sent as PriceUSD.
            decimal.TryParse(price, NumberStyles.Number, CultureInfo.InvariantCulture, out decimal amount);
            // Price goes out in hundredths, 499 for 4.99. Rounding comes before the cast because a
            // float product just below 499 would be cut to 498.
            SendPurchase(EPurchaseType.IAP, package.NameEnum.ToString(), EPriceType.IAP, (long)MathF.Round((float)amount * 100), price);
        }

        public static void SendEvent_Purchase(IIgpPackage package)
        {
            // Gems go before coins: PriceGem 0 with PriceCoin 500 gives Coin and 500, while a pack
            // with both prices is reported in gems alone.
            var (type, price) = package.PriceGem > 0 ? (EPriceType.Gem, package.PriceGem) : (EPriceType.Coin, package.PriceCoin);
            SendPurchase(EPurchaseType.IGP, package.NameEnum.ToString(), type, price);
        }

        /// <summary>The player looks at the VIP offer.</summary>
        public static void SendCustomEvent_PrePurchase_VIP()
        {
            Send("PrePurchase_VIP", ("Source", Current.VipSource.ToString()));
            Host.Current.Log.Warning($"@@ SendCustomEvent_PrePurchase_VIP: {Current.VipSource}");
        }

        /// <summary>The player buys the VIP pack.</summary>
        public static void SendCustomEvent_Purchase_VIP()
        {
            Send("Purchase_VIP", ("Source", Current.VipSource.ToString()));
            Host.Current.Log.Warning($"@@ SendCustomEvent_Purchase_VIP: {Current.VipSource}");
        }

        /// <summary>The player is back from the shop that he opened to live on.</summary>
        public static void SendEvent_InGame_Revive_ShopClose()
        {
            Send("InGame_Revive_ShopClose", player =>
                [("product_name", string.Join(',', Current.Purchased)), .. DescribeVisit(player)]);
            // Has to follow Send, which reads the products before it returns; clearing them
            // earlier would empty product_name. The visit ends even when no player is set and
            // nothing was sent.
            EndVisit();
        }

        /// <summary>As <see cref="SendEvent_InGame_Revive_ShopClose"/>, from the restaurant event's own screen.</summary>
        /// <param name="eventTimeLeft">As the event writes it.</param>
        /// <param name="standing">In the event.</param>
        public static void SendEvent_DevOvEza_Revive_ShopClose(string eventTimeLeft, RestaurantStanding standing)
        {
            Send("DevOvEza_Revive_ShopClose", player =>
            [
                ("product_name", string.Join(',', Current.Purchased)),
                ("Shop_Entry_Source", Current.EntrySource),
                ("Event_Time_Left", eventTimeLeft),
                ("total_event_count", standing.TotalEventCount),
                ("daily_event_count", standing.DailyEventCount),
                ("Event_CurrentRanking", standing.Ranking),
                ("MultiplierStatus", standing.Multiplier),
                .. DescribeVisit(player),
                ("Event_TotalScore", player.RestaurantCounters.TotalScore),
            ]);
            EndVisit();
        }

        /// <summary>
        /// PriceUSD is sent only when priceText is given, so coin and gem packs lack the key. The
        /// price is in hundredths for money and the plain amount otherwise.
        /// </summary>
        private static void SendPurchase(EPurchaseType type, string name, EPriceType currency, long price, string? priceText = null)
        {
            Send(
                "Purchase",
                [
                    ("ProductType", (int)type),
                    ("ProductName", name),
                    ("Currency", (int)currency),
                    ("Price", price),
                    .. priceText is null ? [] : new (string, EventValue)[] { ("PriceUSD", priceText) },
                    ("Source", Current.Source.ToString()),
                ]);
            Host.Current.Log.Warning($"@@ SendEvent_Purchase: {Current.Source}");
        }

        private static (string Key, EventValue Value)[] DescribeVisit(IPlayerFacts player) =>
        [
            ("purchase_status", Current.Purchased.Count > 0),
            ("GemQuantity", player.GetBalance(ECurrencyType.Gem)),
            ("CoinQuantity", player.GetBalance(ECurrencyType.Coin)),
        ];

        /// <summary>
        /// Keeps the products and the entry source out of the next visit's report; Source and
        /// VipSource stay until they are set again.
        /// </summary>
        private static void EndVisit()
        {
            ClearPurchasedProducts();
            SetShopEntrySource("");
        }

        private sealed class State
        {
            public string EntrySource { get; set; } = "";

            public EShopSource Source { get; set; } = EShopSource.Shop;

            public EVipShopSource VipSource { get; set; } = EVipShopSource.Shop;

            /// <summary>
            /// A list keeps order and repeats, so a product added twice is named twice in
            /// product_name.
            /// </summary>
            public List<EProductName> Purchased { get; } = [];
        }
    }
}
