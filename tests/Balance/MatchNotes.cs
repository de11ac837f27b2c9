namespace Balance;

/// <summary>What a match was like for its player.</summary>
/// <param name="FirstLevel">His level at the start.</param>
/// <param name="FirstBite">Seconds until he first ate, or none.</param>
/// <param name="FirstKill">Seconds until he first beat somebody, or none.</param>
/// <param name="BossPassed">The share of the time after which he was as strong as the boss, or none.</param>
/// <param name="Growths">The shares of the time after which the arena grew.</param>
/// <param name="Levels">His level after each quarter of the time that he came to.</param>
/// <param name="BestRivals">The strongest rival's level at the same moments.</param>
/// <param name="Looks">What he saw, from the first moment to his last one.</param>
internal sealed record MatchNotes(
    int FirstLevel,
    double? FirstBite,
    double? FirstKill,
    float? BossPassed,
    IReadOnlyList<float> Growths,
    IReadOnlyList<int> Levels,
    IReadOnlyList<int> BestRivals,
    Look[] Looks)
{
    /// <summary>Until he died or came to the duel.</summary>
    public float Seconds => Looks[^1].Time;
}
