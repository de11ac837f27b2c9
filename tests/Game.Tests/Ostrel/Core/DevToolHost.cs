using System.Diagnostics;
using System.Text.Json;
using Engine;
using Engine.Device;
using Ostrel.Core;

namespace Game.Tests.Ostrel.Core;

/// <summary>A host with settings of its own, as a developer has them.</summary>
internal sealed class DevToolHost : IDisposable
{
    private const double LongestWait = 30; // seconds, in real time

    private readonly string _folder = Directory.CreateTempSubdirectory("tools-").FullName;

    public DevToolHost(Dictionary<string, string> settings)
    {
        File.WriteAllText(Path.Combine(_folder, "settings.local.json"), JsonSerializer.Serialize(settings));
        Host = new Host(new HostOptions { FailuresStop = true, ContentFolder = Path.Combine(_folder, "content"), Machine = Machine });
        new SceneObject(nameof(App)).Add<App>();
    }

    public PlainMachine Machine { get; } = new() { Model = "" };

    public Host Host { get; }

    /// <summary>Lets the game run until somebody outside has answered, however long this computer takes for it.</summary>
    public void RunUntil(Func<bool> isTrue)
    {
        long start = Stopwatch.GetTimestamp();
        while (!isTrue())
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > LongestWait) throw new TimeoutException("Nobody answered");
            Host.Step(0.1);
        }
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
