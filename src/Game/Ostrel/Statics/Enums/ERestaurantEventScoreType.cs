namespace Ostrel.Statics;

/// <summary>What earned a score in the restaurant race.</summary>
public enum ERestaurantEventScoreType
{
    Unknown = 0,
    Feed = 1,
    SnakeBody = 2,
    SnakeHead = 3,
}
