using Engine;
using Engine.Motion;

namespace Coilrun.Util;

/// <summary>Which movement belongs to a type.</summary>
public sealed class ClipInfo : Component
{
    public EAnimationClipType Type { get; init; }

    public ClipFile Clips { get; init; } = null!;

    /// <summary>The movement's name in the file.</summary>
    public string State { get; init; } = "";
}
