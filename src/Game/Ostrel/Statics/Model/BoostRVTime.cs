using Engine;

namespace Ostrel.Statics;

/// <summary>A moment of the match at which videos for boosts are offered.</summary>
public sealed class BoostRVTime : Data
{
    public int group;
    public int enable_time;
    public int life_time;
    public bool level_boost;
    public bool magnet_boost;
    public bool speed_boost;

    /// <summary>The moments of the chosen group, known after <see cref="Init"/>.</summary>
    public static IReadOnlyList<BoostRVTime> Datas => Times;

    /// <summary>What is offered, in the order of the buttons.</summary>
    public IReadOnlyList<EBoostType> EnableBoostTypes { get; private set; } = [];

    private static List<BoostRVTime> Times => Host.Current.Get<List<BoostRVTime>>();

    public static void Init(int dataGroup)
    {
        Host.Current.Log.Info($"[BoostRVTime.Init] dataGroup: {dataGroup}");
        Times.Clear();
        Times.AddRange(GroupFilter.RowsOf<BoostRVTime>(dataGroup, row => row.group, "BoostRVTime.Init"));
        foreach (var row in Times) row.InitEnableBoostTypes();
    }

    public void InitEnableBoostTypes()
    {
        var types = new List<EBoostType>();
        if (level_boost) types.Add(EBoostType.Level);
        if (magnet_boost) types.Add(EBoostType.Magnet);
        if (speed_boost) types.Add(EBoostType.Speed);
        EnableBoostTypes = types;
    }
}
