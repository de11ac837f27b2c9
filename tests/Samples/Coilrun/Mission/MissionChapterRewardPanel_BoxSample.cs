/*
 * Shows the box prefab with chapter 3, as 3 % 3 is 0.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.Mission;

internal sealed class MissionChapterRewardPanel_BoxSample() : MissionChapterRewardPanelSample(EMissionRewardType.Box, 3);
