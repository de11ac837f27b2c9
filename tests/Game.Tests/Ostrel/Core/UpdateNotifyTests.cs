/*
 * Checks that callers of UpdateNotifyHelper.ShowPopup share one view, yet each gets a single
 * answer through his own callback.
 */
using Engine;
using Engine.UI;
using Ostrel.Core;
using Tamvoro.UpdateNotify.UI;

namespace Game.Tests.Ostrel.Core;

public sealed class UpdateNotifyTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Each_who_asks_gets_one_answer()
    {
        var answers = new List<string>();
        UpdateNotifyHelper.ShowPopup(answer => answers.Add($"first {answer}"));
        // Asking while the popup is open answers the first caller with NotNow; the button then
        // answers only the second.
        UpdateNotifyHelper.ShowPopup(answer => answers.Add($"second {answer}"));
        var view = Assert.Single(_host.FindAll<UpdateNotifyPopupView>());
        Press(view, "BTN_GoUpdate");
        // Hiding after the press must not answer the second caller again.
        view.Hide();
        UpdateNotifyHelper.ShowPopup(answer => answers.Add($"third {answer}"));
        Press(view, "BTN_Close");
        Assert.Equal(["first NotNow", "second Update", "third NotNow"], answers);
    }

    private static void Press(Component view, string button) =>
        view.SceneObject.GetAllInChildren<Button>().First(one => one.Name == button).Click();
}
