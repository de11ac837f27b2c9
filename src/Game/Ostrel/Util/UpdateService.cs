using System.Collections;
using Engine;

namespace Ostrel.Util;

/// <summary>Runs jobs that belong to no scene: each takes a step when it is added and one every frame from then on.</summary>
public sealed class UpdateService : SingletonBase<UpdateService>
{
    private readonly Dictionary<int, Routine> _jobs = [];
    private Runner? _runner;
    private int _lastId;

    /// <summary>Its number. The callback gets it too, once the job has run to its end.</summary>
    public int AddJob(IEnumerator job, Action<int>? doneCallback = null)
    {
        if (job is null) throw new ArgumentNullException(nameof(job), "UpdateService : job is null");
        if (_runner.IsGone())
        {
            _runner = new SceneObject("UpdateService").Add<Runner>();
            _runner.SceneObject.KeepAcrossScenes();
        }

        int id = ++_lastId;
        if (_runner.StartRoutine(Co_Run(id, job, doneCallback)) is { IsOver: false } running) _jobs[id] = running;
        return id;
    }

    public bool ContainsJob(int id) => _jobs.TryGetValue(id, out var job) && !job.IsOver;

    /// <summary>Ends a job without its callback. False when it didn't run any more.</summary>
    public bool RemoveJob(int id)
    {
        bool runs = ContainsJob(id);
        if (_jobs.Remove(id, out var job)) job.Stop();
        return runs;
    }

    private IEnumerator Co_Run(int id, IEnumerator job, Action<int>? doneCallback)
    {
        yield return job;
        _jobs.Remove(id);
        doneCallback?.Invoke(id);
    }

    private sealed class Runner : Component;
}
