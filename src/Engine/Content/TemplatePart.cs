namespace Engine.Content;

/// <summary>One component of a planned object.</summary>
internal sealed record TemplatePart(Type Type)
{
    public List<Setting> Settings { get; } = [];
}
