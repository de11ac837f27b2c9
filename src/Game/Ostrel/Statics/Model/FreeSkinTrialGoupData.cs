using Engine;

namespace Ostrel.Statics;

/// <summary>A skin of a pool for free trials, and how it can be kept.</summary>
public sealed class FreeSkinTrialGoupData : Data
{
    public int random_skin_group;
    public int skin_id;
    public int currency_type;
    public float currency_value;

    public EFreeSkinCurrencyType CurrencyType => (EFreeSkinCurrencyType)currency_type;

    private static RowGroups<FreeSkinTrialGoupData> Pools => Host.Current.Get<RowGroups<FreeSkinTrialGoupData>>();

    public static List<FreeSkinTrialGoupData>? GetData(int randomSkinGroup) => Pools.Find(randomSkinGroup);

    public override void ParseJson() => Pools.Add(random_skin_group, this);
}
