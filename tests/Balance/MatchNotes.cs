namespace Balance;

/// <summary>What a match was like for its player.</summary>
/// <param name="FirstBite">Seconds until he first ate, or none.</param>
/// <param name="FirstKill">Seconds until he first beat somebody, or none.</param>
/// <param name="BossPassed">The share of the time after which he was as strong as the boss, or none.</param>
/// <param name="HeadsInView">Rivals' heads on the screen, on average.</param>
/// <param name="EmptyLooks">The share of moments in which too much of the picture was sky.</param>
internal sealed record MatchNotes(double? FirstBite, double? FirstKill, float? BossPassed, float HeadsInView, float EmptyLooks);
