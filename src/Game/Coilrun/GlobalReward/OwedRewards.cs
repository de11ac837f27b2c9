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
    private readonly Queue<OwedReward> _forLater;

    public OwedRewards()
    {
        if (_all.Exists(static owed => owed.Before != OwedReward.NotBegun)) SettleBegun();
        _forLater = new Queue<OwedReward>(_all);
    }

    /// <summary>
    /// How much the player has got of a kind of reward. An older version noted it before each grant: more than then means that it was
    /// granted. What can be granted twice without harm, such as a certain skin, needs no count.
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
        EGlobalRewardType.Upgrade_Level => UserDataManager.Upgrade.Level,
        EGlobalRewardType.Upgrade_Speed => UserDataManager.Upgrade.Speed,
        EGlobalRewardType.Upgrade_Item => UserDataManager.Upgrade.Item,
        _ => 0,
    };

    /// <summary>The next of those that wait until the player comes home: an earlier run left them behind, or nobody shows them now.</summary>
    public OwedReward? TakeForLater() => _forLater.TryDequeue(out var owed) ? owed : null;

    public OwedReward Add(IEnumerable<GlobalRewardInst> rewards, SourceInfo source, bool isForLater = false)
    {
        var owed = new OwedReward { Source = source, Rewards = [.. rewards] };
        _all.Add(owed);
        if (isForLater) _forLater.Enqueue(owed);
        Save();
        return owed;
    }

    /// <summary>The player has the next one. Call it in the frame in which he got it: then both are saved, or neither.</summary>
    public void StrikeOut(OwedReward owed)
    {
        owed.Rewards.RemoveAt(0);
        owed.Drawn.Clear();
        if (owed.Rewards.Count == 0) _all.Remove(owed);
        Save();
    }

    public void Save() => Saved.Save(_all);

    // What the player has tells of a grant only until he earns more: the answer is written down at once.
    private void SettleBegun()
    {
        foreach (var owed in _all)
        {
            if (owed.Before != OwedReward.NotBegun && owed.Rewards is [var next, ..] && CountOf(next.RewardType) > owed.Before)
                owed.Rewards.RemoveAt(0);
            owed.Before = OwedReward.NotBegun;
        }

        _all.RemoveAll(static owed => owed.Rewards.Count == 0);
        Save();
    }
}
