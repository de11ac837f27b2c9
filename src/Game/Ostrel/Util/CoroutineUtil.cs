/*
 * Makes enumerators that hold a routine back for a time on one of three clocks, for a condition,
 * or for both joined by "or" or "and". The public methods pick a clock reader and the answer
 * wanted from the predicate; those with a time leave the waiting to three private iterators, which
 * yield null until they are done. No iterator body runs before its first step, so a time counts
 * from then and not from the call that made the enumerator. A null predicate leaves a plain timer,
 * or no wait at all where no time is given.
 */
using System.Collections;
using Engine;

namespace Ostrel.Util;

/// <summary>
/// Waits for routines. Each one looks at its condition before it gives up a frame, so what holds already costs none.
/// </summary>
public static class CoroutineUtil
{
    public static readonly Wait WaitForEndOfFrame = Wait.EndOfFrame;

    /// <summary>The next pass over all contacts.</summary>
    public static readonly Wait WaitForFixedUpdate = Wait.Contacts;

    /// <summary>
    /// Handed over instead of a number, because the iterators must read the clock again at each
    /// step to see time pass.
    /// </summary>
    private delegate double ClockReader(Clock clock);

    private static ClockReader Scaled => static clock => clock.Time;

    private static ClockReader Unscaled => static clock => clock.UnscaledTime;

    private static ClockReader Realtime => static clock => clock.RealTime;

    public static IEnumerator WaitForSeconds(double sec) => Co_Wait(Scaled, sec);

    public static IEnumerator WaitForSecondsUnscaled(double sec) => Co_Wait(Unscaled, sec);

    public static IEnumerator WaitForSecondsRealtime(double sec) => Co_Wait(Realtime, sec);

    /// <summary>
    /// Ends at once on null. Otherwise the predicate is asked at each step until it gives true, so
    /// a condition that holds only between two steps is missed.
    /// </summary>
    public static IEnumerator WaitUntil(Func<bool>? predicate)
    {
        while (predicate is not null && !predicate()) yield return null;
    }

    public static IEnumerator WaitWhile(Func<bool>? predicate)
    {
        while (predicate is not null && predicate()) yield return null;
    }

    public static IEnumerator WaitForSecondsOrUntil(double sec, Func<bool>? predicate) => Co_WaitOr(Scaled, sec, predicate, true);

    /// <summary>
    /// "While" passes false as the wanted answer: the wait ends early as soon as the predicate
    /// gives false.
    /// </summary>
    public static IEnumerator WaitForSecondsOrWhile(double sec, Func<bool>? predicate) =>
        Co_WaitOr(Scaled, sec, predicate, false);

    public static IEnumerator WaitForSecondsAndUntil(double sec, Func<bool>? predicate) =>
        Co_WaitAnd(Scaled, sec, predicate, true);

    /// <summary>
    /// Waits out the time first, then goes on for as long as the predicate still gives true.
    /// </summary>
    public static IEnumerator WaitForSecondsAndWhile(double sec, Func<bool>? predicate) =>
        Co_WaitAnd(Scaled, sec, predicate, false);

    public static IEnumerator WaitForSecondsUnscaledOrUntil(double sec, Func<bool>? predicate) =>
        Co_WaitOr(Unscaled, sec, predicate, true);

    public static IEnumerator WaitForSecondsUnscaledOrWhile(double sec, Func<bool>? predicate) =>
        Co_WaitOr(Unscaled, sec, predicate, false);

    public static IEnumerator WaitForSecondsUnscaledAndUntil(double sec, Func<bool>? predicate) =>
        Co_WaitAnd(Unscaled, sec, predicate, true);

    public static IEnumerator WaitForSecondsUnscaledAndWhile(double sec, Func<bool>? predicate) =>
        Co_WaitAnd(Unscaled, sec, predicate, false);

    public static IEnumerator WaitForSecondsRealtimeOrUntil(double sec, Func<bool>? predicate) =>
        Co_WaitOr(Realtime, sec, predicate, true);

    public static IEnumerator WaitForSecondsRealtimeOrWhile(double sec, Func<bool>? predicate) =>
        Co_WaitOr(Realtime, sec, predicate, false);

    public static IEnumerator WaitForSecondsRealtimeAndUntil(double sec, Func<bool>? predicate) =>
        Co_WaitAnd(Realtime, sec, predicate, true);

    public static IEnumerator WaitForSecondsRealtimeAndWhile(double sec, Func<bool>? predicate) =>
        Co_WaitAnd(Realtime, sec, predicate, false);

    /// <summary>
    /// With zero or negative seconds the first comparison fails, and it ends without yielding.
    /// </summary>
    private static IEnumerator Co_Wait(ClockReader read, double sec)
    {
        var clock = Host.Current.Clock;
        // Fixed once, at the first step. Started at 10 with 2 seconds, it yields at 11.9 and ends
        // at the first step that reads 12 or more.
        double secDone = read(clock) + sec;
        while (read(clock) < secDone) yield return null;
    }

    /// <summary>Ends at the time or once the predicate gives <paramref name="end"/>, whichever comes first.</summary>
    private static IEnumerator Co_WaitOr(ClockReader read, double sec, Func<bool>? predicate, bool end)
    {
        var clock = Host.Current.Clock;
        // The time is compared first, so the predicate isn't asked any more once the time is up,
        // nor at all for zero seconds.
        double secDone = read(clock) + sec;
        while (read(clock) < secDone && (predicate is null || predicate() != end)) yield return null;
    }

    /// <summary>Ends once the time is reached and the predicate gives <paramref name="end"/>; it isn't asked earlier.</summary>
    private static IEnumerator Co_WaitAnd(ClockReader read, double sec, Func<bool>? predicate, bool end)
    {
        var clock = Host.Current.Clock;
        // With 2 seconds and true wanted, a predicate that is true only during the first second
        // doesn't count; the wait goes on until it gives true at or after the deadline.
        double secDone = read(clock) + sec;
        while (read(clock) < secDone || (predicate is not null && predicate() != end)) yield return null;
    }
}
