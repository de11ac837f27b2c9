/*
 * Lists the events that can be counted; gold and gems each have one member for gaining and another
 * for spending, 13 to 16.
 */
namespace Ostrel.Statics;

/// <summary>What the game counts for missions.</summary>
public enum EGlobalEventType
{
    Unknown = 0,
    Game_Start = 1,
    Kill_Enemy = 2,
    Kill_Boss = 3,
    Die = 4,
    Upgrade_Level = 5,
    Upgrade_Speed = 6,
    Upgrade_Item = 7,
    Eat_Feed = 8,
    Eat_Item = 9,
    Eat_Coin = 10,
    Get_Skin = 11,
    Equip_Skin = 12,
    Get_Gold = 13,
    Get_Gem = 14,
    Use_Gold = 15,
    Use_Gem = 16,
    App_Open = 17,
    Get_Feed = 18,
}
