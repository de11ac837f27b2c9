namespace Balance;

/// <summary>What a player saw at one moment, and what he didn't.</summary>
/// <param name="Time">Seconds of the match.</param>
/// <param name="Food">Pieces of feed and flesh in the picture.</param>
/// <param name="HungryFor">Seconds for which there had been too few of them.</param>
/// <param name="HasPickup">Whether something was there that makes him faster, safer or a magnet.</param>
/// <param name="Heads">Rivals' heads in the picture.</param>
/// <param name="IsThreatened">Whether somebody stronger was in the picture, or half a picture around it.</param>
/// <param name="Rivals">Those that lived, wherever they were.</param>
/// <param name="BestRival">The strongest one's level as a share of the boss's.</param>
/// <param name="HasGrown">Whether the arena was larger than at the start.</param>
/// <param name="IsEmpty">Whether too much of the picture was sky.</param>
internal readonly record struct Look(
    float Time, int Food, float HungryFor, bool HasPickup, int Heads, bool IsThreatened, int Rivals, float BestRival, bool HasGrown, bool IsEmpty)
{
    /// <summary>Fewer pieces of food in the picture are too few.</summary>
    public const int EnoughFood = 15;

    public bool IsHungry => Food < EnoughFood;
}
