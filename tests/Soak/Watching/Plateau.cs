namespace Soak.Watching;

/// <summary>A number that finds its level within the first matches after a start, and should stay there.</summary>
/// <param name="usual">So much more or less says nothing.</param>
internal sealed class Plateau(long usual)
{
    public const int FirstMatches = 20;
    private const int LastMatches = 5;
    private const double Most = 1.1;

    private readonly List<long> _values = [];

    public long Level => _values.Take(FirstMatches).Max();

    // What comes and goes isn't growth: the lowest of the last ones counts.
    public long Now => _values.TakeLast(LastMatches).Min();

    public bool IsLeft => _values.Count >= FirstMatches + LastMatches && Now > Math.Max(Level * Most, Level + usual);

    public void Restart() => _values.Clear();

    public void Add(long value) => _values.Add(value);
}
