using System.Numerics;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>The small numbers that rise from what the snake eats. There are no pictures for them yet.</summary>
public sealed class RestaurantScorePool
{
    /// <param name="pos">Of the snake's head.</param>
    /// <param name="scale">Of the snake.</param>
    /// <param name="scaleAmount">How large the number is beside it.</param>
    /// <param name="scoreType">What was eaten.</param>
    public void Spawn(Vector3 pos, Vector3 scale, float scaleAmount, ERestaurantEventScoreType scoreType) =>
        _ = (pos, scale, scaleAmount, scoreType);

    /// <summary>Hides those that are still rising.</summary>
    public void ReturnAll()
    {
    }
}
