/*
 * Orders the shop's rows by their order field through CompareTo, where a row comes after null; the
 * enum properties cast raw numbers without checking them.
 */
namespace Ostrel.Statics;

/// <summary>How a feed look is sold.</summary>
public sealed class FeedShopData : Data, IComparable<FeedShopData>
{
    public int feed_id;
    public string name = "";
    public int order;
    public int price_type;
    public int price_value;
    public int unlock_type;

    public ECurrencyType CurrencyType => (ECurrencyType)price_type;

    public ESkinUnlockType UnlockType => (ESkinUnlockType)unlock_type;

    public int CompareTo(FeedShopData? data) => data is null ? 1 : order.CompareTo(data.order);
}
