/*
 * Shuffles lists and arrays in place with the host's random source. Both ways of shuffling run
 * inside one wrapper, which saves the state of that source, seeds it, lets the shuffle draw and
 * puts the state back. Without a seed the clock supplies one. The variants named after a type all
 * take the half-swapping way, unseeded.
 */
using Engine;

namespace Ostrel.Util;

public static partial class CollectionExtensions
{
    /// <summary>
    /// Being odd, it makes a list of two always end up exchanged, as each pass swaps its only pair.
    /// Another number also changes the order that a given seed leads to.
    /// </summary>
    private const int HalfSwapPasses = 5;

    /// <summary>Swaps elements between the two halves of the list; the same seed gives the same order.</summary>
    public static void Shuffle<T>(this IList<T> list, int? seed = null) => WithOwnChance(list, seed, SwapHalves);

    /// <summary>Brings the list into any order; the same seed gives the same one.</summary>
    public static void FisherYatesShuffle<T>(this IList<T> list, int? seed = null) => WithOwnChance(list, seed, SwapDownwards);

    public static void ShuffleArray<T>(this T[] array) => array.Shuffle();

    public static void ShuffleList<T>(this List<T> list) => list.Shuffle();

    public static void ShffleTArray<T>(this T[] array) => array.Shuffle();

    public static void ShuffleTList<T>(this List<T> list) => list.Shuffle();

    public static void ShuffleIntArray(this int[] array) => array.Shuffle();

    public static void ShuffleIntList(this List<int> list) => list.Shuffle();

    public static void ShuffleStringList(this string[] array) => array.Shuffle();

    public static void ShuffleStringList(this List<string> list) => list.Shuffle();

    // A shuffle must not disturb the draws of anybody else, or a seeded match would not repeat.
    private static void WithOwnChance<T>(IList<T> list, int? seed, Action<IList<T>, Chance> shuffle)
    {
        // An array seen as IList reports itself read-only although its elements can be set, hence
        // the exception for it. Fewer than two elements leave nothing to swap, and the random
        // source stays untouched.
        if ((list.IsReadOnly && list is not T[]) || list.Count < 2) return;
        var host = Host.Current;
        var before = host.Chance.State;
        // Only the low 32 bits of the ticks are kept; unchecked lets the cast wrap instead of
        // throwing.
        host.Chance.Seed(seed ?? unchecked((int)host.Clock.UtcNow.Ticks));
        shuffle(list, host.Chance);
        host.Chance.State = before;
    }

    private static void SwapHalves<T>(IList<T> list, Chance chance)
    {
        int half = list.Count / 2;
        for (int pass = 0; pass < HalfSwapPasses; pass++)
        {
            for (int i = 0; i < half; i++)
            {
                // Picks a partner in the back half, which has one more when the count is odd: of 5
                // elements, places 0 and 1 each swap with one of 2 to 4.
                int j = half + chance.Range(0, list.Count - half);
                (list[i], list[j]) = (list[j], list[i]);
            }
        }
    }

    private static void SwapDownwards<T>(IList<T> list, Chance chance)
    {
        // Settles the places from the end down; what lies at left or above isn't touched again.
        for (int left = list.Count; left >= 2; left--)
        {
            int last = left - 1;
            int drawn = chance.Range(0, left);
            if (drawn == last)
            {
                // An element drawn for its own place stays there if that place is odd, and
                // otherwise swaps with its lower neighbour. An even last is at least 2 here, so
                // the index below exists.
                if (last % 2 == 1) continue;
                drawn = last - 1;
            }

            (list[drawn], list[last]) = (list[last], list[drawn]);
        }
    }
}
