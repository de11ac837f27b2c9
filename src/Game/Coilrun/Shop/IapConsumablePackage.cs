/*
 * Sells coins or gems repeatedly and can double them until the first purchase is recorded in the
 * preferences, under a key for each product.
 */
using Coilrun.GlobalReward;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>Coins or gems, as often as one likes. The first time some hold twice as many.</summary>
public sealed class IapConsumablePackage(ShopIapData row, ActiveTimer? activeChecker) : BaseIapPackage(row, activeChecker)
{
    private const string KEY_FIRST_BONUS = "k_f_p_b_r";

    public override EProductCategory CategoryEnum => EProductCategory.Consumable;

    public override List<GlobalRewardInst> RewardInstList_NoCurrency => [];

    public bool UseFirstPurchaseBonus { get; } = row.first_purchse_bonus == 1;

    /// <summary>It was never bought.</summary>
    public bool IsFirstPurchaseBonus
    {
        get => Host.Current.Preferences.GetInt(FirstBonusKey) <= 0;
        set
        {
            // Stored the other way round: false writes 1, and the getter takes 0 or less as true.
            Host.Current.Preferences.Set(FirstBonusKey, value ? 0 : 1);
            Host.Current.Preferences.Flush();
        }
    }

    private string FirstBonusKey => KEY_FIRST_BONUS + NameEnum;

    private bool IsDouble => UseFirstPurchaseBonus && IsFirstPurchaseBonus;

    /// <summary>
    /// With the bonus open, 500 coins bring 500 more, 1,000 in all.
    /// </summary>
    public override long CalculateBonusCoin(long originCoin) => IsDouble ? originCoin : 0;

    public override long CalculateBonusGem(long originGem) => IsDouble ? originGem : 0;

    /// <summary>
    /// Runs last in ApplyPackage; clearing the flag before the coins and gems are granted would
    /// lose their bonus.
    /// </summary>
    protected override void OnApplyPackage() => IsFirstPurchaseBonus = false;
}
