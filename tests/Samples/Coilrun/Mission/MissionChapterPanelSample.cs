/*
 * Shows one panel class on two prefabs, a numbered chapter and a bonus one.
 */
using Coilrun.Mission;

namespace Samples.Coilrun.Mission;

internal abstract class MissionChapterPanelSampleBase(string path, int? chapter) : Sample<MissionChapterPanel>(path)
{
    protected override void Fill(MissionChapterPanel view) => view.Init(MissionSamples.Chapter(chapter), isCompleted: false, place: 1);
}

/// <summary>
/// 12 % 3 is 0, so the chapter's reward is a box.
/// </summary>
internal sealed class MissionChapterPanelSample() : MissionChapterPanelSampleBase("Mission/MissionChapterPanel", 12);

/// <summary>
/// Null stands for the chapter without a number.
/// </summary>
internal sealed class MissionChapterPanel_BonusSample() : MissionChapterPanelSampleBase("Mission/MissionChapterPanel_Bonus", null);
