using Coilrun.Accessory;
using Coilrun.Profile;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Skin;

/// <summary>A skin of the catalogue: everything that it takes to draw a snake in it.</summary>
public sealed class SkinItem : IComparable<SkinItem>, IProfileItem
{
    // Most skins aren't seen in a run.
    private readonly Lazy<SkinMeshData?> _meshData;
    private readonly Lazy<AccessorySet?> _accessorySet;
    private readonly Lazy<Material> _fleshMaterial;

    public SkinItem(SkinData row)
    {
        var host = Host.Current;
        ID = row.id;
        Name = row.skin_name;
        Grade = (ESkinGrade)row.grade;
        Type = (ESkinType)row.type;
        MaterialName = row.skin_material;
        ColorType = row.ColorType;
        var look = Look = new SkinLook(row.skin_mesh, row.skin_material);
        _meshData = new Lazy<SkinMeshData?>(() => SkinMeshData.Load(host.Models, look));
        _accessorySet = new Lazy<AccessorySet?>(() => host.Content.Get<AccessorySet>("Accessory/Acc_" + row.skin_material));
        _fleshMaterial = new Lazy<Material>(() => new Material { Color = look.MainColor(host.Models) });
        Material = new Material();
        Thumbnail = new Picture(() => SkinFigure.Pose(host.Models, look));
        Portrait = new Picture(() => SkinFigure.Portray(host.Models, look));
        Risen = new Picture(() => SkinFigure.Rise(host.Models, look));
        Trunk = new Picture(() => SkinFigure.Stretch(host.Models, look));
        Ring = new SkinRing(host.Models, look);
    }

    public int ID { get; }

    /// <summary>A text key.</summary>
    public string Name { get; }

    public ESkinType Type { get; }

    public ESkinGrade Grade { get; }

    /// <summary>Its shape and colouring.</summary>
    public SkinLook Look { get; }

    public Material? Material { get; }

    /// <summary>For the pieces that a snake in this skin leaves behind.</summary>
    public Material FleshMaterial => _fleshMaterial.Value;

    public Picture Thumbnail { get; }

    /// <summary>The face alone, for players who choose it as their picture.</summary>
    public Picture Portrait { get; }

    /// <summary>Head and neck, upright.</summary>
    public Picture Risen { get; }

    /// <summary>The body without its head, stretched out to the right.</summary>
    public Picture Trunk { get; }

    /// <summary>The snake as a clock that runs out.</summary>
    public SkinRing Ring { get; }

    /// <summary>The colour of the snake's effects.</summary>
    public EColorType ColorType { get; }

    public SkinMeshData? MeshData => _meshData.Value;

    /// <summary>The name of its colouring, by which accessories and reports know it.</summary>
    public string MaterialName { get; }

    public AccessorySet? AccessorySet => _accessorySet.Value;

    /// <summary>Puts it on models that show a snake.</summary>
    /// <param name="bodies">From the neck to the tail.</param>
    /// <param name="transformationLevel">The snake's form.</param>
    public void Dress(Model head, SnakeEyes? eyes, IReadOnlyList<Model> bodies, int transformationLevel)
    {
        if (MeshData is not { } meshes) return;
        Wear(head, meshes.GetMesh(EPartType.Head, transformationLevel));
        if (eyes is not null) eyes.SkinEyeMesh = meshes.Eye;
        if (head.Mesh is { } face) eyes?.Fit(face);
        for (int i = 0; i < bodies.Count; i++)
        {
            var type = i == bodies.Count - 1 ? EPartType.Tail : EPartType.Body;
            Wear(bodies[i], meshes.GetMesh(type, transformationLevel, i + 1));
        }

        void Wear(Model model, Mesh? mesh)
        {
            model.Mesh = mesh;
            if (Material is not null) model.Material = Material;
        }
    }

    public int CompareTo(SkinItem? other) => other is null ? 1 : Grade.CompareTo(other.Grade);

    public ESkinGrade GetGrade() => Grade;

    public Picture? GetSkinSprite() => Portrait;

    public Picture? GetBodySprite() => Trunk;

    public int GetID() => ID;

    public EProfileItemType GetItemType() => EProfileItemType.Skin;
}
