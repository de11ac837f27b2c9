namespace Ostrel.BuildTools;

/// <summary>The framework's settings are templates that lie together, each named after its class.</summary>
public static class SettingAssetHelper
{
    public static string GetDefaultResourcePath<T>() => "Ostrel/" + typeof(T).Name;
}
