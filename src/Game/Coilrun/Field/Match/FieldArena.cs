using System.Numerics;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The place where a match is played, as large as it is by now, with all that stands on it.</summary>
/// <param name="parent">Under which the ground hangs.</param>
/// <param name="getMapScale">How large it is by now, compared with its smallest size.</param>
public sealed class FieldArena(
    Transform parent,
    FieldConfig config,
    DynamicWall wall,
    FieldBossPath bossPath,
    FieldSpawner spawner,
    FieldSnakes snakes,
    Func<float> getMapScale)
{
    private const string PATH_FIELD_CLOUD = "Field/FieldObject/FieldCloud";

    private ObstacleGroup? _obstacleGroup;

    public DynamicWall Wall => wall;

    public FieldBossPath BossPath => bossPath;

    public FieldSpawner Spawner => spawner;

    public FieldGround? Ground { get; private set; }

    /// <summary>Around an arena whose growth is new to the player.</summary>
    public FieldCloud? Cloud { get; private set; }

    public float MapScale => getMapScale();

    /// <summary>How hard its obstacles are; 0 without any.</summary>
    public int ObstacleLevel => _obstacleGroup?.Level ?? 0;

    /// <summary>Far from the walls, where nobody comes back.</summary>
    public bool IsInsideFieldMinOffset(Vector3 pos, bool isDebug) =>
        wall.IsInsideField(pos, config.ENEMY_SPAWN_OFFSET_MIN * MapScale, isDebug);

    /// <summary>Not right at a wall.</summary>
    public bool IsInsideFieldMaxOffset(Vector3 pos, bool isDebug) =>
        wall.IsInsideField(pos, config.ENEMY_SPAWN_OFFSET_MAX * MapScale, isDebug);

    public bool IsOverlapObstacle(Vector3 pos) => _obstacleGroup?.IsOverlap(pos) ?? false;

    /// <summary>Whether something may lie there; the flag changes nothing.</summary>
    public bool IsEnablePos(Vector3 pos, bool isDebug) => !IsOverlapObstacle(pos) && wall.IsInsideField(pos, isDebug);

    public void SetFieldGround(int stage)
    {
        Ground = FieldGroundManager.Instance.CreateFieldGround(stage, parent);
        if (Ground is null) return;
        wall.SetColor(Ground.WallColor);
        snakes.SetNameFont(Ground);
    }

    /// <summary>Lets the ground of one stage turn into that of the next.</summary>
    public void PromoteFieldGround(int preStage, int nextStage, Action doneCallback)
    {
        ObjectUtil.SafeDestroy(Ground);
        var before = FieldGroundManager.Instance.CreateFieldGround(preStage, parent);
        before?.ApplyExpandField(Vector3.Zero, MapScale);
        before?.Activate(false, () => ObjectUtil.SafeDestroy(before));
        SetFieldGround(nextStage);
        Ground?.ApplyExpandField(Vector3.Zero, MapScale);
        if (Ground is not { } next)
        {
            doneCallback();
            return;
        }

        before?.TurnInto(next);
        next.Activate(true, () =>
        {
            next.Rise();
            doneCallback();
        });
    }

    public void SpreadCloud()
    {
        Cloud = ObjectUtil.LoadAndInstantiate<FieldCloud>(PATH_FIELD_CLOUD, parent);
        if (Ground?.Cloud is { } cloud) Cloud?.Spread(cloud);
    }

    /// <summary>Chooses the obstacles of a match. Often there are none.</summary>
    /// <param name="isHeld">Whether they stand still.</param>
    public void CreateObstacles(Func<bool> isHeld)
    {
        if (Ground is null || ObstacleConceptData.GetData(Ground.Type) is not { } row) return;
        _obstacleGroup = ObstacleManager.Instance.TryCreateObstacleGroup(
            row.ObstacleConcept, isHeld, GetPlayerScaleOnGround, Ground.Transform);
        // Grass would grow through what lies flat on the ground.
        if (_obstacleGroup is not null) Ground.Scenery?.Get<FieldScenery>()?.Clear(_obstacleGroup.MayCover);
    }

    /// <summary>Makes all of it larger at once, by that factor.</summary>
    public void ApplyExpandField(float ratio)
    {
        foreach (var place in (IEnumerable<FieldExpander.IExpanderable?>)[wall, Ground, bossPath, spawner, Cloud])
            place?.ApplyExpandField(Vector3.Zero, ratio);
    }

    /// <summary>Leaves nothing but a wide ground, for a duel.</summary>
    public void Clear()
    {
        wall.Hide();
        _obstacleGroup?.SceneObject.SetActive(false);
        Cloud?.SceneObject.SetActive(false);
        FieldItemPool.Instance.ReturnAll();
        spawner.Clear();
        Ground?.OpenWide();
    }

    // Obstacles stand on the ground and grow with it.
    private Vector3 GetPlayerScaleOnGround() => snakes.Player.BaseStat.Scale / (Ground?.Transform.LocalScale.X ?? 1);
}
