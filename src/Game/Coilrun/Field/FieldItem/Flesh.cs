using System.Numerics;
using Engine.Drawing;

namespace Coilrun.Field;

/// <summary>What is left where a snake lost a part, in that snake's colour.</summary>
public sealed class Flesh : FieldItem
{
    /// <summary>Set by the template.</summary>
    public Model? Model { get; set; }

    public void Init(Vector3 worldPosition, Vector3 localScale, Material? material)
    {
        Transform.Position = worldPosition;
        Transform.LocalScale = localScale;
        if (Model is not null && material is not null) Model.Material = material;
    }
}
