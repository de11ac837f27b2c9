using Coilrun.UserData;
using Ostrel.Statics;

namespace Economy;

/// <summary>Learns talents from the bottom of the board up.</summary>
internal sealed class Talents
{
    private readonly Dictionary<ETalentType, int> _learned = new() { [ETalentType.Normal] = 0, [ETalentType.Special] = 0 };

    public int Count => _learned.Values.Sum();

    public float CoinBonus { get; private set; }

    public int CoinsMore { get; private set; }

    /// <summary>What they are worth in levels of upgrades.</summary>
    public float Strength { get; private set; }

    /// <summary>The next one of a track that his stage opens.</summary>
    public TalentItemData? Next(ETalentType type) =>
        _learned[type] < TalentViewOrderData.GetCount(type)
            && !UserDataManager.Stage.CheckEnoughStage(TalentViewOrderData.GetStageGroups(type)![_learned[type]])
            ? TalentItemData.GetData(TalentViewOrderData.GetTalentItemIDs(type)![_learned[type]]) : null;

    public void Learn(TalentItemData talent)
    {
        // The first one is a gift.
        if (Count > 0) talent.PayPrice();
        _learned[talent.TalentType]++;
        if (talent.AbilityType == EAbilityType.RewardCoin && talent.AbilityValueType == EAbilityValueType.Percent) CoinBonus += talent.ability_value * 0.01f;
        else if (talent.AbilityType == EAbilityType.RewardCoin) CoinsMore += (int)talent.ability_value;
        else if (talent.AbilityType == EAbilityType.StartLevel) Strength += talent.ability_value;
        else if (talent.AbilityType != EAbilityType.RewardGem) Strength++;
    }
}
