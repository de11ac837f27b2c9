using System.Numerics;
using Engine;

namespace Ostrel.Util;

/// <summary>Keeps made items for reuse. The item that came back last goes out first.</summary>
public abstract class PoolBase<T> : IPoolBase
    where T : class
{
    public const int Limit = 2147483591;

    private const int SmallestStorage = 4;

    private readonly HashSet<T> _actives = [];
    private readonly List<T> _inactives = [];
    private readonly Func<T, T?> _generator;
    private readonly Action<T> _terminator;

    protected PoolBase(T origin, Func<T, T?> generator, Action<T> terminator, int capacity)
    {
        Origin = origin;
        _generator = generator ?? throw new ArgumentNullException(nameof(generator), "PoolBase : generator is null");
        _terminator = terminator ?? throw new ArgumentNullException(nameof(terminator), "PoolBase : terminator is null");
        Resize(capacity);
        Prepare(capacity);
    }

    /// <summary>The pattern from which new items are made.</summary>
    public T Origin { get; }

    /// <summary>The most items, handed out and waiting, that the pool will make.</summary>
    public int Capacity { get; private set; }

    public int Count => ActiveCount + InactiveCount;

    public int ActiveCount => _actives.Count;

    public int InactiveCount => _inactives.Count;

    public int AvailableCount => Capacity - ActiveCount;

    public int EmptyCount => Capacity - Count;

    public static bool IsTrueNull(T? item) => item is null;

    /// <summary>The smallest power of two that holds so many items, 4 at least.</summary>
    public static int GetOptimalCapacity(int count) => count switch
    {
        <= SmallestStorage => SmallestStorage,
        > 1 << 30 => Limit,
        _ => (int)BitOperations.RoundUpToPowerOf2((uint)count),
    };

    /// <summary>An item for use. A full pool grows by one, or gives none when it must not grow.</summary>
    public T? Get(bool increaseCapacity = true)
    {
        T? item;
        if (_inactives.Count > 0)
        {
            item = _inactives[^1];
            _inactives.RemoveAt(_inactives.Count - 1);
        }
        else
        {
            if (increaseCapacity && EmptyCount < 1) Resize(Capacity + 1);
            item = EmptyCount > 0 ? Make() : null;
            if (item is null) return null;
        }

        _actives.Add(item);
        OnGet(item);
        (item as IPoolObject)?.OnGet();
        return item;
    }

    /// <summary>Takes an item back. What isn't out of this pool is ignored.</summary>
    public void Return(T? item)
    {
        if (item is null || !_actives.Remove(item)) return;
        TellReturn(item);
        _inactives.Add(item);
    }

    public void ReturnAll()
    {
        var returned = CloneActives();
        foreach (var item in returned) TellReturn(item);
        _inactives.AddRange(returned);
        _actives.Clear();
    }

    /// <summary>Ends one item for good, wherever it is.</summary>
    public void Terminate(T? item)
    {
        if (item is null) return;
        if (_actives.Remove(item)) TellReturn(item);
        else if (!_inactives.Remove(item)) return;
        End(item);
    }

    public virtual void Clear(bool trimExcess = false)
    {
        foreach (var item in CloneActives())
        {
            TellReturn(item);
            End(item);
        }

        _actives.Clear();
        foreach (var item in CloneInactives()) End(item);
        _inactives.Clear();
        if (trimExcess) TrimExcess();
    }

    /// <summary>Makes so many items ahead of their use.</summary>
    public void Prepare(int count, bool increaseCapacity = true)
    {
        if (count <= 0) return;
        if (increaseCapacity && EmptyCount < count) Resize(Capacity + count);
        if (EmptyCount < count) return;
        if (_inactives.Capacity < _inactives.Count + count) _inactives.Capacity = GetOptimalCapacity(_inactives.Count + count);
        for (int i = 0; i < count; i++)
        {
            if (Make() is not { } item) continue;
            TellReturn(item);
            _inactives.Add(item);
        }
    }

    /// <summary>Changes how many items there may be; shrinking ends waiting items, never ones in use.</summary>
    public virtual void Resize(int capacity, bool trimExcess = false)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(capacity);
        if (capacity == Capacity || capacity < ActiveCount) return;
        if (capacity > Limit)
        {
            Host.Current.Log.Info($"Resize : capacity greater than Limit({capacity}/{Limit})");
            return;
        }

        int shrunkBy = Capacity - capacity;
        Capacity = capacity;
        if (shrunkBy <= 0) return;
        EndLastInactives(Math.Min(shrunkBy - ActiveCount, InactiveCount));
        if (trimExcess) TrimExcess();
    }

    public void TrimExcess()
    {
        _actives.TrimExcess();
        _inactives.Capacity = GetOptimalCapacity(_inactives.Count);
    }

    public bool Contains(T item) => _actives.Contains(item) || _inactives.Contains(item);

    /// <summary>Orders the waiting items; the last one goes out first.</summary>
    public void SortInactives(Comparison<T> comparison) => _inactives.Sort(comparison);

    /// <summary>The items in use; nothing may be taken or returned while they are walked.</summary>
    public IEnumerable<T> GetActives() => _actives;

    public IEnumerable<T> GetInactives() => _inactives;

    public T[] CloneActives() => [.. _actives];

    public T[] CloneInactives() => [.. _inactives];

    bool IPoolBase.Contains(object item) => Contains((T)item);

    void IPoolBase.Return(object item) => Return((T)item);

    void IPoolBase.Terminate(object item) => Terminate((T)item);

    protected virtual void OnGenerate(T item)
    {
    }

    protected virtual void OnGet(T item)
    {
    }

    protected virtual void OnReturn(T item)
    {
    }

    protected virtual void OnTerminate(T item)
    {
    }

    private T? Make()
    {
        T? item = null;
        try
        {
            item = _generator(Origin);
            if (item is null) return null;
            if (item is IPoolObject pooled) pooled.OwnPool = this;
            OnGenerate(item);
            (item as IPoolObject)?.OnGenerate();
            return item;
        }
        catch (Exception e)
        {
            Host.Current.Log.Error($"[Ostrel.Util.PoolBase.Make] {e}");
            if (item is not null) End(item);
            return null;
        }
    }

    private void TellReturn(T item)
    {
        OnReturn(item);
        (item as IPoolObject)?.OnReturn();
    }

    private void EndLastInactives(int count)
    {
        for (; count > 0; count--)
        {
            var item = _inactives[^1];
            _inactives.RemoveAt(_inactives.Count - 1);
            End(item);
        }
    }

    // The item must go even when its own farewell fails.
    private void End(T item)
    {
        Try(() =>
        {
            OnTerminate(item);
            (item as IPoolObject)?.OnTerminate();
        });
        if (item is IPoolObject pooled) pooled.OwnPool = null;
        Try(() => _terminator(item));
    }

    private static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            Host.Current.Log.Error($"[Ostrel.Util.PoolBase.Terminate] {e}");
        }
    }
}
