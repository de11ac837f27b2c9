using Engine;
using Engine.Device;
using Ostrel.Core;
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
        var errors = host.Lines(ELogKind.Error);
        Helper.Init(new Parser());
        if (!Helper.LoadFromResources()) throw new InvalidDataException(string.Join("\n", errors));
        return host;
    }

    /// <summary>Runs a game that was just started until it may open.</summary>
    public static void AwaitOpening(this Host host)
    {
        var errors = host.Lines(ELogKind.Error);
        for (int second = 0; second < 20 && !Loader.IsDone; second++) host.Run(1);
        Assert.True(Loader.IsDone, string.Join("\n", errors));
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
