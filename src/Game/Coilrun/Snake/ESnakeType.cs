/*
 * Tells snakes apart in contacts, where only Player wins ties.
 */
namespace Coilrun.Snake;

public enum ESnakeType
{
    Unknown = 0,
    Player = 1,
    Boss = 2,
    Enemy = 3,
}
