using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>One copy of a mesh in the world, laid out as the graphics card takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshCopy
{
    /// <summary>Where the mesh's own axes and origin lie in the world.</summary>
    public Vector3 X;
    public Vector3 Y;
    public Vector3 Z;
    public Vector3 Origin;

    /// <summary>Multiplies the mesh's colours; eight bits a channel, red lowest.</summary>
    public uint Tint;

    /// <summary>Colour of the outline; its alpha says how far it replaces the one that fits the shape.</summary>
    public uint Outline;

    /// <summary>Width of the outline as a share of the usual one.</summary>
    public float OutlineWidth;

    /// <summary>0 takes the light as it falls, 1 shows the plain colour.</summary>
    public float Glow;

    public void SetPlace(in Matrix4x4 place)
    {
        X = new Vector3(place.M11, place.M12, place.M13);
        Y = new Vector3(place.M21, place.M22, place.M23);
        Z = new Vector3(place.M31, place.M32, place.M33);
        Origin = new Vector3(place.M41, place.M42, place.M43);
    }
}
