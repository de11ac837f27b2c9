/*
 * Builds an AbilityTable from the player's talents, the skin passed in and the feed equipped at
 * the time of the call. Each call makes a new table, so one read earlier doesn't follow later
 * changes to talents or feed.
 */
using Coilrun.CustomShop;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Talent;
using Ostrel.Statics;

namespace Coilrun.Ability;

/// <summary>What the player has learned, wears and eats, as abilities of his snake.</summary>
public static class PlayerAbilities
{
    // What tables give in per cent; levels are counted whole.
    private const float PerCent = 0.01f;

    public static AbilityTable Read(int skinID)
    {
        var table = new AbilityTable();
        var talents = TalentManager.Instance;
        // Talents fill only these five types; any other reads as 0 from this source.
        table.AddAbilityDict(EAbilityResourceType.Talent, new Dictionary<EAbilityType, float>
        {
            [EAbilityType.StartLevel] = talents.GetAbilityValue(EAbilityType.StartLevel, EAbilityValueType.Amount),
            [EAbilityType.MoveSpeed] = GetPercent(EAbilityType.MoveSpeed),
            [EAbilityType.ExpUp] = GetPercent(EAbilityType.ExpUp),
            [EAbilityType.FeedArea] = GetPercent(EAbilityType.FeedArea),
            [EAbilityType.BoostBuff] = GetPercent(EAbilityType.BoostBuff),
        });
        Add(EAbilityResourceType.Skin, SkinAbilityData.GetData(skinID));
        Add(EAbilityResourceType.Feed, FeedManager.Instance.GetAbilityData(FeedShopManager.Instance.EquipFeedID));
        table.LogValues();
        return table;

        float GetPercent(EAbilityType type) => talents.GetAbilityValue(type, EAbilityValueType.Percent) * PerCent;

        void Add(EAbilityResourceType source, IAbilityData? row)
        {
            // Without a row the source stays out of the table and adds 0 to the sums.
            if (row is null) return;
            // A row of 15 becomes 0.15 for MoveSpeed but stays 15 for StartLevel, matching the
            // units of the talents above.
            float value = row.Type == EAbilityType.StartLevel ? row.Value : row.Value * PerCent;
            table.AddAbilityDict(source, new Dictionary<EAbilityType, float> { [row.Type] = value });
        }
    }
}
