using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>One corner of a mesh, laid out as the graphics card takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshVertex
{
    public Vector3 Position;
    public Vector3 Normal;

    /// <summary>Eight bits a channel, red lowest; what would be alpha is the gloss.</summary>
    public uint ColorAndGloss;

    /// <summary>How far the outline is pushed out here, as a share of its usual width. 0 on the shape itself.</summary>
    public float Line;

    /// <summary>0 takes the light as it falls, 1 shows the plain colour.</summary>
    public float Glow;
}
