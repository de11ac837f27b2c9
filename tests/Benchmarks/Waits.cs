using System.Collections;

namespace Benchmarks;

/// <summary>Routines that wait in every frame. They are of several kinds, as in a game: the compiler inlines a single one.</summary>
internal static class Waits
{
    public static IEnumerable<IEnumerator> Make(int count) => Enumerable.Range(0, count).Select(i => (i % 4) switch
    {
        0 => Co_Wait(),
        1 => Co_Count(),
        2 => Co_Alternate(),
        _ => Co_Add(i),
    });

    private static IEnumerator Co_Wait()
    {
        while (true) yield return null;
    }

    private static IEnumerator Co_Count()
    {
        for (long i = 0; i >= 0; i++) yield return null;
    }

    private static IEnumerator Co_Alternate()
    {
        for (bool isOn = true; ; isOn = !isOn) yield return null;
    }

    private static IEnumerator Co_Add(float amount)
    {
        for (float sum = 0; ; sum += amount) yield return null;
    }
}
