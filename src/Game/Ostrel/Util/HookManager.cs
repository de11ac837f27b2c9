namespace Ostrel.Util;

/// <summary>A place for hooks of single builds; the app root calls it once while it starts.</summary>
public static class HookManager
{
    public static void Init()
    {
    }
}
