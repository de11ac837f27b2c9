using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Desktop.World;

/// <summary>Memory of the graphics card that is filled anew each frame and only replaced when it gets too small.</summary>
internal sealed unsafe class GpuBuffer<T> : IDisposable
    where T : unmanaged
{
    private uint _id;
    private int _room;

    /// <summary>Fills it and leaves it bound. True when it is another buffer than before, whose layout must be told.</summary>
    public bool Fill(ReadOnlySpan<T> items)
    {
        bool isNew = items.Length > _room;
        if (isNew) Grow(items.Length);
        fixed (T* data = items) Rlgl.UpdateVertexBuffer(_id, data, items.Length * Unsafe.SizeOf<T>(), 0);
        return isNew;
    }

    public void Dispose()
    {
        if (_id != 0) Rlgl.UnloadVertexBuffer(_id);
        _id = 0;
    }

    private void Grow(int count)
    {
        Dispose();
        _room = Math.Max(count, Math.Max(16, _room * 2));
        _id = Rlgl.LoadVertexBuffer(null, _room * Unsafe.SizeOf<T>(), true);
    }
}
