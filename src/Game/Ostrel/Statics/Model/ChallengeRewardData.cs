/*
 * Holds a reward's type and its value bounds, unchecked here.
 */
namespace Ostrel.Statics;

/// <summary>What a challenge pays.</summary>
public sealed class ChallengeRewardData : Data
{
    public int group;
    public int reward_type;
    public int value_min;
    public int value_max;
}
