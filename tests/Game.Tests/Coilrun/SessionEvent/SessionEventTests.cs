/*
 * Leads the sample event through its life: closed, open, joined, completed. OpenEvent takes its
 * opening condition from the test and lets it reach the model, whose state is saved in the data
 * folder. Starting several hosts on one folder therefore stands for several starts of the game.
 * Further tests cover damaged files, a folder that can't be written, and callbacks that must come
 * although the event is gone.
 */
using Coilrun.SessionEvent;
using Coilrun.SessionEvent.Sample;
using Coilrun.SessionEvent.Sample.UI;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Core;

namespace Game.Tests.Coilrun.SessionEvent;

/// <summary>What every event of one day relies on, shown by the sample.</summary>
public sealed class SessionEventTests : IDisposable
{
    private const double Tick = 0.6; // seconds, a little more than from one look at the condition to the next

    private readonly string _folder = Directory.CreateTempSubdirectory("event-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void An_event_opens_is_joined_and_ends_once_over_several_starts()
    {
        bool isOpen = false;
        int closings = 0;
        using (var host = Start())
        {
            // The condition reads the local variable anew at each look, so the test can open the
            // event later just by setting it.
            var sample = new OpenEvent(() => isOpen);
            var button = sample.TryGetButton(new SceneObject("Column", place: new RectTransform()).Transform, static () => true)!;
            // While the event is closed the offer calls back at once, and a press on the button
            // opens no view.
            sample.AutoOffer(() => closings++);
            Press(button.GO, "BTN_Click");
            Assert.Equal((false, 1, 0), (sample.IsVisible(), closings, host.FindAll<SampleView>().Count));

            isOpen = true;
            host.Run(Tick);
            Assert.Equal((true, TimeSpan.FromDays(1)), (sample.IsVisible(), sample.Course.EndDate - sample.Course.StartDate));
            sample.AutoOffer(() => closings++);
            // The lobby still waits for its own offer when the player opens the popup once more.
            Press(button.GO, "BTN_Click");
            var view = Assert.Single(host.FindAll<SampleView>());
            // Joining leaves the view open, so the lobby's callback is still owed. It comes once
            // after the close, although the view was asked for twice.
            Press(view.SceneObject, "BTN_Join");
            Assert.Equal((true, 1), (sample.IsJoined(), closings));
            Press(view.SceneObject, "BTN_Close");
            host.Run(1);
            Assert.Equal((2, false), (closings, view.IsActiveAndEnabled));
        }

        using (Start())
        {
            var sample = new OpenEvent(static () => true);
            // The joined state comes from the folder. Joining again is refused, and completing
            // succeeds the first time only.
            Assert.Equal((true, false), (sample.IsJoined(), sample.Course.TryJoin()));
            Assert.Equal((true, false), (sample.Course.TryComplete(), sample.Course.TryComplete()));
        }

        using var later = Start();
        var last = new OpenEvent(static () => true);
        later.Run(Tick);
        // The condition is still true, yet a completed event must not open again.
        Assert.Equal(EEventState.Completed, last.Course.CurrentState);
    }

    [Theory]
    [InlineData("7")]
    [InlineData("-1")]
    [InlineData("soon")]
    public void An_event_with_a_damaged_file_begins_anew(string state)
    {
        using var host = Start();
        // Numbers parse as an enum even when no state has them, so 7 and -1 need a check of their
        // own beside the unknown word. The start date is readable but goes with the rest.
        FileSaveUtil.Save("model_sample", $$"""{"CurrentState":"{{state}}", "StartDate":"2026/01/01 00:00:00"}""", true, true);
        var errors = host.Lines(ELogKind.Error);
        var sample = new OpenEvent(static () => false);
        // Counted after loading, which may complain about the file. Three seconds of running must
        // not add an error to that.
        int known = errors.Count;
        host.Run(3);
        Assert.Equal((EEventState.Inactive, DateTime.MinValue, known), (sample.Course.CurrentState, sample.Course.StartDate, errors.Count));
    }

    [Fact]
    public void What_could_not_be_saved_is_said()
    {
        string file = Path.Combine(_folder, "file");
        File.WriteAllText(file, "");
        // The data folder would lie below a plain file, so it can't be created and saving has to
        // fail.
        using var host = Start(Path.Combine(file, "data"));
        Assert.False(new OpenEvent(static () => false).Course.TrySaveData());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_waits_for_a_view_is_told_when_it_goes_with_its_event(bool isGoneBefore)
    {
        using var host = Start();
        var sample = new OpenEvent(static () => true);
        int closings = 0;
        if (isGoneBefore) sample.Deinitialize();
        sample.AutoOffer(() => closings++);
        // If the event was gone before, this second call must not call back again; if not, it is
        // what takes the view away and calls back. Either way the count is one.
        sample.Deinitialize();
        Assert.Equal((1, 0), (closings, host.FindAll<SampleView>().Count));
    }

    /// <summary>
    /// Single also fails when two buttons share the name, so a press can't reach the wrong one
    /// unnoticed.
    /// </summary>
    private static void Press(SceneObject view, string button) =>
        view.GetAllInChildren<Button>().Single(one => one.Name == button).Click();

    private Host Start(string? folder = null)
    {
        var host = new Host(new HostOptions { FailuresStop = true, DataFolder = folder ?? _folder }).WithTables();
        SensoryFeedbackManager.Instance.Init();
        new SceneObject(nameof(App)).Add<App>();
        return host;
    }

    private sealed class OpenEvent(Func<bool> checkOpenCondition) : SampleEventManager(checkOpenCondition)
    {
        public SampleEventModel Course => Model;
    }
}
