using System.Collections;
using Engine;
using Engine.Motion;

namespace Coilrun.AdBreak;

/// <summary>Cards that run past in steps.</summary>
public static class CardReel
{
    /// <summary>Moves all on by one. Who leaves at one end waits at the other.</summary>
    /// <param name="cards">In their order.</param>
    /// <param name="duration">Seconds.</param>
    /// <param name="motion">How they move; evenly without one.</param>
    /// <param name="place">Shows them, given how much of the step has passed.</param>
    public static IEnumerator Co_Step<T>(List<T> cards, float duration, Curve? motion, Action<float> place)
    {
        for (float elapsed = 0; elapsed < duration;)
        {
            yield return null;
            elapsed += Host.Current.Clock.DeltaTime;
            float share = Math.Clamp(elapsed / duration, 0, 1);
            place(motion?.Evaluate(share) ?? share);
        }

        cards.Add(cards[0]);
        cards.RemoveAt(0);
        place(0);
    }
}
