namespace Ostrel.Statics;

/// <summary>What a challenge asks of the player.</summary>
public sealed class ChallengeMissionData : Data
{
    public int group;
    public int mission_type;
    public int value;
    public string desc = "";
}
