/*
 * Shows the gem button with the track's group of 12 gems.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.Progress;

internal sealed class ProgressRewardButton_GemSample() : ProgressRewardButtonSample(EProgressRewardGroupType.Gem);
