using Players;

namespace Soak.Watching;

/// <summary>Finds what each match leaves behind in the data folder.</summary>
internal sealed class FileWatch : IWatch
{
    private const int MostMatches = 20; // a new player opens something new for many of them
    private const int LeastGrowth = 4096; // bytes, more than what he owns takes
    private const string All = "";

    private readonly Rises<string> _lengths = new(MostMatches);

    public void OnStart(GameRun run)
    {
        _lengths.IsOpening = true;
        Look(run);
        _lengths.IsOpening = false;
    }

    public IEnumerable<string> FindAtHome(GameRun run)
    {
        var names = Look(run);
        if (_lengths.Has(All)) yield return $"{names.Count} files, {_lengths.SumOf(All)} of them from the last {MostMatches} matches";
        foreach (string name in names.Where(_lengths.Has))
            if (_lengths.SumOf(name) is > LeastGrowth and var growth) yield return $"{name} grew in {MostMatches} matches by {growth} bytes";
    }

    private List<string> Look(GameRun run)
    {
        run.Host.SlowWork.Finish();
        // Logs grow by their nature, up to their limit.
        var files = new DirectoryInfo(run.Host.Files.Path).GetFiles()
            .Where(static file => !file.Name.Contains(".log", StringComparison.Ordinal)).OrderBy(static file => file.Name).ToList();
        _lengths.Add(All, files.Count);
        foreach (var file in files) _lengths.Add(file.Name, file.Length);
        return files.ConvertAll(static file => file.Name);
    }
}
