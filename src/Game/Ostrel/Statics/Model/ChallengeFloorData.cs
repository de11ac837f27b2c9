namespace Ostrel.Statics;

/// <summary>A floor of the challenge tower.</summary>
public sealed class ChallengeFloorData : Data
{
    public int mode_id;
    public int reward_group;
    public string title = "";
    public string desc = "";
}
