using Coilrun.Snake;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Everything of a match that grows with its map.</summary>
/// <param name="Cloud">Only while growing is still new to the player.</param>
/// <param name="StageType">Chooses the colour in which it grows.</param>
public sealed record GrowingArena(
    PlayerSnake Player,
    BossSnake? Boss,
    IReadOnlyList<EnemySnake> Enemies,
    DynamicWall Wall,
    FieldGround? Ground,
    FieldCloud? Cloud,
    FieldSpawner Spawner,
    FieldBossPath BossPath,
    EStageType StageType);
