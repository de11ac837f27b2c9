using Ostrel.Statics;

namespace Coilrun.Talent;

/// <summary>Something to learn, in its place on the board.</summary>
/// <param name="Type">The track that it belongs to.</param>
/// <param name="ViewIndex">Its place in that track, 0 for the one that is learned first. It is saved by this number.</param>
/// <param name="StageGroup">The stage that unlocks it.</param>
/// <param name="Item">What it does and costs.</param>
public sealed record Talent(ETalentType Type, int ViewIndex, int StageGroup, TalentItemData Item)
{
    /// <summary>What it adds, such as 5 or 5%.</summary>
    public string Value => FormattableString.Invariant($"{Item.ability_value}")
        + (Item.AbilityValueType == EAbilityValueType.Percent ? "%" : "");
}
