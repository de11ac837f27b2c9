/*
 * Tests the shared interface parts, countdown, popup and segments, on a running host. Open copies
 * a view from the content and lets it settle, then a test acts on it and moves the clock by hand.
 * Callbacks add to _calls, which shows whether they came exactly once; xUnit makes a new instance
 * for each test, so the count and the host start fresh.
 */
using Engine;
using Engine.UI;
using Ostrel.Ads.Intervals;
using Ostrel.UI;
using Ostrel.Util;

namespace Game.Tests.Ostrel.UI.Kit;

public sealed class KitTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private int _calls;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_countdown_shows_every_second_also_in_a_pause_and_ends_once()
    {
        var countdown = Open<Countdown>("UI/Kit/Countdown");
        // Taken after Open, which itself uses up half a second. The end is on the unscaled clock,
        // because a time scale of 0 stops the other one.
        double end = _host.Clock.UnscaledTime + 2.5;
        _host.Clock.TimeScale = 0;
        countdown.Begin(() => TimeSpan.FromSeconds(end - _host.Clock.UnscaledTime), () => _calls++);
        var shown = new List<string>();
        // 180 frames are 3 seconds, half a second past the end, so a second call would be noticed.
        for (int frame = 0; frame < 180; frame++)
        {
            // Notes a label only when it changes. Parts of a second are cut off, so 2.5 starts as
            // 00:02.
            if (shown.LastOrDefault() != countdown.Label.Value) shown.Add(countdown.Label.Value);
            _host.Step(1 / 60.0);
        }

        Assert.Equal(["00:02", "00:01", "00:00", "Ended"], shown);
        Assert.Equal(1, _calls);
    }

    [Fact]
    public void A_countdown_that_ends_unseen_tells_it_when_it_is_seen_again()
    {
        var countdown = Open<Countdown>("UI/Kit/Countdown");
        double end = _host.Clock.Time + 2;
        countdown.Begin(() => TimeSpan.FromSeconds(end - _host.Clock.Time), () => _calls++);
        countdown.SceneObject.SetActive(false);
        _host.Run(3);
        Assert.Equal(0, _calls);
        countdown.SceneObject.SetActive(true);
        _host.Run(1);
        Assert.Equal(1, _calls);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void A_popup_answers_once_however_it_goes(bool isClosed, bool isRemoved)
    {
        // The cases are closed, closed and then destroyed, and destroyed alone. A click doesn't
        // answer at once, so destroying the view right after it must neither lose the answer nor
        // double it.
        var view = Open<DISWPSampleView>("Ads/DISWPSampleView");
        view.Show(300, () => _calls++);
        if (isClosed) view.SceneObject.GetInChildren<Button>()!.Click();
        if (isRemoved) view.SceneObject.Destroy();
        else Assert.Equal(0, _calls);
        _host.Run(1);
        Assert.Equal(1, _calls);
        Assert.Empty(_host.FindAll<DISWPSampleView>());
    }

    [Fact]
    public void A_pressed_segment_becomes_the_chosen_one()
    {
        var segments = Open<SceneObject>("UI/Samples/Kit").GetInChildren<Segments>()!;
        // Children without a button are left out, so index 2 is the third button, not the third
        // child.
        var buttons = segments.Room.Children.Select(child => child.Get<Button>()).OfType<Button>().ToList();
        buttons[2].Click();
        _host.Run(1);
        Assert.Equal(2, segments.Chosen);
        Assert.Equal(buttons[2].Place.Position, segments.Body.Position);
        Assert.Equal(segments.ChosenText, buttons[2].GetInChildren<Text>()!.Style);
    }

    private T Open<T>(string path)
        where T : class
    {
        var made = _host.Content.Get<SceneObject>(path)!.Copy();
        _host.Run(0.5);
        // T may be the copied object itself or a component somewhere in it.
        return made as T ?? made.GetInChildren<T>()!;
    }
}
