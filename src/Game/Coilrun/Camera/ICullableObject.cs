using Engine.Drawing;

namespace Coilrun;

/// <summary>Something with one renderer that is hidden off camera.</summary>
public interface ICullableObject : ICullable
{
    Drawable? Renderer { get; }

    void ICullable.EnableRenderers(bool isEnabled)
    {
        if (Renderer is { } renderer) renderer.Enabled = isEnabled;
    }
}
