/*
 * Shows the skin slot button, whose group grants a single slot.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.Progress;

internal sealed class ProgressRewardButton_SkinSlotSample() : ProgressRewardButtonSample(EProgressRewardGroupType.SkinSlot);
