namespace Engine.Bindings;

/// <summary>A place where one template uses another.</summary>
/// <param name="Element">What it holds goes into the slot of the used template.</param>
/// <param name="Template">Where the element stands.</param>
/// <param name="Scope">The view or group to which the ids in the element belong.</param>
internal sealed record TemplateUse(Element Element, OpenTemplate Template, Scope? Scope);
