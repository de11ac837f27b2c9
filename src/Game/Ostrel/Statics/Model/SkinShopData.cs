/*
 * Files each parsed row under its shop and then its skin, so that a sale is found by two keys.
 * GetData and GetCategorySkinList both go through GetDictionary, which gives null for an unknown
 * shop.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>How a skin is sold, in one of several versions of the shop.</summary>
[Distinct(nameof(group), nameof(skin_id))]
public sealed class SkinShopData : Data
{
    public int group;
    public int skin_id;
    public int category;
    public int order;
    public int price_type;
    public int price_value;
    public int unlock_type;
    public int visible_type;

    public ESkinGrade ESkinGrade => (ESkinGrade)category;

    public ECurrencyType CurrencyType => (ECurrencyType)price_type;

    public ESkinUnlockType UnlockType => (ESkinUnlockType)unlock_type;

    public ESkinVisibleType VisibleType => (ESkinVisibleType)visible_type;

    private static Dictionary<int, Dictionary<int, SkinShopData>> Groups =>
        Host.Current.Get<Dictionary<int, Dictionary<int, SkinShopData>>>();

    /// <summary>The rows of one shop by their skin.</summary>
    public static Dictionary<int, SkinShopData>? GetDictionary(int group) => Groups.GetValueOrDefault(group);

    public static SkinShopData? GetData(int group, int skinID) => GetDictionary(group)?.GetValueOrDefault(skinID);

    /// <summary>
    /// An unknown shop yields an empty list here, not null as in the other lookups.
    /// </summary>
    public static List<int> GetCategorySkinList(int group, ESkinGrade gradeType) =>
        [.. (GetDictionary(group) ?? []).Where(sold => sold.Value.ESkinGrade == gradeType).Select(sold => sold.Key)];

    public override void ParseJson()
    {
        if (!Groups.TryGetValue(group, out var sold)) Groups[group] = sold = [];
        // The first row of a skin in a shop stays; a later one with the same pair is dropped
        // without an error.
        sold.TryAdd(skin_id, this);
    }
}
