using Coilrun.Util;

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
}
