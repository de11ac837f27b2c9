/*
 * Shows the skin prefab with chapter 2, as 2 % 3 is 2.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.Mission;

internal sealed class MissionChapterRewardPanel_SkinSample() : MissionChapterRewardPanelSample(EMissionRewardType.Skin, 2);
