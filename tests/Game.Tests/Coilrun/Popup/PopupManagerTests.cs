/*
 * Checks that PopupManager.Clear reaches all open popups, although the list shrinks while they
 * close.
 */
using Coilrun.Popup;
using Engine;

namespace Game.Tests.Coilrun.Popup;

public class PopupManagerTests
{
    [Fact]
    public void Clearing_closes_every_popup_though_each_leaves_the_list()
    {
        using var host = TestHost.Start();
        var popups = Enumerable.Range(0, 3).Select(_ => new SceneObject("Popup")).ToList();
        foreach (var popup in popups)
        {
            popup.Add<Closer>();
            popup.Add<TemporaryPopup>();
        }

        // Adding TemporaryPopup is enough to be on the list; the test registers nothing itself.
        Assert.Equal(3, PopupManager.Instance.Count);
        PopupManager.Instance.Clear();
        Assert.All(popups, popup => Assert.False(popup.ActiveSelf));
        Assert.Null(PopupManager.Instance.LastPopup);
    }

    private sealed class Closer : Component, IClosable
    {
        /// <summary>
        /// Only switches the object off, so the test can still read ActiveSelf after the closing.
        /// </summary>
        public void Close() => SceneObject.SetActive(false);
    }
}
