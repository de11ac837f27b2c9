/*
 * Runs a single benchmark if the first argument names one, and otherwise the whole suite. The
 * suite first times the loading of the tables, then measures contacts, routines, drawing, labels
 * and a canvas in this process, with a new host for each setting. Last it starts this program
 * again for the parts that need a display or a fresh process, and these come back through the
 * switch below.
 */
using System.Diagnostics;
using Benchmarks;
using Desktop;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.Statics;
using static Benchmarks.Report;

try
{
    // No arguments, or a word that isn't known, give null and so lead on to the whole suite.
    Action? part = args switch
    {
        ["copies"] => CopyDrawing.Print,
        ["arena"] => ArenaFrames.Print,
        ["list"] => ListScrolling.Print,
        ["lobby"] => static () => OwnProcess.Run("start", OwnProcess.CompilesLater),
        ["start"] => LobbyStart.Print,
        ["matches"] => TenMatches.Print,
        ["skins"] => SkinPage.Print,
        ["test-run", var file] => () => TestRun.Report(file),
        ["pause"] => BetweenMatches.Print,
        ["evening", .. var games] => () => EveningMatches.Print(games),
        _ => null,
    };
    part?.Invoke();
    if (part is not null) return;
}
catch (NoDisplayException)
{
    // Returning normally leaves the exit code at 0, so a parent process doesn't report this as a
    // failure as well.
    Console.WriteLine($"{args[0]}: needs a display");
    return;
}

// First of all, as the game does it: nothing is warm yet.
using (new Host())
{
    // Done before the clock starts, so that only the loading is timed.
    Helper.Init(new Parser());
    long start = Stopwatch.GetTimestamp();
    Helper.LoadFromResources();
    Show("all tables, once (300 at most)", "F0", Stopwatch.GetElapsedTime(start).TotalMilliseconds);
}

Console.WriteLine($"{"milliseconds a frame",-42}{"full arena",14}{"stress arena",14}{"bytes",8}");
var arenas = new[] { (Chains: 30, Parts: 50, Things: 800, Size: 200f), (Chains: 100, Parts: 50, Things: 3000, Size: 300f) };
// Each list gets one entry per arena, in the order of arenas; that order makes the columns.
var contacts = new List<Measurement>();
var pairs = new List<Measurement>();
var routines = new List<Measurement>();
var drawing = new List<Measurement>();
foreach (var arena in arenas)
{
    using var host = new Host();
    var crowd = new Crowd(host, arena.Chains, arena.Parts, arena.Things, arena.Size);
    var camera = new SceneObject("camera").Add<Camera>();
    camera.OrthographicSize = 20;
    camera.Transform.Position = new(0, 100, -100);
    camera.Transform.Euler = new(45, 0, 0);
    var moving = Measurement.Of(crowd.Move);
    // Moving is part of the work, so that contacts meet new places in every frame; its own median
    // is then taken off. Drawing below is treated the same way.
    contacts.Add(Measurement.Of(() => { crowd.Move(); host.Contacts.Pass(); }) - moving);
    drawing.Add(Measurement.Of(() => { crowd.Move(); host.Scenery.Draw(host.DrawList); }) - moving);
    // Made only now, because it keeps the places that the crowd has at this moment.
    var plain = new PlainPairs(host);
    pairs.Add(Measurement.Of(() => plain.Count()));
    var runner = new SceneObject("runner").Add<Runner>();
    foreach (var one in Waits.Make(arena.Chains + arena.Things)) runner.StartRoutine(one);
    // Only the clock and the routines advance here, by a millisecond a frame, and not the rest of
    // a host step.
    routines.Add(Measurement.Of(() => { host.Clock.Advance(0.001); host.Routines.PassFrame(); }));
}

Show("contacts", contacts);
Show("  a plain loop over every pair", pairs);
ShowRatio("  ratio (a third, a tenth at most)", contacts, pairs);
Show("routines, one for each snake and pickup", routines);
Show("draw list", drawing);

using (var host = new Host())
{
    var runner = new SceneObject("runner").Add<Runner>();
    foreach (var one in Waits.Make(1000)) runner.StartRoutine(one);
    var waiting = new List<Measurement> { Measurement.Of(() => host.Step(0.001)) };
    var bare = Waits.Make(1000).ToArray();
    // These iterators are stepped directly, without a runner, which leaves the bare cost of
    // MoveNext.
    var stepping = new List<Measurement> { Measurement.Of(() => { foreach (var one in bare) one.MoveNext(); }) };
    Show("a thousand waiting routines", waiting);
    Show("  a bare loop over iterators", stepping);
    ShowRatio("  ratio (5 at most)", waiting, stepping);
}

using (var host = new Host())
{
    var labels = new Labels(host);
    // Has to run before the engine's measurement, though it is printed after it: once the engine
    // has set a text, the library knows other fonts.
    var bare = new List<Measurement> { Measurement.Of(labels.SetBare) };
    var set = new List<Measurement> { Measurement.Of(labels.Set) };
    Show("a changed label", set);
    Show("  the bare library", bare);
    ShowRatio("  ratio (0.05 at most)", set, bare);
}

using (var host = new Host())
{
    const int Screens = 4;
    var screen = host.Content.Get<SceneObject>("UI/Samples/Controls")!;
    for (int i = 0; i < Screens; i++) screen.Copy();
    var number = host.FindAll<Text>()[^1];
    int count = 0;
    // Nothing changes between these steps, so the difference to the next figure is the price of
    // one changed number.
    var still = Measurement.Of(() => host.Step(0.001));
    var counting = Measurement.Of(() =>
    {
        // Never the same twice: a text remembers how it was set last.
        number.Value = $"{12_480 + count++}";
        host.Step(0.001);
    });
    Show($"canvas of {host.FindAll<Widget>().Count} widgets, still", [still]);
    Show("  with a number that counts", [counting]);
}

// What needs a display, or a machine on which nothing is warm.
OwnProcess.Run("copies", ("GALLIUM_NOOP", "1"));
// Run waits for the process to end, so these parts don't compete with each other for the machine.
OwnProcess.Run("arena", OwnProcess.DrawsNothing);
OwnProcess.Run("start", OwnProcess.CompilesLater);
OwnProcess.Run("skins", OwnProcess.DrawsNothing);
OwnProcess.Run("matches", OwnProcess.DrawsNothing);
