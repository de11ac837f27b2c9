using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A soft disc on the ground, a shadow or a glow, laid out as the graphics card takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct GroundSpot
{
    public Vector3 Center;

    /// <summary>Half its extent along x and z.</summary>
    public Vector2 Radius;

    /// <summary>How much of the radius the edge takes to fade, 0 to 1.</summary>
    public float Softness;

    /// <summary>Eight bits a channel, red lowest. Of a shadow only the alpha counts.</summary>
    public uint Color;
}
