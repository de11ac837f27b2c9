using Engine;

namespace Coilrun.Field;

/// <summary>The way outside the walls on which the boss waits for its time.</summary>
public sealed class FieldBossPath : ExpandingPlace
{
    /// <summary>Set by the template.</summary>
    public IReadOnlyList<Transform> PathPoints { get; set; } = [];
}
