using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>One of four corners of a flat picture in the world, laid out as the graphics card takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct QuadCorner
{
    public Vector3 Position;

    /// <summary>
    /// Place in the texture, 0 to 1 from its top left. Without a texture the quad is a soft round dot: -1 to 1 from edge to edge.
    /// </summary>
    public Vector2 Uv;

    /// <summary>Eight bits a channel, red lowest, alpha multiplied in. With an alpha of 0 it only adds light.</summary>
    public uint Color;
}
