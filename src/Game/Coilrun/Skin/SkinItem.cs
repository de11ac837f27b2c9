using Coilrun.Accessory;
using Coilrun.Profile;
using Engine;
using Engine.Drawing;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Skin;

/// <summary>A skin of the catalogue: everything that it takes to draw a snake in it.</summary>
public sealed class SkinItem : IComparable<SkinItem>, IProfileItem
{
    private readonly Lazy<SkinMeshData?> _meshData;

    public SkinItem(SkinData row)
    {
        var host = Host.Current;
        ID = row.id;
        Name = row.skin_name;
        Grade = (ESkinGrade)row.grade;
        Type = (ESkinType)row.type;
        MaterialName = row.skin_material;
        ColorType = row.ColorType;
        string model = $"Skins/{row.skin_mesh}";
        // Most skins aren't seen in a run.
        _meshData = new Lazy<SkinMeshData?>(() => SkinMeshData.Load(host.Models, model));
        Material = new Material();
        FleshMaterial = new Material { Color = host.Models.ColorsOf(model).TryFind("main", out var main) ? main : Color.White };
        Thumbnail = new Picture(() => SkinFigure.Pose(host.Models, model));
        Portrait = new Picture(() => SkinFigure.Portray(host.Models, model));
        Risen = new Picture(() => SkinFigure.Rise(host.Models, model));
        Ring = new SkinRing(host.Models, model);
        AccessorySet = host.Content.Get<AccessorySet>("Accessory/Acc_" + row.skin_material);
    }

    public int ID { get; }

    /// <summary>A text key.</summary>
    public string Name { get; }

    public ESkinType Type { get; }

    public ESkinGrade Grade { get; }

    public Material? Material { get; }

    /// <summary>For the pieces that a snake in this skin leaves behind.</summary>
    public Material FleshMaterial { get; }

    public Picture Thumbnail { get; }

    /// <summary>The face alone, for players who choose it as their picture.</summary>
    public Picture Portrait { get; }

    /// <summary>Head and neck, upright.</summary>
    public Picture Risen { get; }

    /// <summary>The snake as a clock that runs out.</summary>
    public SkinRing Ring { get; }

    /// <summary>The colour of the snake's effects.</summary>
    public EColorType ColorType { get; }

    public SkinMeshData? MeshData => _meshData.Value;

    public string MaterialName { get; }

    public AccessorySet? AccessorySet { get; }

    public int CompareTo(SkinItem? other) => other is null ? 1 : Grade.CompareTo(other.Grade);

    public ESkinGrade GetGrade() => Grade;

    public Picture? GetSkinSprite() => Portrait;

    public int GetID() => ID;

    public EProfileItemType GetItemType() => EProfileItemType.Skin;
}
