/*
 * Turns a mesh, a material and the object's transform into one MeshCopy in the shot's batch for
 * that mesh. AddTo reads the material afresh on each call and Surround ignores it, so only a new
 * mesh calls for MarkResized.
 */
using System.Numerics;
using Engine.Motion;

namespace Engine.Drawing;

/// <summary>Shows a mesh at its object's place.</summary>
public sealed class Model : Drawable, IColored
{
    // An outline reaches over the shape by less than this, in world units.
    private const float OutlineReach = 0.2f;

    private Mesh? _mesh;
    private Material _material = new();

    public Mesh? Mesh
    {
        get => _mesh;
        set
        {
            _mesh = value;
            MarkResized();
        }
    }

    /// <summary>Its own unless it was given one that others have too.</summary>
    public Material Material
    {
        get => _material;
        set => _material = value;
    }

    Color IColored.Color
    {
        get => _material.Color;
        set => _material.Color = value;
    }

    protected override (Vector3 Center, float Radius) Surround()
    {
        if (_mesh is null) return (Transform.Position, 0);
        var scale = Transform.WorldScale;
        // The largest axis keeps the sphere around a stretched mesh: radius 2 at scale (1, 3, 1)
        // gives 2 * 3 + 0.2 = 6.2.
        float largest = MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        return (Transform.TransformPoint(_mesh.Center), _mesh.Radius * largest + OutlineReach);
    }

    protected internal override void AddTo(Shot shot)
    {
        float cover = _material.Cover;
        if (_mesh is null || cover <= 0) return;
        var place = Transform.LocalToWorld;
        ref var copy = ref ListFor(shot, shot.BatchOf(_mesh), cover).Add();
        copy.SetPlace(place);
        // Cover replaces the colour's own alpha: an opaque material with alpha 0.3 is written with
        // 1.
        copy.Tint = _material.Color.WithAlpha(cover).ToRgba32();
        copy.Outline = _material.OutlineColor.ToRgba32();
        copy.OutlineWidth = _material.OutlineWidth;
        copy.Glow = _material.Glow;
    }

    private FlatList<MeshCopy> ListFor(Shot shot, MeshBatch batch, float cover)
    {
        // Tested before cover, so a see-through model below the ground goes to Behind too.
        if (shot.Surroundings is { } ground && Top < ground.Height) return batch.Behind;
        return cover < 1 ? batch.Faded : batch.Solid;
    }
}
