/*
 * Finds the steps of the skin track either by skin or by place in the track. ParseJson enters each
 * row in both indexes, which the current Host holds as one object.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>A step of the skins that the player uncovers match by match.</summary>
public sealed class ShadowRewardData : Data
{
    public int order;
    public int play_count;
    public int reward_type;
    public int reward_value;

    public EShadowRewardType RewardType => (EShadowRewardType)reward_type;

    private static Rewards All => Host.Current.Get<Rewards>();

    public static ShadowRewardData? GetData(int skinID) => All.BySkin.Find(skinID);

    public static ShadowRewardData? GetDataByOrder(int order) => All.ByOrder.Find(order);

    public override void ParseJson()
    {
        // With reward_value 120 and order 3, GetData(120) and GetDataByOrder(3) both lead to this
        // row.
        All.BySkin.Add(reward_value, this);
        All.ByOrder.Add(order, this);
    }

    /// <summary>
    /// Both indexes have the same type, so Host, which is asked by type alone, needs this class to
    /// tell them apart.
    /// </summary>
    private sealed class Rewards
    {
        public RowIndex<ShadowRewardData> BySkin { get; } = new();

        public RowIndex<ShadowRewardData> ByOrder { get; } = new();
    }
}
