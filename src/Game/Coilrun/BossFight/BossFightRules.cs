namespace Coilrun.BossFight;

/// <summary>How a duel is told. Who wins it is only a matter of levels.</summary>
public static class BossFightRules
{
    private const float Close = 0.15f; // of the higher level

    /// <summary>Whether it is worth holding one's breath.</summary>
    public static bool IsClose(int playerLevel, int bossLevel) =>
        Math.Abs(playerLevel - bossLevel) <= Close * Math.Max(playerLevel, bossLevel);
}
