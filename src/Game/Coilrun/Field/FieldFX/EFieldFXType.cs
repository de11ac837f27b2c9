/*
 * Tells the kinds of arena effect apart: each FieldFX carries one as its Type, and FieldFXPool
 * uses it as the key for fetching and returning.
 */
namespace Coilrun.Field;

public enum EFieldFXType
{
    Bubble = 0,
    LevelUp = 1,
    Crash = 2,
    Ink = 3,
    Kill = 4,
    FreeSkinItemGet = 5,
    FreeSkinEquip = 6,
    Explosion_Fire = 7,
    Explosion_Ice = 8,
    Magnet = 9,
    Upgrade_Level = 10,
    Upgrade_Speed = 11,
    Upgrade_Item = 12,
    Boost_Speed_Head = 13,
    Boost_Speed_Tail = 14,
    Expand_Yellow = 15,
    Expand_Blue = 16,
    Expand_Green = 17,
    Shield = 18,
    Explosion_Bullet = 19,
    BossFight_Effect = 20,
    Blood = 21,
}
