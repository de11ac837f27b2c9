using Engine;

namespace Ostrel.Statics;

/// <summary>From which pools a stage draws the skin that can be tried for free.</summary>
public sealed class FreeSkinTrialData : Data
{
    public int group;
    public int stage;
    public string random_skin_group = "";

    private static Dictionary<int, Stages> Groups => Host.Current.Get<Dictionary<int, Stages>>();

    /// <summary>A skin to try that isn't worn already, or none when there is no other.</summary>
    public static FreeSkinTrialGoupData? GetRandomSkinData(int remoteGroup, int stage, int equipSkinID)
    {
        if (!Groups.TryGetValue(remoteGroup, out var stages)) return null;
        var candidates = stages.PoolsOf(stage)
            .SelectMany(pool => FreeSkinTrialGoupData.GetData(pool) ?? [])
            .Where(row => row.skin_id != equipSkinID)
            .ToList();
        return candidates.Count == 0 ? null : candidates[Host.Current.Chance.Range(0, candidates.Count)];
    }

    public override void ParseJson()
    {
        if (!Groups.TryGetValue(group, out var stages)) Groups[group] = stages = new Stages();
        stages.Add(stage, random_skin_group);
    }

    private sealed class Stages
    {
        private readonly Dictionary<int, List<int>> _pools = [];
        private List<int> _last = [];

        /// <summary>Stages without a row of their own share the pools of the stage that came last in the table.</summary>
        public List<int> PoolsOf(int stage) => _pools.GetValueOrDefault(stage) ?? _last;

        public void Add(int stage, string pools)
        {
            if (!_pools.TryGetValue(stage, out var known)) _pools[stage] = _last = known = [];
            foreach (string pool in pools.Split(','))
                if (int.TryParse(pool, out int number)) known.Add(number);
        }
    }
}
