namespace Engine.Content;

/// <summary>The ids that belong to one view, or to one group of it; the same id several times is a list.</summary>
internal sealed class TemplateScope(TemplateNode self)
{
    private readonly Dictionary<string, List<(TemplateNode Node, TemplateScope? Group)>> _elements = [];

    public TemplateNode Self => self;

    public void Add(string id, TemplateNode node, TemplateScope? group)
    {
        if (!_elements.TryGetValue(id, out var all)) _elements[id] = all = [];
        all.Add((node, group));
    }

    public IReadOnlyList<(TemplateNode Node, TemplateScope? Group)> this[string id] =>
        _elements.TryGetValue(id, out var all) ? all : [];
}
