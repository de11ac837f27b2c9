using System.Numerics;
using Coilrun.FeedShop;
using Coilrun.Profile;
using Engine;
using Engine.Drawing;
using Engine.Overlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Feed;

/// <summary>A look that feed can have.</summary>
public sealed class FeedItem : BehaviourBase, IProfileItem
{
    private Vector3 _defaultAngle;
    private Picture? _thumbnail;
    private Picture? _row;

    /// <summary>All that shows of it, set by the template like the settings below.</summary>
    public IReadOnlyList<Drawable> Renderers { get; set; } = [];

    public Transform? ModelTF { get; set; }

    public SceneObject? Shadow { get; set; }

    /// <summary>For a mixed look: the shapes among which each patch of ground has one.</summary>
    public IReadOnlyList<Mesh> Kinds { get; set; } = [];

    /// <summary>The turns in which it may lie, in degrees.</summary>
    public IReadOnlyList<int> RandomYAngles { get; set; } = [0, 45, 90, 135, 180, 225, 270, 315];

    public Picture Thumbnail => _thumbnail ??= new Picture(Pose);

    public int ID { get; set; }

    public string Identifier { get; set; } = "";

    public EFeedGrade Grade { get; set; }

    public void Init(int id, string identifier, EFeedGrade grade) => (ID, Identifier, Grade) = (id, identifier, grade);

    /// <summary>Lies in another turn than the feed beside it.</summary>
    public void RefreshRandomAngle()
    {
        if (ModelTF is null || RandomYAngles.Count == 0) return;
        int angle = RandomYAngles[Host.Chance.Range(0, RandomYAngles.Count)];
        ModelTF.LocalEuler = _defaultAngle + new Vector3(0, angle, 0);
    }

    public void ShowKindOf(FeedPatch patch) => ShowKind(patch.KindOf(Math.Max(Kinds.Count, 1)));

    /// <summary>One of the kinds of a mixed look, which come again and again.</summary>
    public void ShowKind(int number)
    {
        if (Kinds.Count > 0 && Renderers is [Model model, ..]) model.Mesh = Kinds[number % Kinds.Count];
    }

    /// <summary>Poses for the shop.</summary>
    public void AdaptSkinPreview()
    {
        SetActive_Shadow(false);
        if (ModelTF is null) return;
        ModelTF.LocalPosition = Vector3.Zero;
        ModelTF.LocalRotation = Quaternion.Identity;
    }

    public void SetActive_Shadow(bool active) => Shadow?.SetActive(active);

    public void SetModelLocalRotation(Quaternion rotation)
    {
        if (ModelTF is not null) ModelTF.LocalRotation = rotation;
    }

    public ESkinGrade GetGrade() => Grade is >= EFeedGrade.Common and <= EFeedGrade.Epic ? (ESkinGrade)Grade : ESkinGrade.Unknown;

    public Picture? GetSkinSprite() => Thumbnail;

    public Picture? GetBodySprite() => _row ??= new Picture(PoseInRow);

    public int GetID() => ID;

    public EProfileItemType GetItemType() => EProfileItemType.Feed;

    private Figure? Pose()
    {
        var figure = new Figure();
        foreach (var renderer in Renderers)
            if (renderer is Model { Mesh: { } mesh }) figure.Add(mesh, Vector3.Zero, Quaternion.Identity);
        return figure;
    }

    private Figure? PoseInRow()
    {
        const int Length = 10;
        if (Renderers.OfType<Model>().FirstOrDefault()?.Mesh is not { } mesh) return null;
        var figure = new Figure();
        for (int i = 0; i < Length; i++) figure.Add(mesh, new Vector3(i * mesh.Radius, 0, 0), Quaternion.Identity);
        return figure;
    }

    protected override void OnCreated() => _defaultAngle = ModelTF?.LocalEuler ?? Vector3.Zero;
}
