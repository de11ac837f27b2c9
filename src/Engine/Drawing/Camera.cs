using System.Numerics;

namespace Engine.Drawing;

/// <summary>Shows the world on the screen or in a texture. It looks along its own +z; a disabled one draws nothing.</summary>
public sealed class Camera : Component
{
    public const int AllLayers = -1;

    public bool IsOrthographic { get; set; } = true;

    /// <summary>Half the height that an orthographic camera sees, in world units.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>The vertical one of a perspective camera, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>The layers it shows, one bit each.</summary>
    public int CullingMask { get; set; } = AllLayers;

    /// <summary>Higher ones draw later, over the others.</summary>
    public int Order { get; set; }

    /// <summary>The texture it draws into; none is the screen. What draws into textures comes first.</summary>
    public Texture? Target { get; set; }

    /// <summary>Nothing nearer is drawn. What lies behind an orthographic camera has a distance below 0.</summary>
    public float NearClipPlane { get; set; } = float.NegativeInfinity;

    /// <summary>Nothing further away is drawn.</summary>
    public float FarClipPlane { get; set; } = float.PositiveInfinity;

    /// <summary>What fills its picture first.</summary>
    public EClearFlags ClearFlags { get; set; }

    public Color Background { get; set; } = Color.Black;

    public float Aspect => Target is { } target ? (float)target.Width / target.Height : Screen.Aspect;

    public Lens Lens => (IsOrthographic
        ? Lens.Orthographic(Transform.Position, Transform.Rotation, OrthographicSize, Aspect)
        : Lens.Perspective(Transform.Position, Transform.Rotation, FieldOfView, Aspect)) with { Near = NearClipPlane, Far = FarClipPlane };

    private Vector3 PixelSize => new(Target?.Width ?? Screen.Width, Target?.Height ?? Screen.Height, 1);

    /// <summary>x and y from 0 to 1 inside the picture, from its lower left; z is the distance ahead.</summary>
    public Vector3 WorldToViewportPoint(Vector3 world) => Lens.ToViewport(world);

    public Vector3 ViewportToWorldPoint(Vector3 viewport) => Lens.ToWorld(viewport);

    /// <summary>The same in pixels of the screen or of the target texture.</summary>
    public Vector3 WorldToScreenPoint(Vector3 world) => Lens.ToViewport(world) * PixelSize;

    public Vector3 ScreenToWorldPoint(Vector3 screen) => Lens.ToWorld(screen / PixelSize);

    protected override void OnEnabled() => Host.Scenery.Add(this);

    protected override void OnDisabled() => Host.Scenery.Remove(this);

    internal bool ComesBefore(Camera other) =>
        Target is null == other.Target is null ? Order < other.Order : Target is not null;

    internal void Open(Shot shot, List<GroundPlane> grounds)
    {
        shot.Begin(Lens, CullingMask, Target);
        for (int i = grounds.Count - 1; i >= 0 && shot.Surroundings is null; i--)
            if ((CullingMask & (1 << grounds[i].SceneObject.Layer)) != 0) shot.Surroundings = grounds[i].Surroundings;
        shot.Background = ClearFlags switch
        {
            EClearFlags.Skybox => shot.Surroundings?.Sky ?? Background,
            EClearFlags.SolidColor => Background,
            _ => null,
        };
    }
}
