using System.Reflection;
using System.Runtime;
using Coilrun.Audio;
using Coilrun.Profile;
using Engine;
using Engine.Content;
using Engine.Drawing;
using Engine.Lettering;
using Engine.Models;
using Engine.Motion;
using Engine.Overlay;
using Engine.Sound;
using Players;

namespace Soak.Watching;

/// <summary>Finds what each match leaves behind in memory, and who holds it.</summary>
internal sealed class GrowthWatch : IWatch
{
    private const int MostMatches = 10;
    private const int NamedHoldings = 5;
    private const int MostKept = 300; // objects, more than a closed popup has
    private const long MostMemory = 1_000_000_000; // bytes, for many starts in one program that also draws without a graphics card

    // What was read or made once stays, up to all that there is.
    private static readonly string?[] Shelves =
    [
        typeof(ContentStore).Namespace, typeof(ModelLibrary).Namespace, typeof(PictureLibrary).Namespace,
        typeof(SoundClip).Namespace, typeof(AudioHelper).Namespace, typeof(TextLibrary).Namespace,
    ];

    // These fill up in the first matches after each start. Things that don't come back to a pool still count as objects.
    private static readonly string[] Stocks = ["CacheAudio", "TypedPool`2"];

    private readonly Rises<FieldInfo> _held = new(MostMatches);
    private readonly Rises<string> _places = new(MostMatches);
    private readonly Dictionary<string, Plateau> _totals = new()
    {
        ["bytes of memory"] = new(4_000_000), // feed for a larger arena than any before takes half of it
        ["visible objects"] = new(500),
        ["routines"] = new(20),
        ["tweens"] = new(20),
        ["textures"] = new(10), // among them pages of letters and pictures
    };

    private Census? _before;
    private int _matches;

    // One thing grows on, and would be told after every match.
    private readonly HashSet<object> _told = [];

    public void OnStart(GameRun run)
    {
        // Each start brings everything anew that is read or made when it is first needed.
        _held.Restart();
        _places.Restart();
        SetOpening(true);
        foreach (var total in _totals.Values) total.Restart();
        _matches = 0;
        Look(run);
        SetOpening(false);
    }

    public IEnumerable<string> FindAtHome(GameRun run) => Look(run).Where(found => _told.Add(found.Cause)).Select(static found => found.Text);

    private void SetOpening(bool isOpening) => _held.IsOpening = _places.IsOpening = isOpening;

    private List<(object Cause, string Text)> Look(GameRun run)
    {
        // What is still to be written would be found in memory.
        run.Host.SlowWork.Finish();
        var census = Census.Of(run.Host);
        return [.. FindHeld(census), .. FindPlaces(run.Host), .. FindTotals(run.Host, census), .. FindMemory()];
    }

    private IEnumerable<(object Cause, string Text)> FindHeld(Census census)
    {
        foreach (var (field, holding) in census.Holdings)
        {
            // Whatever is left behind hangs on something of which there is only one, or stands in the scene.
            if (holding.Holders == 1 && !MayGrow(field)) _held.Add(field, holding.Count);
            if (_held.Has(field)) yield return (field, $"{holding} held {_held.SumOf(field)} more after {MostMatches} matches");
            if (holding.Kept > MostKept) yield return (field, $"{holding} keeps {holding.Kept} objects in memory that are no longer in the scene");
        }
    }

    private IEnumerable<(object Cause, string Text)> FindPlaces(Host host)
    {
        var counts = new Dictionary<string, int>();
        foreach (var root in host.Roots) Count(root, "");
        foreach (var (path, count) in counts) _places.Add(path, count);
        return counts.Keys.Where(_places.Has).Where(path => !_places.Has(path[..Math.Max(0, path.LastIndexOf('/'))]))
            .Select(path => ((object)path, $"{_places.SumOf(path)} more objects {path} stand in the scene after {MostMatches} matches"));

        void Count(Transform place, string parent)
        {
            string path = parent + "/" + place.SceneObject.Name;
            counts[path] = counts.GetValueOrDefault(path) + 1;
            foreach (var child in place.Children) Count(child, path);
        }
    }

    private IEnumerable<(object Cause, string Text)> FindTotals(Host host, Census census)
    {
        _totals["bytes of memory"].Add(census.Holdings.Where(static held => !MayGrow(held.Key)).Sum(static held => held.Value.Bytes));
        _totals["visible objects"].Add(host.Roots.Sum(CountVisible));
        _totals["routines"].Add(census.Count<Routine>());
        _totals["tweens"].Add(census.Count<Tween>());
        _totals["textures"].Add(census.Count<Texture>());
        if (++_matches <= Plateau.FirstMatches) _before = census;
        return _totals.Where(static total => total.Value.IsLeft).Select(total => (
            (object)total.Key,
            $"{total.Value.Now} {total.Key}, while {total.Value.Level} were enough at first; more is held by {NameGrown(_before!, census)}"));
    }

    // Pools keep as much as the largest arena so far needed.
    private static long CountVisible(Transform place) => place.SceneObject.ActiveSelf ? 1 + place.Children.Sum(CountVisible) : 0;

    private static string NameGrown(Census before, Census now) => string.Join(", ", now.Holdings
        .Where(static held => !MayGrow(held.Key))
        .OrderByDescending(held => held.Value.Bytes - (before.Holdings.GetValueOrDefault(held.Key)?.Bytes ?? 0))
        .Take(NamedHoldings).Select(static held => held.Value));

    // Letters and pictures share few large textures, which are counted. What the player owns grows too, and each of it has its picture.
    private static bool MayGrow(FieldInfo field) => Shelves.Contains(field.DeclaringType?.Namespace)
        || Stocks.Contains(field.DeclaringType?.Name)
        || field.DeclaringType == typeof(Mesh) || field.DeclaringType == typeof(Texture) || field.DeclaringType == typeof(ProfileController);

    private static IEnumerable<(object Cause, string Text)> FindMemory()
    {
        GC.Collect();
        long memory = Environment.WorkingSet;
        // A collector for servers takes what it gets.
        if (memory > MostMemory && !GCSettings.IsServerGC) yield return ("memory", $"the program takes {memory / 1_000_000} MB");
    }
}
