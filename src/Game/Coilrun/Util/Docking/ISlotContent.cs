using Engine.UI;

namespace Coilrun.Util;

/// <summary>What a <see cref="Slot"/> holds.</summary>
public interface ISlotContent
{
    /// <summary>It slides.</summary>
    bool Moving { get; set; }

    RectTransform RTF { get; }

    int Index { get; set; }
}
