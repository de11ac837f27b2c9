/*
 * Checks a SideButton through IOpenButton: how often its callback comes, and from when on the
 * button inside takes clicks.
 */
using Coilrun;
using Coilrun.Lobby;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Util;

namespace Game.Tests.Coilrun.Lobby;

public sealed class SideButtonTests : IDisposable
{
    private readonly Host _host = TestHost.Start().WithTables();

    public void Dispose() => _host.Dispose();

    /// <summary>The lobby plays one button after the other and waits for each call.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Opening_calls_back_exactly_once(bool hasApp, bool isGone)
    {
        if (hasApp) new SceneObject(nameof(App)).Add<App>();
        var button = Make();
        int calls = 0;
        // The count is read without a step of the host in between, so an immediate opening has to
        // call back before Open returns.
        button.Open(immediate: true, () => calls++);
        Assert.Equal(1, calls);
        button.Open(immediate: false, () => calls++);
        // The button goes away while its opening is still under way; the callback must come all
        // the same, or calls would stay at 1.
        if (isGone) button.GO.Destroy();
        _host.Run(3);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void It_can_be_pressed_only_when_the_animation_is_over()
    {
        var button = Make();
        var body = button.GO.GetInChildren<Button>()!;
        int presses = 0;
        body.Clicked += _ => presses++;
        button.BeforeOpen();
        body.Click();
        Assert.Equal(0, presses);
        button.AfterOpen();
        body.Click();
        Assert.Equal(1, presses);
    }

    private static IOpenButton Make() => ObjectUtil.OpenView<SideButton>("UI/Kit/SideButton")!;
}
