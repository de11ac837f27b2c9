using System.Text.Json;
using Engine;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>What the rows of both shops share: the rewards of a product, read from their column.</summary>
public abstract class ShopProductData : Data
{
    public string rewards = "";

    public bool IsNoAds { get; private set; }

    public bool IsVip { get; private set; }

    public int[]? SkinIds { get; private set; }

    public int Gem { get; private set; }

    /// <summary>The coins as a percentage of what the player's upgrades make of a coin pack; 0 gives none.</summary>
    public int CoinMultipleRate { get; private set; }

    public int CoinMax { get; private set; }

    public int CoinMin { get; private set; }

    protected abstract string ProductName { get; }

    protected static T Named<T>(string name)
        where T : struct, Enum => Enum.TryParse(name, out T member) && Enum.IsDefined(member) ? member : default;

    protected static int[] Ids(JsonElement value) => [.. value.ToString().ToIntList()];

    protected static bool IsTrue(JsonElement value) => value.ToString().BoolValue();

    /// <summary>Each element of the column counts for the first reward that it names.</summary>
    protected void ReadRewards()
    {
        if (rewards.Length == 0) return;
        try
        {
            using var json = JsonDocument.Parse(rewards);
            if (json.RootElement.ValueKind != JsonValueKind.Array) return;
            foreach (var reward in json.RootElement.EnumerateArray()) ReadReward(reward);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            // One torn row must not keep the rows after it out of the shop.
            Host.Current.Log.Error($"[ShopData.ParseJson] Parse Error! - {ProductName} | {e.Message}");
        }
    }

    /// <summary>A reward that only one of the shops knows.</summary>
    protected virtual void ReadOwnReward(JsonElement reward)
    {
    }

    private void ReadReward(JsonElement reward)
    {
        if (reward.TryGetProperty("vip", out var vip)) IsVip = IsTrue(vip);
        else if (reward.TryGetProperty("no_ads", out var noAds)) IsNoAds = IsTrue(noAds);
        else if (reward.TryGetProperty("gem", out var gem)) ReadGems(gem);
        else if (reward.TryGetProperty("coin", out var coin)) ReadCoins(coin);
        else if (reward.TryGetProperty("skin_ids", out var skins)) SkinIds = Ids(skins);
        else ReadOwnReward(reward);
    }

    private void ReadGems(JsonElement gem)
    {
        if (gem.TryGetProperty("quantity", out var quantity)) Gem = quantity.ToString().IntValue();
        else ReportFault("KEY_GEM", gem);
    }

    private void ReadCoins(JsonElement coin)
    {
        if (!coin.TryGetProperty("multiple_rate", out var rate) || !coin.TryGetProperty("max", out var max))
        {
            ReportFault("KEY_COIN", coin);
            return;
        }

        CoinMultipleRate = rate.ToString().IntValue();
        CoinMax = max.ToString().IntValue();
        CoinMin = coin.TryGetProperty("min", out var min) ? min.ToString().IntValue() : 0;
    }

    private void ReportFault(string key, JsonElement reward) =>
        Host.Current.Log.Error($"[ShopData.ParseJson] Parse Error! - {ProductName} | node[{key}] : {reward.GetRawText()}");
}
