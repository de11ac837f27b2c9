/*
 * Opens the samples one after another on a single host and lets the first view that reports ready
 * play itself. FindReady runs the game until such a view appears, and Clear removes all but the
 * App before the next sample. Faults are gathered across samples, so one run names all the views
 * that failed.
 */
using Coilrun.Util;
using Engine;
using Ostrel.AutoPlay;
using Ostrel.Core;
using Ostrel.Localize;
using Samples;

namespace Game.Tests.Screens;

/// <summary>Lets every screen be played by a player who waits for its answer for ever.</summary>
public sealed class SelfPlayTests : IDisposable
{
    private const double LongestOpening = 6; // seconds
    private const double LongestAct = 3;

    private readonly Host _host = TestHost.Start().WithTables();
    private readonly SceneObject _app;

    public SelfPlayTests()
    {
        FontManager.Instance.Init();
        SensoryFeedbackManager.Instance.Init();
        _app = new SceneObject(nameof(App));
        _app.Add<App>();
    }

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_was_ready_answers_once(bool isTakenAway)
    {
        var faults = new List<string>();
        int played = 0;
        foreach (var sample in Sample.All())
        {
            sample.Open();
            if (FindReady() is { } view)
            {
                played++;
                int answers = 0;
                string name = view.GetType().Name;
                view.AutoPlay(() => answers++);
                // Taken away before any time passes, the view still owes its one answer.
                if (isTakenAway) Clear();
                _host.Run(LongestAct);
                if (answers != 1) faults.Add($"{name} answered {answers} times");
            }

            Clear();
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
        // Without this, samples that never get ready would pass unnoticed.
        Assert.NotEqual(0, played);
    }

    private IAutoPlayable? FindReady()
    {
        // Moves on in steps of 0.2 s. A sample without an active view ends the search at once
        // instead of costing the full 6 s.
        for (double end = _host.Clock.Time + LongestOpening; _host.Clock.Time < end; _host.Run(0.2))
        {
            var views = _host.FindAll<IAutoPlayable>().FindAll(static view => view.IsActive());
            if (views.Count == 0) return null;
            if (views.Find(static view => view.IsReady()) is { } ready) return ready;
        }

        return null;
    }

    private void Clear()
    {
        foreach (var root in _host.Roots.ToArray())
            if (root.SceneObject != _app) root.SceneObject.Destroy();
    }
}
