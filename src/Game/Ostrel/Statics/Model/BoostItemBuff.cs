using Engine;

namespace Ostrel.Statics;

/// <summary>The strength of a boost that the player takes into a match.</summary>
public sealed class BoostItemBuff : Data
{
    public int boost_type;
    public float value;
    public float duration;

    /// <summary>The row of each boost, known after <see cref="Init"/>.</summary>
    public static IReadOnlyDictionary<EBoostType, BoostItemBuff> Datas => Buffs;

    private static Dictionary<EBoostType, BoostItemBuff> Buffs => Host.Current.Get<Dictionary<EBoostType, BoostItemBuff>>();

    public static void Init()
    {
        Buffs.Clear();
        foreach (var row in DataBase.GetValues<BoostItemBuff>(DataBase.TYPE_BY.ID)) Buffs.TryAdd((EBoostType)row.boost_type, row);
    }
}
