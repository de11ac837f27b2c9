/*
 * Builds the prefab path from the reward type, which the chapter number has to match.
 */
using Coilrun.Mission;
using Engine.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Mission;

/// <summary>
/// Chapter derives its own type from the number, so a mismatch would put another reward's picture
/// on this prefab.
/// </summary>
internal abstract class MissionChapterRewardPanelSample(EMissionRewardType type, int chapter)
    : Sample<MissionChapterRewardPanel>($"Mission/MissionChapterRewardPanel_{type}")
{
    protected override void Fill(MissionChapterRewardPanel view) => view.Init(MissionSamples.Chapter(chapter), (RectTransform)view.Transform);
}
