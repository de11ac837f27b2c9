namespace Engine.Content;

/// <summary>The name of an element, and the template that calls it so.</summary>
internal readonly record struct TemplateId(string Name, OpenTemplate Template);
