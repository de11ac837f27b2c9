/*
 * Builds the obstacles of a match in three steps: a level for the player's stage and attempt, a
 * group of that level, and an obstacle for each slot of the group. Init loads the spawn rows and
 * the templates and has to run first. The first TryCreateObstacleGroup draws the level and hands
 * it to the second, which draws the group and hands it to CreateObstacleGroup. Null means a match
 * without obstacles, so callers have to expect it.
 */
using System.Numerics;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Knows all obstacles, and chooses which of them a match has.</summary>
public sealed class ObstacleManager : SingletonBase<ObstacleManager>
{
    private const string PATH_OBSTACLE_GROUP = "Field/Obstacle/Group";
    private const string PATH_OBSTACLE_BASE = "Field/Obstacle/Base";

    private static readonly LogClassPrinter Printer = new("ObstacleManager", "AAAAAA");

    /// <summary>
    /// By theme. An obstacle without a theme of its own is in every list.
    /// </summary>
    private Dictionary<EObstacleConcept, List<ObstacleBase>> _obstacleDict = [];
    private Dictionary<int, List<ObstacleGroup>> _groupDict = [];
    private ObstacleSpawnData[]? _spawnData;
    private bool _spawnObstacle;

    public void Init()
    {
        // The rows double as the mark that loading is done, so a second call changes nothing, not
        // even the remote switch.
        if (_spawnData is not null) return;
        _spawnData = DataBase.GetValues<ObstacleSpawnData>(DataBase.TYPE_BY.ID);
        var content = Host.Current.Content;
        _groupDict = content.GetAll<ObstacleGroup>(PATH_OBSTACLE_GROUP)
            .GroupBy(group => group.Level)
            .ToDictionary(level => level.Key, level => level.ToList());
        var obstacles = content.GetAll<ObstacleBase>(PATH_OBSTACLE_BASE);
        // Every theme gets an entry, if need be an empty one. After Init a lack of obstacles
        // therefore shows as no fitting template, not as a missing key.
        _obstacleDict = Enum.GetValues<EObstacleConcept>()
            .ToDictionary(concept => concept, concept => obstacles.Where(one => one.Stands(concept)).ToList());
        _spawnObstacle = RemoteConfig.AB_OBSTACLE.RemoteConfigAsInt() == 1;
        Printer.Log("Init", $"ObstacleManager 초기화 완료, 지형지물 활성화 여부 : {_spawnObstacle}");
    }

    /// <summary>The obstacles for this try of the player's stage. Often there are none.</summary>
    public ObstacleGroup? TryCreateObstacleGroup(
        EObstacleConcept obstacleConcept, Func<bool> isPaused, Func<Vector3> getPlayerScale, Transform parentTF)
    {
        Log($"{obstacleConcept}컨셉의 지형지물 생성 호출");
        // Also false before Init, so an early call ends here.
        if (!_spawnObstacle)
        {
            Log("지형지물 활성화 되지 않았습니다.");
            return null;
        }

        var stage = UserDataManager.Stage;
        var rows = FindRows(stage.StageNumber, stage.StageAttempt);
        if (rows.Count == 0)
        {
            Log("지형지물 스폰 데이터가 없습니다.");
            return null;
        }

        // Rows compete by weight: with prob 30 and 10 the first should come up about three times
        // in four. No pick gives level 0, which the next method turns down.
        var picker = new WeightedRandomPicker<ObstacleSpawnData>();
        foreach (var row in rows) picker.Add(row, row.prob);
        int level = picker.RandomPick()?.obstacle_level ?? 0;
        return TryCreateObstacleGroup(obstacleConcept, level, isPaused, getPlayerScale, parentTF);
    }

    public ObstacleGroup? TryCreateObstacleGroup(
        EObstacleConcept obstacleConcept,
        int obstacleLevel,
        Func<bool> isPaused,
        Func<Vector3> getPlayerScale,
        Transform parentTF)
    {
        if (obstacleLevel <= 0)
        {
            Log("obstacleLevel이 0이하여서 생성을 취소합니다.");
            return null;
        }

        if (!_groupDict.TryGetValue(obstacleLevel, out var groups))
        {
            Log($"{obstacleLevel}레벨에 해당하는 지형지물 그룹이 없습니다.");
            return null;
        }

        // Grouping makes no empty lists, so there is at least one to draw from.
        var picked = groups[Host.Current.Chance.Range(0, groups.Count)];
        Log($"{obstacleConcept}컨셉의 {obstacleLevel}레벨에 해당하는 지형지물 그룹을 생성합니다.");
        return CreateObstacleGroup(picked, obstacleConcept, isPaused, getPlayerScale, parentTF);
    }

    public ObstacleGroup? CreateObstacleGroup(
        ObstacleGroup pickedGroup,
        EObstacleConcept obstacleConcept,
        Func<bool> isPaused,
        Func<Vector3> getPlayerScale,
        Transform parentTF)
    {
        if (ObjectUtil.Instantiate(pickedGroup, parentTF) is not { } group) return null;
        var obstacles = new List<ObstacleBase>();
        // These are the slots of the new copy, not of the template, so what is made for them hangs
        // under this group.
        foreach (var slot in group.SpawnInfoArr)
        {
            if (TryCreateObstacle(obstacleConcept, slot) is not { } obstacle) continue;
            // Has to come before the group's Init, which links the worm holes and starts the turns
            // of the effect areas.
            obstacle.Init(isPaused, getPlayerScale);
            obstacles.Add(obstacle);
        }

        // Gets only what was really made. The group's IsOverlap therefore ignores empty slots,
        // while its MayCover goes by all of them.
        group.Init(obstacles, isPaused);
        return group;
    }

    /// <summary>Fills a slot with something of exactly its kind and size. A slot that nothing fits stays empty.</summary>
    public ObstacleBase? TryCreateObstacle(EObstacleConcept obstacleConcept, ObstacleSpawnInfo spawnInfo)
    {
        if (!_obstacleDict.TryGetValue(obstacleConcept, out var ofConcept))
        {
            Log($"{obstacleConcept}컨셉에 해당하는 지형지물이 없습니다.");
            return null;
        }

        // Size has to match in both directions: a slot of 2 by 1 doesn't take an obstacle of 1 by
        // 2.
        var fitting = ofConcept.FindAll(one => one.Type == spawnInfo.Type && one.Size == spawnInfo.Size);
        if (fitting.Count == 0)
        {
            Log($"{obstacleConcept}컨셉의 {spawnInfo.Type}타입 {spawnInfo.Size}사이즈에 해당하는 지형지물이 없습니다.");
            return null;
        }

        var obstacle = ObjectUtil.Instantiate(fitting[Host.Current.Chance.Range(0, fitting.Count)], spawnInfo.TF);
        // Looks put on the common colours when they are created, so the theme has to follow
        // afterwards.
        obstacle?.Wear(obstacleConcept);
        return obstacle;
    }

    private IReadOnlyList<ObstacleSpawnData> FindRows(int stage, int attempt)
    {
        // The rows found may belong to another stage or attempt than asked for. The first row
        // alone decides what is logged about that.
        var rows = ObstacleSpawnRules.Find(_spawnData ?? [], stage, attempt);
        if (rows.Count == 0) return rows;
        if (rows[0].stage != stage) Log($"{stage}스테이지에 맞는 데이터가 없어 {rows[0].stage}스테이지 데이터를 사용합니다.");
        if (rows[0].stage_attempt != attempt)
            Log($"{attempt}스테이지 시도횟수에 맞는 데이터가 없어 {rows[0].stage_attempt}스테이지 시도횟수 데이터를 사용합니다.");
        return rows;
    }

    private static void Log(string text) => Printer.Log("TryCreateObstacleGroup", text);
}
