using Coilrun.UserData;
using Engine;
using Ostrel.LaunchOps.Analytics;

namespace Ostrel.Statics;

/// <summary>Something that the player's snake can learn for good.</summary>
public sealed class TalentItemData : Data
{
    public int unique_id;
    public int talent_type;
    public int ability_type;
    public float ability_value;
    public int ability_value_type;
    public int currency_type;
    public int currency_value;
    public int ct_group;

    public ETalentType TalentType => (ETalentType)talent_type;

    public EAbilityType AbilityType => (EAbilityType)ability_type;

    public EAbilityValueType AbilityValueType => (EAbilityValueType)ability_value_type;

    public ECurrencyType CurrencyType => (ECurrencyType)currency_type;

    private static RowIndex<TalentItemData> Talents => Host.Current.Get<RowIndex<TalentItemData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any talent is read.</summary>
    public static void SetUserGroup(int userGroup) => Talents.Fill(
        GroupFilter.RowsOf<TalentItemData>(userGroup, row => row.ct_group), row => row.unique_id);

    public static TalentItemData? GetData(int uniqueID) => Talents.Find(uniqueID);

    /// <summary>Takes the price from the wallet. Callers look first whether there is enough.</summary>
    public void PayPrice() => UserDataManager.Wallet.Spend(CurrencyType, currency_value, new SourceInfo(ECurrencySource.Talent));
}
