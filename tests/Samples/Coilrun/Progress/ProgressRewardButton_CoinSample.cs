/*
 * Shows the coin button with the track's first coin group.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.Progress;

internal sealed class ProgressRewardButton_CoinSample() : ProgressRewardButtonSample(EProgressRewardGroupType.Coin);
