using Engine;
using Engine.Device;
using Ostrel.Statics;

namespace Game.Tests;

/// <summary>A host for one test: failures in game code reach the test.</summary>
internal static class TestHost
{
    public static Host Start(int seed = 1) => new(new HostOptions { Seed = seed, FailuresStop = true });

    /// <summary>A host that loads the templates which only tests have.</summary>
    public static Host StartWithSamples(IMachine? machine = null) => new(new HostOptions
    {
        FailuresStop = true,
        ContentFolder = Path.Combine(AppContext.BaseDirectory, "samples"),
        Machine = machine,
    });

    /// <summary>Loads the game's tables, without a game that asks for them.</summary>
    public static Host WithTables(this Host host)
    {
        Helper.Init(new Parser());
        Helper.LoadFromResources();
        return host;
    }

    /// <summary>The lines of one kind that are logged from now on.</summary>
    public static List<string> Lines(this Host host, ELogKind kind)
    {
        var lines = new List<string>();
        host.Log.Written += (written, text) =>
        {
            if (written == kind) lines.Add(text);
        };
        return lines;
    }
}
