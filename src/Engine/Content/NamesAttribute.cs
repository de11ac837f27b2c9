namespace Engine.Content;

/// <summary>
/// Says that a setting names something elsewhere, such as a text or the row of a table.
/// The content check looks whether it exists.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NamesAttribute(string kind) : Attribute
{
    public string Kind => kind;
}
