/*
 * Carries the settings of one challenge as plain fields, without checks or conversion, so readers
 * must interpret the numbers themselves.
 */
namespace Ostrel.Statics;

/// <summary>The rules of a challenge.</summary>
public sealed class ChallengeModeData : Data
{
    public int mode;
    public string argument = "";
    public int enemy_count;
    public int enemy_skin_group_type;
    public int field_ground_type;
    public float limit_time;
    public int mission_group;
    public int obstacle_level;
    public bool spawn_feed;
    public bool spawn_fielditem;
}
