namespace Engine.Tests.Routines;

/// <summary>A component without abilities of its own, to run routines on.</summary>
internal sealed class Runner : Component
{
    public static Runner Create(string name = "runner") => new SceneObject(name).Add<Runner>();
}
