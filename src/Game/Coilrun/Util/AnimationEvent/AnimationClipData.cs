using Engine;

namespace Coilrun.Util;

/// <summary>The movements whose events code asks for by their type.</summary>
public sealed class AnimationClipData : Component
{
    public IReadOnlyList<ClipInfo> ClipInfoList { get; init; } = [];
}
