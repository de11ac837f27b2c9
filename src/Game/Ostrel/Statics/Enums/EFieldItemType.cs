/*
 * Tells the items of an arena apart; Flesh sits between the two shooters, so a range test from 10
 * to 12 takes it in.
 */
namespace Ostrel.Statics;

/// <summary>What lies about in the arena.</summary>
public enum EFieldItemType
{
    Unknown = 0,
    Speed = 1,
    Shield = 2,
    Magnet = 3,
    Feed = 4,
    Coin = 5,
    CoinBox = 6,
    LobbyCoin = 7,
    ChristmasBauble = 8,
    FreeSkinTrial = 9,
    Shooter_Fire = 10,
    Flesh = 11,
    Shooter_Ice = 12,
    Feed_Physics = 13,
    Drone = 14,
}
