using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>What objects and components have in common: they can be destroyed while somebody still holds them.</summary>
public abstract class SceneItem
{
    public bool IsDestroyed { get; internal set; }
}

public static class SceneItemExtensions
{
    /// <summary>True for nothing and for what was destroyed; holding such a thing is normal, using it is not.</summary>
    public static bool IsGone([NotNullWhen(false)] this SceneItem? item) => item is null || item.IsDestroyed;
}
