/*
 * Gives the console tests two groups, with the values 0 and 1.
 */
namespace Game.Tests.Ostrel.Util.Cheat;

public enum ECheatTestGroup
{
    First,
    Second,
}
