using Engine.UI;

namespace Coilrun.Util;

/// <summary>What a <see cref="Slot"/> holds.</summary>
public interface ISlotContent
{
    /// <summary>True while it slides to another slot.</summary>
    bool Moving { get; set; }

    RectTransform RTF { get; }

    int Index { get; set; }
}
