using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Coilrun.Field;

/// <summary>The four walls of the arena.</summary>
public sealed class DynamicWall : ExpandingPlace
{
    private const float MAX_EXPAND_SCALE = 3;
    private const float DEFAULT_MAP_SIZE = 400;

    /// <summary>Left, right, top and bottom. Set by the template like the settings below.</summary>
    public IReadOnlyList<Transform> Walls { get; set; } = [];

    public IReadOnlyList<Model> WallRenderers { get; set; } = [];

    public Transform? TopNativeAdsSpawnPoint { get; set; }

    public Transform? BotNativeAdsSpawnPoint { get; set; }

    public Transform? LeftTop { get; set; }

    public Transform? RightBottom { get; set; }

    public float Scale => Transform.LocalScale.X;

    public float MapSizeMax => DEFAULT_MAP_SIZE * MAX_EXPAND_SCALE;

    public Vector3 LeftTopPoint => LeftTop?.Position ?? Vector3.Zero;

    public Vector3 RightBottomPoint => RightBottom?.Position ?? Vector3.Zero;

    /// <summary>Whether a point lies inside the walls; the flag changes nothing, here as below.</summary>
    public bool IsInsideField(Vector3 pos, bool isDebug) => IsInsideField(pos, 0, isDebug);

    /// <summary>Whether a point lies inside the walls, at least so far from each.</summary>
    public bool IsInsideField(Vector3 pos, float offset, bool isDebug) =>
        pos.X >= Walls[0].Position.X + offset && pos.X <= Walls[1].Position.X - offset
        && pos.Z >= Walls[3].Position.Z + offset && pos.Z <= Walls[2].Position.Z - offset;

    /// <summary>How far away the farthest corner is.</summary>
    public float GetFarthestDistance(Vector3 pos)
    {
        float x = Math.Max(pos.X - Walls[0].Position.X, Walls[1].Position.X - pos.X);
        float z = Math.Max(pos.Z - Walls[3].Position.Z, Walls[2].Position.Z - pos.Z);
        return MathF.Sqrt((x * x) + (z * z));
    }

    public Vector3 GetInsideFieldPos() => new(
        Host.Chance.Range(Walls[0].Position.X, Walls[1].Position.X),
        0, Host.Chance.Range(Walls[3].Position.Z, Walls[2].Position.Z));

    public void SetColor(Color color)
    {
        foreach (var renderer in WallRenderers) renderer.Material.Color = color;
    }

    public void Hide() => SceneObject.SetActive(false);
}
