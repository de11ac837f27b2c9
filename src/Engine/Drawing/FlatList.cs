namespace Engine.Drawing;

/// <summary>Plain values in one array that is kept from frame to frame and handed on whole.</summary>
public sealed class FlatList<T>
    where T : unmanaged
{
    private T[] _items = new T[16];

    public int Count { get; private set; }

    public ReadOnlySpan<T> Items => _items.AsSpan(0, Count);

    /// <summary>Room for one more value. It still holds what lay there in an earlier frame: set all of it.</summary>
    public ref T Add() => ref Add(1)[0];

    /// <summary>Room for several values, to be set like that of <see cref="Add()"/>.</summary>
    public Span<T> Add(int count)
    {
        int first = Count;
        Count += count;
        if (Count > _items.Length) Array.Resize(ref _items, Math.Max(Count, _items.Length * 2));
        return _items.AsSpan(first, count);
    }

    /// <summary>Keeps only so many, from the start.</summary>
    public void Cut(int count) => Count = count;

    public void Clear() => Count = 0;
}
