using System.Collections;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core;

namespace Ostrel.Util.TestLab;

/// <summary>
/// Measures frame rate and memory while the game plays by itself. Nothing in the game starts it: whoever does calls
/// <see cref="StartTestLab"/>, and sets <see cref="IsRunning"/> when there is something to measure.
/// </summary>
public sealed partial class TestLabManager : Component
{
    private const float SecondsPerScenario = 10 * 60;
    private const float ShortestRun = 5 * 60; // seconds
    private const float ReportInterval = 60; // seconds

    public static TestLabManager Instance
    {
        get
        {
            var manager = Host.Current.Get<Holder>().Manager;
            return manager.IsGone() ? new SceneObject(nameof(TestLabManager)).Add<TestLabManager>() : manager;
        }
    }

    /// <summary>A test run is set up: no ad may come in its way.</summary>
    public bool IsInitialized { get; set; }

    /// <summary>What is to be measured has begun.</summary>
    public bool IsRunning { get; set; }

    /// <summary>Tells whether a test run is set up, and developers when none is.</summary>
    public bool Initialize()
    {
        if (!IsInitialized && BuildSetting.IS_DEV) Host.Log.Info($"[TestLab] IsInitialized : {IsInitialized}");
        return IsInitialized;
    }

    /// <inheritdoc cref="RunPlayModeTests"/>
    public void StartTestLab(string outPath, int scenarioNumber)
    {
        IsInitialized = true;
        StartRoutine(RunPlayModeTests(outPath, scenarioNumber));
    }

    /// <summary>Ends the game when it is done.</summary>
    /// <param name="outPath">The file that gets the last report; empty for none.</param>
    /// <param name="scenarioNumber">Ten minutes each, but five at least.</param>
    public IEnumerator RunPlayModeTests(string outPath, int scenarioNumber)
    {
        float duration = Math.Max(scenarioNumber * SecondsPerScenario, ShortestRun);
        Host.Log.Info($"[TestLab] Test started - Scenario: {scenarioNumber}, Duration: {duration}s");
        while (!Loader.IsDone) yield return null;
        double sinceStartup = Host.Clock.RealTime;
        while (!IsRunning) yield return null;
        var graphs = new TestGraphs(static () => (Environment.WorkingSet, GC.GetTotalMemory(forceFullCollection: false)));
        double lastReport = 0;
        while (graphs.Elapsed < duration)
        {
            graphs.AddFrame(Host.Clock.UnscaledDeltaTime);
            if (graphs.Elapsed - lastReport >= ReportInterval && graphs.Elapsed < duration)
            {
                yield return Co_Send(MakeReport(graphs, sinceStartup));
                lastReport = graphs.Elapsed;
            }

            yield return null;
        }

        var last = MakeReport(graphs, sinceStartup) with { Completed = true, DurationSeconds = duration };
        yield return Co_Send(last);
        Save(last, outPath);
        Host.Log.Info("[TestLab] Test completed successfully.");
        Host.Quit();
    }

    protected override void OnCreated()
    {
        var holder = Host.Get<Holder>();
        if (holder.Manager.IsGone())
        {
            holder.Manager = this;
            SceneObject.KeepAcrossScenes();
        }
        else
        {
            SceneObject.Destroy();
        }
    }

    private sealed class Holder
    {
        public TestLabManager? Manager { get; set; }
    }
}
