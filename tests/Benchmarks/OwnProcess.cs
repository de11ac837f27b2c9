using System.Diagnostics;

namespace Benchmarks;

/// <summary>Runs a part of the benchmarks in a process of its own, where nothing is warm and all memory is its own.</summary>
internal static class OwnProcess
{
    /// <summary>Hands everything to Mesa's driver that draws nothing. With a second thread it would crash.</summary>
    public static readonly (string Name, string Value)[] DrawsNothing = [("GALLIUM_NOOP", "1"), ("GALLIUM_THREAD", "0")];

    /// <summary>Waits with compiling for good until the start is over, as the game does; all else here never waits.</summary>
    public static readonly (string Name, string Value) CompilesLater = ("DOTNET_TC_CallCountingDelayMs", "64"); // hexadecimal milliseconds

    /// <param name="part">The word by which this program knows it.</param>
    /// <param name="environment">What is set for it.</param>
    public static void Run(string part, params (string Name, string Value)[] environment)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(OwnProcess).Assembly.Location, part]);
        foreach (var (name, value) in environment) start.Environment[name] = value;
        using var process = Process.Start(start)!;
        process.WaitForExit();
        if (process.ExitCode != 0) Console.WriteLine($"{part}: failed with exit code {process.ExitCode}");
    }
}
