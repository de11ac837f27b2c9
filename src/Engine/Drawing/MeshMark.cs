using System.Numerics;

namespace Engine.Drawing;

/// <summary>A named place on a mesh where something else is put on.</summary>
public readonly record struct MeshMark(string Name, Vector3 Position, Quaternion Rotation, float Size);
