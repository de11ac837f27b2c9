using Engine.Drawing;

namespace Coilrun;

/// <summary>Something with several renderers that is hidden off camera.</summary>
public interface ICullableObjects : ICullable
{
    IReadOnlyList<Drawable> Renderers { get; }

    void ICullable.EnableRenderers(bool isEnabled)
    {
        for (int i = 0; i < Renderers.Count; i++) Renderers[i].Enabled = isEnabled;
    }
}
