namespace Ostrel.Statics;

/// <summary>
/// The chance for a set of obstacles, by stage and by how often the stage was tried. Level 0 is an empty arena.
/// </summary>
public sealed class ObstacleSpawnData : Data
{
    public int stage;
    public int stage_attempt;
    public int obstacle_level;
    public int prob;
}
