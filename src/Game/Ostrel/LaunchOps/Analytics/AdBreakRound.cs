using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>One break of a match.</summary>
/// <param name="Type">What it offers.</param>
/// <param name="Round">Its number in the match, from 1.</param>
/// <param name="ConfiguredPlayTime">Whole seconds that the stage's table gives a match.</param>
/// <param name="CurrentPlayTime">Whole seconds played before it.</param>
public sealed record AdBreakRound(EAdBreakType Type, int Round, int ConfiguredPlayTime, int CurrentPlayTime);
