/*
 * Shows the mission road with twelve numbered chapters and the bonus one.
 */
using Coilrun.Mission;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.Mission;

internal sealed class MissionChapterViewSample() : Sample<MissionChapterView>("Mission/MissionChapterView")
{
    /// <summary>
    /// The chapters are built first, and Chapter initialises SkinManager, so GetSkinItems must stay
    /// behind them.
    /// </summary>
    protected override void Fill(MissionChapterView view) => view.Init(new MissionRoadContext(
        [.. Enumerable.Range(1, 12).Select(static number => MissionSamples.Chapter(number)), MissionSamples.Chapter(null)],
        4, SkinManager.Instance.GetSkinItems(ESkinGrade.Common)[0].Thumbnail, static () => { }, static _ => { }));
}
