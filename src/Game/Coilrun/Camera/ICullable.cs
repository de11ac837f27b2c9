using Engine;

namespace Coilrun;

/// <summary>Something whose renderers are switched off while it is far from what the camera shows.</summary>
public interface ICullable
{
    /// <summary>Whose place counts, and who must be active to be checked.</summary>
    Component Owner { get; }

    bool IsCulling { get; set; }

    /// <summary>Told with true when it has just been hidden, with false when it is back.</summary>
    Action<bool>? OnChangeCulling { get; }

    /// <summary>Its place in the list of what is checked, -1 for none.</summary>
    int CullingSlot { get; set; }

    void EnableRenderers(bool isEnabled);
}
