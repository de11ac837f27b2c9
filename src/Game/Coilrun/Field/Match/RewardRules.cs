using Coilrun.Shop;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What the end of a match pays.</summary>
public static class RewardRules
{
    /// <summary>What a VIP gets for the coins that he took home.</summary>
    public static long WithVipBonus(long collected) =>
        collected + (long)MathF.Ceiling(IapSubscriptionPackage.MONTHLY_VIP_IN_GAME_REWARD_COIN_BONUS * collected);

    /// <param name="collected">Coins that the player took home from the arena.</param>
    /// <param name="talentRatio">What talents add, as a share.</param>
    /// <param name="talentAmount">What they add on top.</param>
    public static long Coin(long collected, float talentRatio, int talentAmount) =>
        collected + (long)MathF.Ceiling(talentRatio * collected) + talentAmount;

    /// <summary>The further the player came, the more.</summary>
    public static long Gem(EGameOverReason reason) => reason switch
    {
        EGameOverReason.Fail_By_Enemy => 1,
        EGameOverReason.Fail_By_Boss => 2,
        _ => 3,
    };
}
