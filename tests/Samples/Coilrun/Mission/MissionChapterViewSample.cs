using Coilrun.Mission;

namespace Samples.Coilrun.Mission;

internal sealed class MissionChapterViewSample() : Sample<MissionChapterView>("Mission/MissionChapterView")
{
    protected override void Fill(MissionChapterView view) => view.Init(
        static () => { }, static _ => { },
        [.. Enumerable.Range(1, 12).Select(static number => MissionSamples.Chapter(number)), MissionSamples.Chapter(null)], 4);
}
