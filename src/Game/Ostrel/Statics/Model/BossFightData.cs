/*
 * Draws boss fight stagings as if from a bag. Init loads the weights of one data group, and
 * RandomPick takes from a working copy of them, lowering the picked type's count by one each time.
 * When no type can be picked, the copy is refilled from the weights. The weights, the copy and the
 * last pick are shared through the host.
 */
using Coilrun.BossFight;
using Engine;

namespace Ostrel.Statics;

/// <summary>How often each staging of the boss fight comes.</summary>
public sealed class BossFightData : Data
{
    public int group;
    public int type;
    public int weight;

    public EBossFightType Type => (EBossFightType)type;

    private static Draw Current => Host.Current.Get<Draw>();

    /// <summary>Chooses the data group, before the first fight.</summary>
    public static void Init(int group)
    {
        Current.Weights.Clear();
        // TryAdd keeps the first row of a type and ignores later ones.
        foreach (var row in GroupFilter.RowsOf<BossFightData>(group, row => row.group))
            Current.Weights.TryAdd(row.Type, row.weight);
        ResetDynamicWeights();
    }

    /// <summary>
    /// Copies the weights, so that picks use up the copy only. Last stays as it is, which prevents
    /// a repeat across a refill too.
    /// </summary>
    public static void ResetDynamicWeights() => Current.Left = new Dictionary<EBossFightType, int>(Current.Weights);

    /// <summary>
    /// The next staging: each as often as its weight says before all begin anew, and never the same twice in a row.
    /// </summary>
    public static EBossFightType RandomPick()
    {
        var candidates = Current.Candidates();
        // This also happens when only the last picked type has any left. With A at 2 and B at 1,
        // after A and B comes A, and then a refill leaves B as the only choice.
        if (candidates.Count == 0)
        {
            Host.Current.Log.Warning("[BossFightData] 모든 가중치가 0입니다. 가중치를 리셋합니다.");
            ResetDynamicWeights();
            candidates = Current.Candidates();
        }

        // Still empty if the only type with a weight is the one picked last. Default then becomes
        // Last, so that type can come again next time.
        if (candidates.Count == 0)
        {
            Host.Current.Log.Error("[BossFightData] 리셋 후에도 선택할 수 있는 보스가 없습니다. Default 보스전을 실행합니다.");
            return Current.Last = EBossFightType.Default;
        }

        Current.Last = Pick(candidates, Host.Current.Chance.Range(0, candidates.Sum(candidate => candidate.Value)));
        Current.Left[Current.Last]--;
        return Current.Last;
    }

    /// <summary>
    /// Walks the weights as adjoining ranges: with A at 3 and B at 2, numbers 0 to 2 give A, and 3
    /// and 4 give B. The list must not be empty.
    /// </summary>
    private static EBossFightType Pick(List<KeyValuePair<EBossFightType, int>> candidates, int number)
    {
        foreach (var (type, weight) in candidates)
        {
            if (number < weight) return type;
            number -= weight;
        }

        return candidates[^1].Key;
    }

    private sealed class Draw
    {
        public Dictionary<EBossFightType, int> Weights { get; } = [];

        public Dictionary<EBossFightType, int> Left { get; set; } = [];

        /// <summary>
        /// Holds the enum's zero value until the first pick.
        /// </summary>
        public EBossFightType Last { get; set; }

        public List<KeyValuePair<EBossFightType, int>> Candidates() =>
            [.. Left.Where(candidate => candidate.Value >= 1 && candidate.Key != Last)];
    }
}
