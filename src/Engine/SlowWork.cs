using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Work that no frame may wait for, such as writing to a disk. It is done in its order on another thread, which has no current host.
/// </summary>
public sealed class SlowWork(Log log) : IThreadPoolWorkItem
{
    private readonly Lock _turn = new();
    private readonly ConcurrentQueue<Action> _waiting = new();
    private bool _isCalled;

    public void Do(Action work)
    {
        _waiting.Enqueue(work);
        if (!Interlocked.Exchange(ref _isCalled, true))
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    /// <summary>Comes back when all that was asked for is done.</summary>
    public void Finish()
    {
        lock (_turn)
        {
            // Before the work is taken: whoever asks for more from now on calls again.
            Volatile.Write(ref _isCalled, false);
            while (_waiting.TryDequeue(out var work)) Try(work);
        }
    }

    void IThreadPoolWorkItem.Execute() => Finish();

    private void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e)
        {
            log.Error($"[Engine.SlowWork] {e}");
        }
    }
}
