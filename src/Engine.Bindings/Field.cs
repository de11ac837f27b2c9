namespace Engine.Bindings;

/// <summary>One field of a binding class.</summary>
internal sealed class Field(string id, Scope? group)
{
    public string Id => id;

    /// <summary>What the group binds, for an id that names one.</summary>
    public Scope? Group => group;

    /// <summary>True when some templates of the view do without it.</summary>
    public bool IsOptional { get; set; }
}
