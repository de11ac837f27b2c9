using Engine;

namespace Ostrel.Statics;

/// <summary>The strength of a boost that a video earns during a match.</summary>
public sealed class BoostRVBuff : Data
{
    public int group;
    public int boost_type;
    public int calculation_type;
    public float value;
    public float duration;
    public int min;
    public int max;

    /// <summary>The row of each boost, known after <see cref="Init"/>.</summary>
    public static IReadOnlyDictionary<EBoostType, BoostRVBuff> Datas => Buffs;

    public ECalculationType CalculationType => (ECalculationType)calculation_type;

    private static Dictionary<EBoostType, BoostRVBuff> Buffs => Host.Current.Get<Dictionary<EBoostType, BoostRVBuff>>();

    public static void Init(int dataGroup)
    {
        Host.Current.Log.Info($"[BoostRVBuff.Init] dataGroup: {dataGroup}");
        Buffs.Clear();
        foreach (var row in GroupFilter.RowsOf<BoostRVBuff>(dataGroup, row => row.group, "BoostRVBuff.Init"))
            Buffs.TryAdd((EBoostType)row.boost_type, row);
    }
}
