namespace Engine.Content;

/// <summary>One component of a planned object.</summary>
/// <param name="Type">Its class.</param>
/// <param name="Where">File and line, for messages.</param>
internal sealed record TemplatePart(Type Type, string Where)
{
    public List<Setting> Settings { get; } = [];
}
