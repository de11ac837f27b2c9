using Engine;
using Engine.Content;
using Engine.Drawing;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Shows a recipe on the model of its object, in the colours of the theme in which the obstacle stands.</summary>
public sealed class ObstacleLook : Component
{
    private const string PATH_COLORS = "Concepts";

    /// <summary>As in "Obstacles/Bumper".</summary>
    [Names("model")]
    public string Recipe { get; init; } = "";

    public void Wear(EObstacleConcept concept)
    {
        if (Get<Model>() is { } model) model.Mesh = Host.Models.FindInColorsOf(Recipe, $"{PATH_COLORS}/{concept}");
    }

    protected override void OnCreated() => Wear(EObstacleConcept.Common);
}
