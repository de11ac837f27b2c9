using System.Numerics;
using Coilrun.Field;
using Coilrun.Skin;
using Engine.Drawing;

namespace Coilrun.Snake;

/// <summary>What a match hands to each of its snakes.</summary>
public sealed class BaseContext(
    FieldConfig fieldConfig,
    string name,
    float speed,
    SkinItem? skinItem,
    Func<int> getScaleLevelMax,
    Action<Vector3, Vector3, Material?> spawnFlesh,
    Action<string> onDie,
    Func<Vector3, bool, bool> isInsideField,
    Func<bool> isClosed)
{
    public FieldConfig FieldConfig { get; } = fieldConfig;

    public string Name { get; } = name;

    public float Speed { get; } = speed;

    public SkinItem? SkinItem { get; } = skinItem;

    /// <summary>The most growth steps that the map lets a snake show now.</summary>
    public Func<int> GetScaleLevelMax { get; } = getScaleLevelMax;

    /// <summary>Drops something to eat where a part was lost: place, size, material.</summary>
    public Action<Vector3, Vector3, Material?> SpawnFlesh { get; private set; } = spawnFlesh;

    /// <summary>Tells the match that the snake died, with the killer's name.</summary>
    public Action<string> OnDie { get; } = onDie;

    /// <summary>Whether a point lies inside the walls; the flag changes nothing.</summary>
    public Func<Vector3, bool, bool> IsInsideField { get; } = isInsideField;

    /// <summary>Whether the match is over, so that nobody grows any more.</summary>
    public Func<bool> IsClosed { get; } = isClosed;

    public void ChangeSpawnFlesh(Action<Vector3, Vector3, Material?> spawnFlesh) => SpawnFlesh = spawnFlesh;
}
