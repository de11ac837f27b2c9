using Coilrun.BoostItem;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.GlobalReward;

/// <summary>
/// Keeps what players were promised until they have it. What earned a reward is saved before its view opens, so a window that
/// closes in between would take the reward with it.
/// </summary>
internal sealed class OwedRewards
{
    private static readonly SaveFile<List<OwedReward>> Saved = new("global_reward_owed", ESaveStyle.Plain);

    private readonly List<OwedReward> _all = Saved.Load();
    private readonly Queue<OwedReward> _found;

    public OwedRewards()
    {
        if (_all.Exists(static owed => owed.Before != OwedReward.NotBegun)) Settle();
        _found = new Queue<OwedReward>(_all);
    }

    /// <summary>
    /// How much the player has got of a kind of reward: more than before means that one was granted. What can be granted twice
    /// without harm, such as a certain skin, needs no count.
    /// </summary>
    public static long CountOf(EGlobalRewardType type) => type switch
    {
        EGlobalRewardType.Coin_Fixed or EGlobalRewardType.Coin_UpgradeBased or EGlobalRewardType.Coin_StageBased =>
            UserDataManager.Wallet.Total_Coin_Get,
        EGlobalRewardType.Gem => UserDataManager.Wallet.Total_Gem_Get,
        EGlobalRewardType.RandomSkin_Common or EGlobalRewardType.RandomSkin_Rare or EGlobalRewardType.RandomSkin_Epic
            or EGlobalRewardType.Skin_Slot => SkinShopManager.Instance.HasSkinCount,
        EGlobalRewardType.BoostItem_Magnet => BoostItemManager.Instance.GetItemCount(EBoostType.Magnet),
        EGlobalRewardType.BoostItem_Speed => BoostItemManager.Instance.GetItemCount(EBoostType.Speed),
        EGlobalRewardType.BoostItem_Level => BoostItemManager.Instance.GetItemCount(EBoostType.Level),
        _ => 0,
    };

    /// <summary>The next of those that an earlier run left behind.</summary>
    public OwedReward? TakeFound() => _found.TryDequeue(out var owed) ? owed : null;

    public OwedReward Add(IEnumerable<GlobalRewardInst> rewards, SourceInfo source)
    {
        var owed = new OwedReward { Source = source, Rewards = [.. rewards] };
        _all.Add(owed);
        Saved.Save(_all);
        return owed;
    }

    /// <summary>
    /// Call it before the next one is granted. A reward and this file can't be written at once; should the game end between the
    /// two, the next start sees by what the player has whether he got it.
    /// </summary>
    public void Begin(OwedReward owed)
    {
        if (owed.Before != OwedReward.NotBegun) return;
        owed.Before = CountOf(owed.Rewards[0].RewardType);
        Saved.Save(_all);
    }

    /// <summary>The next one was granted, and the one behind it begins at once: a list waits for the disk as seldom as it can.</summary>
    public void StrikeOut(OwedReward owed)
    {
        owed.Rewards.RemoveAt(0);
        if (owed.Rewards is [var next, ..]) owed.Before = CountOf(next.RewardType);
        else _all.Remove(owed);
        Saved.Save(_all);
    }

    // What the player has tells of a grant only until he earns more: the answer is written down, and the next grant begins anew.
    private void Settle()
    {
        foreach (var owed in _all)
        {
            if (WasGranted(owed)) owed.Rewards.RemoveAt(0);
            owed.Before = OwedReward.NotBegun;
        }

        _all.RemoveAll(static owed => owed.Rewards.Count == 0);
        Saved.Save(_all);
    }

    private static bool WasGranted(OwedReward owed) =>
        owed.Before != OwedReward.NotBegun && owed.Rewards is [var next, ..] && CountOf(next.RewardType) > owed.Before;
}
