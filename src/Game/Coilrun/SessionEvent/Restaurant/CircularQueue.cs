namespace Coilrun.SessionEvent.Restaurant;

/// <summary>A ring of things that take turns. What was put in comes out again and again, until something newer takes its place.</summary>
public sealed class CircularQueue<T>(int capacity)
{
    private readonly T?[] _array = new T?[capacity];
    private int _head;
    private int _tail;

    /// <summary>A full ring forgets its oldest thing.</summary>
    public void Enqueue(T item)
    {
        _array[_tail] = item;
        _tail = (_tail + 1) % _array.Length;
    }

    /// <returns>The next thing in turn; none where nothing was put in.</returns>
    public T? Dequeue()
    {
        var item = _array[_head];
        _head = (_head + 1) % _array.Length;
        return item;
    }
}
