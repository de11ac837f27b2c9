using System.Xml.Linq;

namespace Engine.Content;

/// <summary>A place where one template uses another.</summary>
/// <param name="Element">What it holds goes into the slot of the used template.</param>
/// <param name="Template">Where the element stands.</param>
/// <param name="Scope">The view or group to which the ids in the element belong; known once the used template's root is.</param>
internal sealed record TemplateUse(XElement Element, OpenTemplate Template, Func<TemplateScope?> Scope);
