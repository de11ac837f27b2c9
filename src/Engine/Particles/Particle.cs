using System.Numerics;

namespace Engine.Particles;

/// <summary>One living particle. Place and movement count in its object or in the world, as its recipe says.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public Color Color;
    public float Age;
    public float Life;
    public float Size;
    public float Turn;
    public float Spin;
}
