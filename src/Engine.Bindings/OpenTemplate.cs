namespace Engine.Bindings;

/// <summary>A template that is being read.</summary>
/// <param name="path">How other templates name it.</param>
/// <param name="root">Its outermost element.</param>
/// <param name="usedBy">The place that uses it; none for one that is read for itself.</param>
internal sealed class OpenTemplate(string path, Element root, TemplateUse? usedBy = null)
{
    public Element Slot { get; } = root.Slot;

    public TemplateUse? UsedBy => usedBy;

    public bool Reads(string other) => other == path || usedBy?.Template.Reads(other) == true;
}
