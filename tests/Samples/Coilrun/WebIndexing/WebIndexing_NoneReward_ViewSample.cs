/*
 * Opens the view without a reward; its first two callbacks hide the view itself.
 */
using Coilrun.WebIndexing;

namespace Samples.Coilrun.WebIndexing;

internal sealed class WebIndexing_NoneReward_ViewSample() : Sample<WebIndexing_NoneReward_View>("WebIndexing/WebIndexing_NoneReward_View")
{
    protected override void Fill(WebIndexing_NoneReward_View view) => view.Init(view.Hide, view.Hide, static () => { });
}
