using Coilrun.Skin;
using Engine;
using Engine.Content;
using Engine.Drawing;

namespace Coilrun.Accessory;

/// <summary>Shows a recipe on the model of its object, in the colours of the skin with which it is worn.</summary>
public sealed class AccessoryLook : Component
{
    /// <summary>As in "Accessories/Star".</summary>
    [Names("model")]
    public string Recipe { get; init; } = "";

    public void Wear(SkinLook look)
    {
        if (Get<Model>() is { } model) model.Mesh = look.Dye(Host.Models, Recipe);
    }
}
