/*
 * Shows the box button, whose group holds coins and a skin slot.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.Progress;

internal sealed class ProgressRewardButton_BoxSample() : ProgressRewardButtonSample(EProgressRewardGroupType.Box);
