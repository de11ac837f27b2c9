/*
 * Turns a row of the real-money shop into typed values: ParseJson resolves the product's names,
 * then the base class walks the rewards column and passes each element it doesn't know to
 * ReadOwnReward.
 */
using System.Text.Json;

namespace Ostrel.Statics;

/// <summary>A product that costs real money.</summary>
public sealed class ShopIapData : ShopProductData
{
    public string iap_product_name = "";
    public string iap_product_category = "";
    public int display_order;
    public int is_hidden;
    public string enable_key = "";
    public string start_time_key = "";
    public string end_time_key = "";
    public int first_purchse_bonus;

    public EProductName ProductEnum { get; private set; }

    public EProductCategory ProductCategory { get; private set; }

    public bool IsEventPass { get; private set; }

    /// <summary>
    /// Stays null unless an element of the rewards names feedskin_ids.
    /// </summary>
    public int[]? FeedSkinIds { get; private set; }

    protected override string ProductName => ProductEnum.ToString();

    public override void ParseJson()
    {
        // Comes before ReadRewards, whose error messages print ProductName; an unknown name
        // becomes the enum's default.
        ProductEnum = Named<EProductName>(iap_product_name);
        ProductCategory = Named<EProductCategory>(iap_product_category);
        ReadRewards();
    }

    protected override void ReadOwnReward(JsonElement reward)
    {
        // An element that has both keys counts only as feed skins.
        if (reward.TryGetProperty("feedskin_ids", out var feeds)) FeedSkinIds = Ids(feeds);
        else if (reward.TryGetProperty("event_pass", out var pass)) IsEventPass = IsTrue(pass);
    }
}
