/*
 * Makes the talents that the talent samples share: three stages of three rows, each with a normal
 * talent, and a special one in the middle row. Context hands the views these groups and GetState,
 * which works out each talent's state from its row alone.
 */
using Coilrun.Talent;
using Ostrel.Statics;

namespace Samples.Coilrun.Talent;

/// <summary>Talents of a player who has come some way.</summary>
internal static class TalentSamples
{
    /// <summary>
    /// Rows 0 to 3 are completed, and row 4 is next.
    /// </summary>
    private const int Learned = 4;
    private const int RowsOfStage = 3;

    /// <summary>
    /// Built once, on first use. The groups carry the figures 4, 8 and 12.
    /// </summary>
    public static TalentViewContext Context { get; } = new(
        [.. Enumerable.Range(1, 3).Select(static stage => new StageGroup(stage * 4, [.. Enumerable.Range(0, RowsOfStage).Select(row => CreateRow(stage, row))]))],
        GetState, static _ => { }, static () => { });

    public static global::Coilrun.Talent.Talent Create(ETalentType type, int viewIndex, EAbilityType ability)
    {
        // These two abilities get a plain 15, the others 10 percent.
        bool isAmount = ability is EAbilityType.StartLevel or EAbilityType.RewardGem;
        var item = new TalentItemData
        {
            ability_type = (int)ability,
            ability_value = isAmount ? 15 : 10,
            ability_value_type = (int)(isAmount ? EAbilityValueType.Amount : EAbilityValueType.Percent),
            currency_type = (int)(type == ETalentType.Special ? ECurrencyType.Gem : ECurrencyType.Coin),
            currency_value = 188_000,
        };
        return new global::Coilrun.Talent.Talent(type, viewIndex, 1, item);
    }

    private static TalentRow CreateRow(int stage, int row)
    {
        // Counts rows across stages: stage 2, row 1 gives 4.
        int index = ((stage - 1) * RowsOfStage) + row;
        return new TalentRow(
            Create(ETalentType.Normal, index, (EAbilityType)((index % 6) + 1)), 1,
            row == 1 ? Create(ETalentType.Special, stage - 1, (EAbilityType)(7 - stage)) : null, RowsOfStage);
    }

    private static TalentItemState GetState(global::Coilrun.Talent.Talent talent)
    {
        // A special talent sits in its stage's middle row, so index 1 means row 4. Rows from 6 on,
        // the third stage, are locked.
        int row = talent.Type == ETalentType.Normal ? talent.ViewIndex : (talent.ViewIndex * RowsOfStage) + 1;
        return new TalentItemState(row < Learned, row == Learned, row <= Learned, row >= 2 * RowsOfStage);
    }
}
