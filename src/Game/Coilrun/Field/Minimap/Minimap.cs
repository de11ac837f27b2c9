using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The player's surroundings from above, with a mark over every snake, as a picture on the canvas.</summary>
public sealed class Minimap : Component
{
    private const int Side = 256; // pixels
    private const float Reach = 2; // times what the match's own camera sees

    private static readonly Vector3 PointPlace = new(0, 3, 0);
    private static readonly Vector3 CameraPlace = new(0, 10, 0);
    private static readonly Quaternion Down = Space.FromEuler(90, 0, 0);

    private readonly List<SceneObject> _points = [];
    private Texture? _renderTexture;

    /// <summary>The mark over the player. Set by the template like the settings below.</summary>
    public Transform PlayerPointRes { get; init; } = null!;

    public Transform EnemyPointRes { get; init; } = null!;

    /// <summary>Films nothing until it hangs over the player.</summary>
    public Camera RenderCamera { get; init; } = null!;

    public RawImage RawImage { get; init; } = null!;

    /// <param name="fieldSnakes">All of a match. Without the player among them there is nothing to look down on.</param>
    public void Init(IReadOnlyList<IFieldSnake>? fieldSnakes)
    {
        if (fieldSnakes is null)
        {
            Host.Log.Error("fieldSnakes is null");
            return;
        }

        foreach (var snake in fieldSnakes)
        {
            bool isPlayer = snake.Type == ESnakeType.Player;
            AddPoint(isPlayer ? PlayerPointRes : EnemyPointRes, snake.BaseInfo.HeadTF);
            if (isPlayer) LookDownOn(snake.BaseInfo.HeadTF);
        }
    }

    public void Release() => ObjectUtil.SafeDestroy(this);

    protected override void Update()
    {
        if (RenderCamera.IsGone()) return;
        RenderCamera.OrthographicSize = Reach * CameraManager.Instance.OrthographicSize;
        // As on the screen, wherever the head turns.
        RenderCamera.Transform.Rotation = Down;
    }

    // What hangs at the snakes would outlive the map.
    protected override void OnDestroyed()
    {
        foreach (var point in _points) point.Destroy();
        ObjectUtil.SafeDestroy(RenderCamera);
        _renderTexture?.Release();
    }

    private void AddPoint(Transform template, Transform headTF)
    {
        if (ObjectUtil.Instantiate(template, headTF, PointPlace) is not { } point) return;
        point.SceneObject.SetActive(true);
        _points.Add(point.SceneObject);
    }

    private void LookDownOn(Transform headTF)
    {
        var eye = RenderCamera.Transform;
        eye.SetParent(headTF, keepWorldPlace: false);
        eye.LocalPosition = CameraPlace;
        RawImage.Texture = RenderCamera.Target = _renderTexture = new Texture(Side, Side);
        RenderCamera.Enabled = true;
    }
}
