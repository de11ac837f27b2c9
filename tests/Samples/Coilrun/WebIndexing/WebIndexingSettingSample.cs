using Coilrun.Setting;
using Samples.Coilrun.Setting;

namespace Samples.Coilrun.WebIndexing;

/// <summary>The settings of somebody who could take part.</summary>
internal sealed class WebIndexingSettingSample : SettingViewSample
{
    protected override void Fill(SettingView view)
    {
        base.Fill(view);
        view.ShowWebIndexing(static () => true, static done => done(), static done => done());
    }
}
