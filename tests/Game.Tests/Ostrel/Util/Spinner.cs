using Engine;

namespace Game.Tests.Ostrel.Util;

/// <summary>What the sample templates hold.</summary>
internal sealed class Spinner : Component
{
    public float Speed { get; init; }
}
