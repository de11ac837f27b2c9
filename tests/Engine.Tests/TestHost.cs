namespace Engine.Tests;

/// <summary>A host for one test: failures reach the test, and logged lines can be read.</summary>
internal static class TestHost
{
    public static Host Start(int seed = 1) => new(new HostOptions { Seed = seed, FailuresStop = true });
}
