using System.Numerics;

namespace Engine.Drawing;

/// <summary>Still things that stand close together, such as a wood. They are found, drawn and hidden as one.</summary>
public sealed class ModelGroup : Drawable
{
    private readonly List<Kind> _kinds = [];
    private readonly FlatList<GroundSpot> _shadows = new();
    private float _top;

    /// <param name="mesh">What stands there.</param>
    /// <param name="place">Where, seen from the group's object.</param>
    /// <param name="scale">Its size.</param>
    /// <param name="turn">About the upright axis, in degrees.</param>
    /// <param name="shadow">Radius of the soft shadow below it, times its size; 0 is none.</param>
    public void Add(Mesh mesh, Vector3 place, float scale, float turn, float shadow)
    {
        var kind = _kinds.Find(kind => kind.Mesh == mesh);
        if (kind is null) _kinds.Add(kind = new Kind(mesh));
        kind.Things.Add(new Thing(
            Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Space.FromEuler(0, turn, 0)) * Matrix4x4.CreateTranslation(place),
            scale, shadow * scale));
        MarkResized();
    }

    /// <summary>Takes away what stands at some places, given in the world.</summary>
    public void Remove(Predicate<Vector3> isCleared)
    {
        int removed = _kinds.Sum(kind => kind.Things.RemoveAll(thing => isCleared(Transform.TransformPoint(thing.Place.Translation))));
        if (removed == 0) return;
        _kinds.RemoveAll(static kind => kind.Things.Count == 0);
        MarkResized();
    }

    protected override (Vector3 Center, float Radius) Surround()
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        _shadows.Clear();
        foreach (var kind in _kinds)
        {
            kind.Copies.Clear();
            foreach (var thing in kind.Things)
            {
                var (middle, radius) = Put(kind, thing);
                (low, high) = (Vector3.Min(low, middle - new Vector3(radius)), Vector3.Max(high, middle + new Vector3(radius)));
            }
        }

        _top = high.Y;
        return _kinds.Count == 0 ? (Transform.Position, 0) : ((low + high) / 2, (high - low).Length() / 2);
    }

    protected internal override void AddTo(Shot shot)
    {
        foreach (var kind in _kinds)
        {
            var batch = shot.BatchOf(kind.Mesh);
            var list = shot.Surroundings is { } near && _top < near.Height ? batch.Behind : batch.Solid;
            kind.Copies.Items.CopyTo(list.Add(kind.Copies.Count));
        }

        if (shot.Surroundings is not { } ground) return;
        var spots = shot.Shadows.Add(_shadows.Count);
        _shadows.Items.CopyTo(spots);
        foreach (ref var spot in spots) spot.Center.Y = ground.Height;
    }

    private (Vector3 Middle, float Radius) Put(Kind kind, in Thing thing)
    {
        var place = thing.Place * Transform.LocalToWorld;
        float size = Transform.WorldScale.X;
        ref var copy = ref kind.Copies.Add();
        copy = new MeshCopy { Tint = Color.White.ToRgba32(), Outline = Color.Clear.ToRgba32(), OutlineWidth = 1 };
        copy.SetPlace(place);
        if (thing.Shadow > 0) _shadows.Add() = BlobShadow.Spot(place.Translation, thing.Shadow * size, strength: 1);
        return (Vector3.Transform(kind.Mesh.Center, place), kind.Mesh.Radius * thing.Scale * size);
    }

    private readonly record struct Thing(Matrix4x4 Place, float Scale, float Shadow);

    private sealed class Kind(Mesh mesh)
    {
        public Mesh Mesh { get; } = mesh;

        public List<Thing> Things { get; } = [];

        /// <summary>The same things as they are drawn.</summary>
        public FlatList<MeshCopy> Copies { get; } = new();
    }
}
