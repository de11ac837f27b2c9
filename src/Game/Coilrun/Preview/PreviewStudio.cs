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

    private Texture? _texture;

    public SceneCamera Camera { get; init; } = null!;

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
