/*
 * Tests the overlays of TemporaryViewHelper: that a notice goes by itself, that a fading screen no
 * longer blocks presses, and that callbacks come even when no template can be loaded. The
 * callbacks matter because callers continue their own work in them.
 */
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Drawing;
using Engine.UI;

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
    public void What_lies_behind_a_screen_that_fades_can_be_pressed_at_once()
    {
        using var host = TestHost.Start();
        int presses = 0;
        var behind = Cover("Behind", 1);
        behind.Add<Button>().Clicked += _ => presses++;
        var screen = Cover("Screen", 2).Add<Box>();
        new SceneObject("Ground", screen.Transform, place: new RectTransform { Width = 720, Height = 1280 }).Add<Box>().Fill = Color.Black;
        host.Run(0.1);
        // The screen has order 2 and the button order 1, so the press ends at the screen.
        Press();
        Assert.Equal(0, presses);

        TemporaryViewHelper.FadeAway(screen);
        // The screen itself goes at once. Its ground outlives it for the length of the fade, and
        // must let presses through meanwhile.
        Assert.True(screen.IsGone());
        Assert.Equal(2, host.FindAll<Box>().Count); // the button, and the ground that fades
        host.Run(0.05);
        Press();
        Assert.Equal(1, presses);
        host.Run(0.5);
        Assert.Single(host.FindAll<Box>());

        static SceneObject Cover(string name, int order)
        {
            var place = new AreaTransform();
            var cover = new SceneObject(name, place: place);
            place.Order = order;
            return cover;
        }

        // Press and release both come before the next step, so a single step has to make a click
        // of them.
        void Press()
        {
            var middle = new Vector2(Screen.Width / 2f, Screen.Height / 2f);
            host.Pointer.Press(middle);
            host.Pointer.Release(middle);
            host.Run(0.05);
        }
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
        // Six callbacks come from five calls, in the order of the calls, since ShowFadeInOut has
        // one for the covered and one for the open screen. Errors are counted by call, hence five.
        Assert.Equal(["fade", "covered", "open", "notice", "count", "thawed"], calls);
        Assert.Equal(5, errors.Count);
    }
}
