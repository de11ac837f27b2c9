using System.Numerics;
using Engine;
using Engine.Drawing;
using Ostrel.Util;
using SceneCamera = Engine.Drawing.Camera;

namespace Coilrun.Preview;

/// <summary>
/// A place far from every arena, where a camera films something for a picture on the canvas. It lives and shows with the view that
/// holds it: hidden it costs nothing.
/// </summary>
public sealed class PreviewStudio : BehaviourBase
{
    private const int Side = 1024; // pixels
    private const float FarAway = 20_000; // beyond the largest arena
    private const float Distance = 100; // from one studio to the next
    private const int Places = 50;

    private const float Edge = 0.25f; // units around a snake, for its outline and what sways

    private Texture? _texture;
    private (Vector3 Place, float Size)? _usual; // of the camera

    public SceneCamera Camera { get; init; } = null!;

    /// <summary>The share of the picture's upper half that a snake may fill. A title hangs over the rest.</summary>
    public float Ceiling { get; init; } = 1;

    /// <summary>What the camera sees. It films from the first time that somebody asks.</summary>
    public Texture RT
    {
        get
        {
            if (_texture is not null) return _texture;
            Camera.Target = _texture = new Texture(Side, Side);
            Camera.Enabled = true;
            return _texture;
        }
    }

    /// <summary>
    /// Puts what has no layer of its own on the one that the camera sees. Anything else there is in the world could be the ground of
    /// an arena, which has no end.
    /// </summary>
    public static void TakeIn(Transform item)
    {
        if (item.SceneObject.Layer == 0) item.SceneObject.Layer = ObjectLayer.Preview;
        foreach (var child in item.Children) TakeIn(child);
    }

    /// <summary>Lets the camera step back from a snake that would be cut off.</summary>
    public void FitCamera()
    {
        var usual = _usual ??= (Camera.Transform.LocalPosition, Camera.OrthographicSize);
        Camera.Transform.LocalPosition = usual.Place;
        var lens = Camera.Lens;
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var point in PointsOf(this))
        {
            var way = point - lens.Position;
            var seen = new Vector2(Vector3.Dot(way, lens.Right), Vector3.Dot(way, lens.Up));
            (low, high) = (Vector2.Min(low, seen), Vector2.Max(high, seen));
        }

        if (low.X > high.X) return;
        (Camera.OrthographicSize, var aside) = PreviewRules.Frame(low - new Vector2(Edge), high + new Vector2(Edge), usual.Size, Ceiling);
        Camera.Transform.Position += (lens.Right * aside.X) + (lens.Up * aside.Y);
    }

    /// <summary>All corners of the models that something consists of, in the world.</summary>
    internal static IEnumerable<Vector3> PointsOf(Component item)
    {
        foreach (var model in item.SceneObject.GetAllInChildren<Model>())
        {
            var place = model.Transform.LocalToWorld;
            foreach (var vertex in model.Mesh?.Vertices ?? []) yield return Vector3.Transform(vertex.Position, place);
        }
    }

    public void Release()
    {
        Camera.Enabled = false;
        Camera.Target = null;
        _texture?.Release();
        _texture = null;
    }

    protected override void OnCreated()
    {
        Transform.StandsAlone = true;
        Transform.LocalPosition = new Vector3(FarAway + (Distance * Host.Get<Counter>().Next()), 0, 0);
        TakeIn(Transform);
    }

    protected override void OnDestroyed() => Release();

    private sealed class Counter
    {
        private int _count;

        public int Next() => _count++ % Places;
    }
}
