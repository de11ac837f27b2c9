using System.Collections;
using System.Diagnostics;
using Benchmarks;
using Desktop;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.Statics;

// First of all, as the game does it: nothing is warm yet.
using (new Host())
{
    Helper.Init(new Parser());
    long start = Stopwatch.GetTimestamp();
    Helper.LoadFromResources();
    Console.WriteLine($"{"all tables, once (300 at most)",-34}{Stopwatch.GetElapsedTime(start).TotalMilliseconds,14:F0}");
}

Console.WriteLine($"{"milliseconds a frame",-34}{"full arena",14}{"stress arena",14}{"bytes",8}");
var arenas = new[] { (Chains: 30, Parts: 50, Things: 800, Size: 200f), (Chains: 100, Parts: 50, Things: 3000, Size: 300f) };
var contacts = new List<Measurement>();
var pairs = new List<Measurement>();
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
    contacts.Add(Less(Measurement.Of(() => { crowd.Move(); host.Contacts.Pass(); }), moving));
    drawing.Add(Less(Measurement.Of(() => { crowd.Move(); host.Scenery.Draw(host.DrawList); }), moving));
    var plain = new PlainPairs(host);
    pairs.Add(Measurement.Of(() => plain.Count()));
}

Show("contacts", contacts);
Show("  a plain loop over every pair", pairs);
ShowRatio("  ratio (a third, a tenth at most)", contacts, pairs);
Show("draw list", drawing);

using (var host = new Host())
{
    var runner = new SceneObject("runner").Add<Runner>();
    for (int i = 0; i < 1000; i++) runner.StartRoutine(Co_Wait());
    var waiting = new List<Measurement> { Measurement.Of(() => host.Step(0.001)) };
    var bare = Enumerable.Range(0, 1000).Select(_ => Co_Wait()).ToArray();
    var stepping = new List<Measurement> { Measurement.Of(() => { foreach (var one in bare) one.MoveNext(); }) };
    Show("a thousand waiting routines", waiting);
    Show("  a bare loop over iterators", stepping);
    ShowRatio("  ratio (5 at most)", waiting, stepping);
}

using (var host = new Host())
{
    var labels = new Labels(host);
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
    // So short that the machine has to be warm twice over.
    for (int i = 0; i < 2000; i++) host.Step(0.001);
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

using (var host = new Host())
{
    new SceneObject("camera").Add<Camera>();
    try
    {
        using var copies = new CopyDrawing(host, host.Models.Find("Bodies/Plain")!);
        var moving = Measurement.Of(copies.Move);
        var drawn = new List<Measurement> { Less(Measurement.Of(copies.DrawLikeTheWindow), moving) };
        var bareDraw = new List<Measurement> { Less(Measurement.Of(copies.DrawBare), moving) };
        Show("1,500 copies to the driver", drawn);
        Show("  a bare draw with a kept buffer", bareDraw);
        ShowRatio("  ratio (2 at most)", drawn, bareDraw);
    }
    catch (NoDisplayException)
    {
        Console.WriteLine("1,500 copies to the driver: needs a display");
    }
}

static IEnumerator Co_Wait()
{
    while (true) yield return null;
}

static Measurement Less(Measurement whole, Measurement part) => new(Math.Max(whole.Milliseconds - part.Milliseconds, 0), whole.Bytes - part.Bytes);

static void Show(string name, List<Measurement> all) =>
    Console.WriteLine($"{name,-34}{string.Concat(all.Select(one => $"{one.Milliseconds,14:F4}"))}{all.Max(one => one.Bytes),8}");

static void ShowRatio(string name, List<Measurement> all, List<Measurement> against) =>
    Console.WriteLine($"{name,-34}{string.Concat(all.Zip(against, (a, b) => $"{a.Milliseconds / b.Milliseconds,14:F3}"))}");

internal sealed class Runner : Component;
