/*
 * Keeps its elements in a ring of slots that runs from _head to the one before _tail and goes on
 * at slot 0 after the end of the array. Adding makes room first and then moves one end; removing
 * empties the slot, so the array doesn't hold on to the item. _head equals _tail both when it is
 * empty and when it is full, so _size has to tell which.
 */
namespace Ostrel.Util;

/// <summary>A queue with two ends in one ring, which doubles when it is full. Positions count from the front.</summary>
public sealed class ArrayDeque<T>
{
    private T[] _buffer;
    private int _head;
    /// <summary>
    /// One slot past the last element, where AddLast writes.
    /// </summary>
    private int _tail;
    private int _size;

    public ArrayDeque(int capacity)
    {
        // Doubling a length of 0 would never make room.
        ArgumentOutOfRangeException.ThrowIfLessThan(capacity, 1);
        _buffer = new T[capacity];
    }

    public int Count => _size;

    public T First
    {
        get
        {
            ThrowIfEmpty();
            return _buffer[_head];
        }
        set
        {
            ThrowIfEmpty();
            _buffer[_head] = value;
        }
    }

    public void AddFirst(T item)
    {
        // Has to come before _head is moved, since growing sets it to 0.
        EnsureCapacity();
        _head = Before(_head);
        _buffer[_head] = item;
        _size++;
    }

    public void AddLast(T item)
    {
        EnsureCapacity();
        _buffer[_tail] = item;
        _tail = After(_tail);
        _size++;
    }

    public T RemoveFirst()
    {
        ThrowIfEmpty();
        T item = _buffer[_head];
        _buffer[_head] = default!;
        _head = After(_head);
        _size--;
        return item;
    }

    public T RemoveLast()
    {
        ThrowIfEmpty();
        _tail = Before(_tail);
        T item = _buffer[_tail];
        _buffer[_tail] = default!;
        _size--;
        return item;
    }

    /// <summary>Removes the first element that equals the item; what lies behind it moves up.</summary>
    public bool Remove(T item)
    {
        for (int position = 0, slot = _head; position < _size; position++, slot = After(slot))
        {
            if (!EqualityComparer<T>.Default.Equals(_buffer[slot], item)) continue;
            RemoveAt(slot);
            return true;
        }

        return false;
    }

    public void Clear()
    {
        // Empties the used slots only, and keeps the array at its grown length.
        for (int position = 0, slot = _head; position < _size; position++, slot = After(slot)) _buffer[slot] = default!;
        _head = _tail = _size = 0;
    }

    public T GetElement(int index) => _buffer[SlotOf(index)];

    public void SetElement(int index, T value) => _buffer[SlotOf(index)] = value;

    private void RemoveAt(int slot)
    {
        if (slot == _head)
        {
            RemoveFirst();
            return;
        }

        // Moves each later element up one slot, which leaves the last one twice, and RemoveLast
        // drops the second. A B C D without B becomes A C D D, then A C D.
        for (int next = After(slot); next != _tail; slot = next, next = After(next)) _buffer[slot] = _buffer[next];
        RemoveLast();
    }

    private void EnsureCapacity()
    {
        if (_size < _buffer.Length) return;
        var larger = new T[_buffer.Length * 2];
        // The ring is full here. With _head at 2 of 4, slots 2 and 3 go to 0 and 1, then slots 0
        // and 1 to 2 and 3.
        int untilEnd = _buffer.Length - _head;
        Array.Copy(_buffer, _head, larger, 0, untilEnd);
        Array.Copy(_buffer, 0, larger, untilEnd, _head);
        _buffer = larger;
        _head = 0;
        _tail = _size;
    }

    private int SlotOf(int index)
    {
        // As uint a negative index is huge, so one comparison refuses both sides.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)_size, nameof(index));
        int slot = _head + index;
        // With _head 3, index 2 and 4 slots, 5 becomes slot 1.
        return slot < _buffer.Length ? slot : slot - _buffer.Length;
    }

    private int After(int slot) => slot + 1 == _buffer.Length ? 0 : slot + 1;

    private int Before(int slot) => (slot == 0 ? _buffer.Length : slot) - 1;

    private void ThrowIfEmpty()
    {
        if (_size == 0) throw new InvalidOperationException("Deque is empty");
    }
}
