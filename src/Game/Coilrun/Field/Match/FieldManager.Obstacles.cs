using System.Numerics;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>The obstacles of a match.</summary>
public sealed partial class FieldManager
{
    private ObstacleGroup? _obstacleGroup;

    private int ObstacleLevel => _obstacleGroup?.Level ?? 0;

    private void CreateObstacles()
    {
        if (_fieldGround is null || ObstacleConceptData.GetData(_fieldGround.Type) is not { } row) return;
        _obstacleGroup = ObstacleManager.Instance.TryCreateObstacleGroup(
            row.ObstacleConcept, () => IsPaused || IsExpanding, GetPlayerScaleOnGround, _fieldGround.Transform);
        // Grass would grow through what lies flat on the ground.
        if (_obstacleGroup is not null) _fieldGround.Scenery?.Get<FieldScenery>()?.Clear(_obstacleGroup.MayCover);
    }

    // They stand on the ground and grow with it.
    private Vector3 GetPlayerScaleOnGround() => Player.BaseStat.Scale / (_fieldGround?.Transform.LocalScale.X ?? 1);

    private void HideObstacles() => _obstacleGroup?.SceneObject.SetActive(false);

    private bool IsOverlapObstacle(Vector3 pos) => _obstacleGroup?.IsOverlap(pos) ?? false;

    private bool IsEnablePos(Vector3 pos, bool isDebug) => !IsOverlapObstacle(pos) && IsInsideField(pos, isDebug);
}
