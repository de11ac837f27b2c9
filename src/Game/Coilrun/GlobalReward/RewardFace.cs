using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.GlobalReward;

/// <summary>What is seen of a reward.</summary>
/// <param name="Picture">None for what the catalogue doesn't know.</param>
/// <param name="Amount">As it is to be read, empty to show none.</param>
/// <param name="Grade">How rare it is.</param>
public sealed record RewardFace(Picture? Picture, string Amount, ESkinGrade Grade);
