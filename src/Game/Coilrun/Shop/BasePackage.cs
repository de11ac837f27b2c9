using Coilrun.CoinReward;
using Coilrun.GlobalReward;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>Something that the shop sells: what is in it, and how many coins it holds by now.</summary>
public abstract class BasePackage
{
    private const long MostExactCoins = 10_000;

    protected static readonly LogClassPrinter Printer = new("BaseIapPackage", "#123123");

    protected BasePackage(ShopProductData row) =>
        (Gem, CoinMultipleRate, CoinMax, CoinMin) = (row.Gem, row.CoinMultipleRate, row.CoinMax, row.CoinMin);

    public long Gem { get; }

    /// <summary>Coins as a percentage of what the player's upgrades make of a coin pack; 0 gives none.</summary>
    public int CoinMultipleRate { get; }

    public long CoinMax { get; }

    /// <summary>The pack gives at least so many, even where that is more than <see cref="CoinMax"/>.</summary>
    public int CoinMin { get; }

    /// <summary>A new list of all that isn't coins or gems.</summary>
    public abstract List<GlobalRewardInst> RewardInstList_NoCurrency { get; }

    /// <summary>A new list of everything that the player gets if he buys it now.</summary>
    public List<GlobalRewardInst> RewardInstList_All
    {
        get
        {
            var rewards = RewardInstList_NoCurrency;
            AddAmount(rewards, EGlobalRewardType.Gem, WithBonus(CalculateGem(), CalculateBonusGem));
            AddAmount(rewards, EGlobalRewardType.Coin_Fixed, WithBonus(CalculateCoin(), CalculateBonusCoin));
            return rewards;
        }
    }

    /// <summary>Coins follow the player's progress. Amounts above 10,000 are cut to four digits.</summary>
    public long CalculateCoin()
    {
        if (CoinMultipleRate <= 0) return 0;
        long worth = CoinRewardManager.Instance.GetValue(ECoinRewardType.UpgradeBased);
        float share = MathF.Floor(CoinMultipleRate * 0.01f * worth);
        // A share beyond the numbers counts as the most there is.
        long coins = share is >= 0 and < long.MaxValue ? Math.Min(CoinMax, (long)share) : CoinMax;
        return CutToFourDigits(Math.Max(coins, CoinMin));
    }

    public long CalculateGem() => Gem;

    /// <summary>What comes on top of so many coins.</summary>
    public virtual long CalculateBonusCoin(long originCoin) => 0;

    public virtual long CalculateBonusGem(long originGem) => 0;

    protected static long WithBonus(long amount, Func<long, long> getBonus) => amount + getBonus(amount);

    private static long CutToFourDigits(long coins)
    {
        if (coins <= MostExactCoins) return coins;
        long unit = 1;
        while (coins / unit >= MostExactCoins) unit *= 10;
        return coins / unit * unit;
    }

    private static void AddAmount(List<GlobalRewardInst> rewards, EGlobalRewardType type, long amount)
    {
        if (amount > 0) rewards.Add(GlobalRewardInst.CreateCommonReward(type, amount));
    }
}
