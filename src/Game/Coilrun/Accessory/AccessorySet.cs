using Engine;

namespace Coilrun.Accessory;

/// <summary>What a snake in a skin wears on its parts.</summary>
public sealed class AccessorySet : Component
{
    public AccessoryItem? HeadAcc { get; set; }

    /// <summary>Repeated along the body.</summary>
    public IReadOnlyList<AccessoryItem> BodyAccList { get; set; } = [];

    public AccessoryItem? TailAcc { get; set; }
}
