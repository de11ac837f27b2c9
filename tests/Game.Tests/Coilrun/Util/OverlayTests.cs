using Coilrun.Util;
using Engine;

namespace Game.Tests.Coilrun.Util;

public class OverlayTests
{
    [Fact]
    public void A_notice_calls_back_once_and_goes()
    {
        using var host = TestHost.Start();
        int calls = 0;
        TemporaryViewHelper.ShowSimpleNotifyView(null, "Saved", () => calls++);
        host.Run(1);
        Assert.Single(host.FindAll<SimpleNotifyView>());
        host.Run(2);
        Assert.Equal(1, calls);
        Assert.Empty(host.FindAll<SimpleNotifyView>());
    }

    [Fact]
    public void Without_its_template_an_overlay_still_calls_back()
    {
        using var host = TestHost.StartWithSamples();
        var errors = host.Lines(ELogKind.Error);
        var calls = new List<string>();
        TemporaryViewHelper.ShowFade(fadeIn: true, 1, () => calls.Add("fade"));
        TemporaryViewHelper.ShowFadeInOut(() => calls.Add("covered"), () => calls.Add("open"));
        TemporaryViewHelper.ShowSimpleNotifyView(null, "", () => calls.Add("notice"));
        TemporaryViewHelper.ShowCountDownView(() => calls.Add("count"));
        TemporaryViewHelper.Create_SimpleGauge_Ice(new SceneObject("Snake").Transform, 1, () => false, () => calls.Add("thawed"));
        host.Run(1.1);
        Assert.Equal(["fade", "covered", "open", "notice", "count", "thawed"], calls);
        Assert.Equal(5, errors.Count);
    }
}
