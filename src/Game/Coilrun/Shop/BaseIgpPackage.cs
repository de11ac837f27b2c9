/*
 * Describes a pack from a row of the gem shop: the prices are copied from the row, while the
 * boosts follow from the product's name. The base class adds the row's gems and coins when it
 * lists everything in the pack.
 */
using Coilrun.GlobalReward;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>A pack that costs gems.</summary>
public abstract class BaseIgpPackage(ShopIgpData row) : BasePackage(row), IIgpPackage
{
    public EProductNameForIgp NameEnum { get; } = row.ProductEnum;

    public long PriceGem { get; } = row.price_gem;

    public long PriceCoin { get; } = row.price_coin;

    /// <summary>
    /// Must give a new list on each read, because RewardInstList_All appends gems and coins to it;
    /// a shared one would grow every time. Speed_x5 gives a single reward with a count of 5, and a
    /// product without a case gives none.
    /// </summary>
    public override List<GlobalRewardInst> RewardInstList_NoCurrency => NameEnum switch
    {
        EProductNameForIgp.Level_x1 => Boosts(EGlobalRewardType.BoostItem_Level, 1),
        EProductNameForIgp.Level_x5 => Boosts(EGlobalRewardType.BoostItem_Level, 5),
        EProductNameForIgp.Level_x10 => Boosts(EGlobalRewardType.BoostItem_Level, 10),
        EProductNameForIgp.Speed_x1 => Boosts(EGlobalRewardType.BoostItem_Speed, 1),
        EProductNameForIgp.Speed_x5 => Boosts(EGlobalRewardType.BoostItem_Speed, 5),
        EProductNameForIgp.Speed_x10 => Boosts(EGlobalRewardType.BoostItem_Speed, 10),
        EProductNameForIgp.Magnet_x1 => Boosts(EGlobalRewardType.BoostItem_Magnet, 1),
        EProductNameForIgp.Magnet_x5 => Boosts(EGlobalRewardType.BoostItem_Magnet, 5),
        EProductNameForIgp.Magnet_x10 => Boosts(EGlobalRewardType.BoostItem_Magnet, 10),
        _ => [],
    };

    private static List<GlobalRewardInst> Boosts(EGlobalRewardType type, int count) =>
        [GlobalRewardInst.CreateCommonReward(type, count)];
}
