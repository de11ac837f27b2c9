/*
 * Adds the keys that only the fixed arena's table has to those inherited from BalanceData. The
 * table for the growing arena derives from BalanceData directly, so these constants aren't
 * reachable through it.
 */
namespace Ostrel.Statics;

/// <summary>The numbers of a match on an arena of fixed size.</summary>
public sealed class BalanceData_TimeAttack : BalanceData
{
    /// <summary>
    /// Levels 1 to 5 each have a key of their own here and among the camera offsets below; a
    /// further level would need a new constant in each run.
    /// </summary>
    public const string snake_transformation_level_1 = "snake_transformation_level_1";
    public const string snake_transformation_level_2 = "snake_transformation_level_2";
    public const string snake_transformation_level_3 = "snake_transformation_level_3";
    public const string snake_transformation_level_4 = "snake_transformation_level_4";
    public const string snake_transformation_level_5 = "snake_transformation_level_5";
    public const string player_camera_offset_level_1 = "player_camera_offset_level_1";
    public const string player_camera_offset_level_2 = "player_camera_offset_level_2";
    public const string player_camera_offset_level_3 = "player_camera_offset_level_3";
    public const string player_camera_offset_level_4 = "player_camera_offset_level_4";
    public const string player_camera_offset_level_5 = "player_camera_offset_level_5";
    public const string snake_grow_max_level = "snake_grow_max_level";
}
