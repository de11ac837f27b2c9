namespace Ostrel.Statics;

/// <summary>What stands in the way, or helps along.</summary>
public enum EObstacleType
{
    Wall = 0,
    EffectArea_SpeedUp = 1,
    RewardTrigger = 2,
    WormHole = 3,
    EffectArea_SpeedDown = 4,
    Bridge = 5,
    Pole = 6,
    Stairs = 7,
}
