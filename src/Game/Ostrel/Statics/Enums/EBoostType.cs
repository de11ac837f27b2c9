namespace Ostrel.Statics;

/// <summary>Boosts that a player takes into a match or earns there.</summary>
public enum EBoostType
{
    Unknown = 0,
    Magnet = 1,
    Speed = 2,
    Level = 3,
}
