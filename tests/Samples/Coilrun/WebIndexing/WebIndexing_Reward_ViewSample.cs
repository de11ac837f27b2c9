/*
 * Opens the view with a reward of 1000; its first two callbacks hide the view itself.
 */
using Coilrun.WebIndexing;

namespace Samples.Coilrun.WebIndexing;

internal sealed class WebIndexing_Reward_ViewSample() : Sample<WebIndexing_Reward_View>("WebIndexing/WebIndexing_Reward_View")
{
    protected override void Fill(WebIndexing_Reward_View view) => view.Init(view.Hide, view.Hide, static () => { }, 1000);
}
