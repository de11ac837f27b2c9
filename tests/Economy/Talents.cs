/*
 * Buys talents on the game's shared board, which holds their number and coin bonuses, and adds up
 * alongside it how much stronger they make the player in a match.
 */
using Coilrun.Talent;
using Ostrel.Statics;

namespace Economy;

/// <summary>Learns talents from the bottom of the board up.</summary>
internal sealed class Talents
{
    private const float PerCent = 0.01f;

    public int Count => Board.TotalPurchasedCount;

    public float CoinBonus => Board.GetAbilityValue(EAbilityType.RewardCoin, EAbilityValueType.Percent) * PerCent;

    public int CoinsMore => (int)Board.GetAbilityValue(EAbilityType.RewardCoin, EAbilityValueType.Amount);

    /// <summary>What they are worth in levels of upgrades.</summary>
    public float Strength { get; private set; }

    private static TalentManager Board => TalentManager.Instance;

    public void Learn(Talent talent)
    {
        Board.Purchase(talent);
        // A start level counts by its value, coin and gem rewards not at all, any other as 1: a
        // start level of 2 and a magnet-like talent make 3.
        if (talent.Item.AbilityType == EAbilityType.StartLevel) Strength += talent.Item.ability_value;
        else if (talent.Item.AbilityType is not (EAbilityType.RewardCoin or EAbilityType.RewardGem)) Strength++;
    }
}
