using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What the end of a match pays.</summary>
public static class RewardRules
{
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
