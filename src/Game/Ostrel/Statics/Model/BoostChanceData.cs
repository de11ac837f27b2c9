using Engine;

namespace Ostrel.Statics;

/// <summary>A card of the boost chance, by how often the chance has come.</summary>
public sealed class BoostChanceData : Data
{
    public int round;
    public int reward_type;
    public int weight;
    public int shoot_default_count;
    public int shoot_rv_count;

    public EBoostChanceRewardType RewardType => (EBoostChanceRewardType)reward_type;

    private static RowGroups<BoostChanceData> Rounds => Host.Current.Get<RowGroups<BoostChanceData>>();

    /// <summary>The cards of a round; later rounds go on with the cards of the last one.</summary>
    public static List<BoostChanceData>? GetDataList(int boostChanceRound) => Rounds.Find(boostChanceRound) ?? Rounds.Last;

    public override void ParseJson() => Rounds.Add(round, this);
}
