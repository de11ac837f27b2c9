using Engine;
using Ostrel.Statics;

namespace Economy;

/// <summary>
/// How matches are to end. Stages are tuned until those that Balance plays come near it; so what players own by then doesn't change
/// meanwhile. Between two listed stages it goes evenly, and after the last one it stays.
/// </summary>
internal static class MatchFigures
{
    /// <summary>What a level of an upgrade or a talent adds to the chance of winning: ten of each of three add ten points.</summary>
    private const float ChancePerLevel = 0.1f / 30;

    /// <summary>More of them help little, for rivals grow with the player.</summary>
    private const float MostLevels = 30;

    /// <summary>And what a boss costs who is a hundredth higher than the last one that is listed.</summary>
    private const float ChancePerBoss = 0.016f;

    // For careless, decent and good players: how many of a hundred matches they win, and in how many of a hundred lost ones they are
    // eaten early. Owned are the levels of upgrades that go with it.
    private static readonly (int Stage, int[] Won, int[] Eaten, int Owned)[] Wanted =
    [
        (1, [40, 60, 80], [95, 75, 70], 0),
        (4, [38, 58, 78], [90, 70, 65], 8),
        (10, [33, 55, 73], [80, 65, 65], 25),
        (26, [33, 55, 73], [75, 65, 65], 55),
        (50, [33, 55, 73], [75, 65, 65], 100),
        (75, [33, 55, 73], [75, 65, 65], 205),
        (95, [33, 55, 73], [75, 65, 65], 270),
        (120, [33, 55, 73], [75, 65, 65], 380),
    ];

    /// <param name="skill">Who plays.</param>
    /// <param name="stage">Where.</param>
    /// <param name="owned">His levels of upgrades together.</param>
    /// <param name="chance">What decides.</param>
    public static MatchResult Draw(ESkill skill, int stage, float owned, Chance chance)
    {
        float won = Between(stage, row => row.Won[(int)skill]) * 0.01f, eaten = Between(stage, row => row.Eaten[(int)skill]) * 0.01f;
        int boss = StageData.GetData(stage)!.boss_level, last = StageData.GetData(Math.Min(stage, Wanted[^1].Stage))!.boss_level;
        if (stage > Wanted[^1].Stage) won -= ((float)boss / last - 1) * 100 * ChancePerBoss;
        won = Math.Clamp(won + (Math.Clamp(owned - Between(stage, static row => row.Owned), -MostLevels, MostLevels) * ChancePerLevel), 0.05f, 0.95f);
        bool isSmall = StageData.GetData(stage)!.dynamic_balance == 0;
        int kills = (isSmall ? 8 : 25) + (int)((isSmall ? 4 : 9) * (int)skill * chance.Range(0.5f, 1.5f));
        float draw = chance.Range(0f, 1f);
        var (reason, share) = draw < won ? (EGameOverReason.Success, chance.Range(1.02f, 1.4f))
            : draw < won + ((1 - won) * eaten) ? (EGameOverReason.Fail_By_Enemy, chance.Range(0.2f, 0.95f))
            : (EGameOverReason.Fail_By_Boss, chance.Range(0.7f, 1f));
        // Whoever sees the boss is among the first ones. Who is eaten early isn't.
        int place = reason != EGameOverReason.Fail_By_Enemy ? chance.Range(1, 5) : share > 0.5f ? chance.Range(2, 8) : chance.Range(5, 40);
        return new MatchResult(reason, (int)(boss * share), (int)(kills * share), Items: chance.Range(1, stage == 1 ? 4 : 9), place);
    }

    private static float Between(int stage, Func<(int Stage, int[] Won, int[] Eaten, int Owned), int> value)
    {
        int next = Array.FindIndex(Wanted, row => row.Stage >= stage);
        if (next < 0) return value(Wanted[^1]);
        if (next == 0) return value(Wanted[0]);
        var (before, after) = (Wanted[next - 1], Wanted[next]);
        return value(before) + ((value(after) - value(before)) * (float)(stage - before.Stage) / (after.Stage - before.Stage));
    }
}
