using Engine;

namespace Ostrel.Util.SimpleTF;

/// <summary>Makes the place, turn and scale of its object a pose that others are moved to.</summary>
public sealed class SimpleTransformInfo : Component
{
    public string Key { get; set; } = "";
}
