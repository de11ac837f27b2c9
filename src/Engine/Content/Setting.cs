namespace Engine.Content;

/// <summary>One value that a template gives a component: read from its text once, set on every copy.</summary>
internal abstract class Setting
{
    /// <param name="owner">The component, or another object with such a property.</param>
    /// <param name="copy">The copy that is being made, for settings that name another element of it.</param>
    public abstract void Apply(object owner, TemplateCopy copy);
}
