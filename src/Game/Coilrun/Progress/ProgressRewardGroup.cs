using Coilrun.GlobalReward;
using Ostrel.Statics;

namespace Coilrun.Progress;

/// <summary>One button of a stage's reward track.</summary>
/// <param name="Type">Chooses the look of the button.</param>
/// <param name="InstList">What it gives, in order.</param>
/// <param name="Level">The best level on the stage that opens it.</param>
/// <param name="Index">Its place in the track, from 0.</param>
/// <param name="BossSkinID">The stage's boss.</param>
public sealed record ProgressRewardGroup(
    EProgressRewardGroupType Type, IReadOnlyList<GlobalRewardInst> InstList, int Level, int Index, int BossSkinID);
