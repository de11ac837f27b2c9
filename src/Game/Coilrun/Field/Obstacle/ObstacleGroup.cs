using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>All obstacles of a match, in a layout made by hand.</summary>
public sealed class ObstacleGroup : BehaviourBase
{
    private const double EffectAreaActivateInterval = 15; // seconds

    private readonly HashSet<Obstacle_EffectArea> _activatedSet = [];
    private IReadOnlyList<ObstacleBase> _obstacleList = [];

    /// <summary>From 1, the higher the harder. Set by the template.</summary>
    public int Level { get; init; }

    /// <summary>Those of its children unless the template names them.</summary>
    public IReadOnlyList<ObstacleSpawnInfo> SpawnInfoArr { get; set; } = [];

    public void Init(IReadOnlyList<ObstacleBase> obstacleList, Func<bool>? isPaused)
    {
        _obstacleList = obstacleList;
        ActivateObstacles(obstacleList, isPaused);
    }

    /// <summary>Whether any obstacle stands at a place.</summary>
    public bool IsOverlap(Vector3 pos)
    {
        foreach (var obstacle in _obstacleList)
            if (obstacle.IsOverlap(pos)) return true;
        return false;
    }

    /// <summary>Whether any obstacle may come to cover a place as the match goes on.</summary>
    public bool MayCover(Vector3 pos)
    {
        foreach (var slot in SpawnInfoArr)
        {
            // All but walls grow with the player.
            const float Grown = 2.5f;
            var distance = Vector3.Abs(pos - slot.TF.Position);
            var half = slot.Size * (ObstacleBase.BASE_UNIT_LENGTH / 2 * (slot.Type == EObstacleType.Wall ? 1 : Grown) * slot.TF.WorldScale.X);
            if (distance.X < half.X && distance.Z < half.Y) return true;
        }

        return false;
    }

    protected override void OnCreated()
    {
        if (SpawnInfoArr.Count == 0) SpawnInfoArr = [.. SceneObject.GetAllInChildren<ObstacleSpawnInfo>()];
        if (SpawnInfoArr.Count == 0) Host.Log.Error($"{Name}에 스폰 정보가 없습니다.");
    }

    private void ActivateObstacles(IReadOnlyList<ObstacleBase> obstacleList, Func<bool>? isPaused)
    {
        var areas = obstacleList.OfType<Obstacle_EffectArea>()
            .GroupBy(area => area.State, (_, ofState) => ofState.ToArray())
            .ToArray();
        if (areas.Length > 0) StartRoutine(Co_ActivateEffectArea(areas, isPaused));
        // Each leads to the next one, the last to the first, a lone one to itself.
        var holes = obstacleList.OfType<Obstacle_WormHole>().ToArray();
        for (int i = 0; i < holes.Length; i++) holes[i].Connect(holes[(i + 1) % holes.Length]);
    }

    // One area of each kind is on at a time; after a while another one takes its turn.
    private IEnumerator Co_ActivateEffectArea(Obstacle_EffectArea[][] areas, Func<bool>? isPaused)
    {
        while (true)
        {
            yield return CoroutineUtil.WaitWhile(isPaused);
            foreach (var ofState in areas) TakeTurns(ofState);
            yield return Wait.Seconds(EffectAreaActivateInterval);
        }
    }

    private void TakeTurns(Obstacle_EffectArea[] ofState)
    {
        int chosen = 0;
        if (ofState.Length > 1)
        {
            var picker = new WeightedRandomPicker<int>();
            for (int i = 0; i < ofState.Length; i++)
                if (!_activatedSet.Contains(ofState[i])) picker.Add(i, 1);
            chosen = picker.RandomPick();
        }

        for (int i = 0; i < ofState.Length; i++)
        {
            ofState[i].Activate(i == chosen);
            if (i == chosen) _activatedSet.Add(ofState[i]);
            else _activatedSet.Remove(ofState[i]);
        }
    }
}
