using Microsoft.CodeAnalysis.CSharp;

namespace Engine.Bindings;

/// <summary>Walks all templates and gathers what each view binds.</summary>
internal sealed class BindingReader
{
    private readonly Dictionary<string, Element> _templates = [];
    private readonly ILookup<string, DerivedClass> _classes;

    public BindingReader(IEnumerable<TemplateFile> files, IEnumerable<DerivedClass> classes)
    {
        _classes = classes.Distinct().ToLookup(one => one.Name);
        foreach (var file in files)
        {
            if (file.Problem is { } problem) Problems.Add(problem);
            if (file.Root is { } root) _templates[file.Path] = root;
        }

        foreach (var file in files)
            if (file.Root is { } root) Read(root, null, null, new OpenTemplate(file.Path, root));
        // What can't be read may be the very template that a view misses.
        if (files.All(file => file.Problem is null)) ReportViewsWithoutTemplate();
    }

    public List<Problem> Problems { get; } = [];

    public Dictionary<DerivedClass, Scope> Views { get; } = [];

    /// <param name="element">Where to go on.</param>
    /// <param name="scope">The view or group that holds the element.</param>
    /// <param name="group">The group that the place of its use makes of a template's root.</param>
    /// <param name="open">The template in which the element stands.</param>
    private void Read(Element element, Scope? scope, Scope? group, OpenTemplate open)
    {
        group = AddFields(element, scope, group);
        if (element.Uses is { } path)
        {
            // The content check finds a template that uses itself.
            if (!_templates.TryGetValue(path, out var used)) Report(element, $"There is no template \"{path}\"");
            else if (!open.Reads(path))
                Read(used, scope, group, new OpenTemplate(path, used, new TemplateUse(element, open, group ?? scope)));
        }
        else
        {
            var view = ViewOf(element);
            var inner = view is null ? group ?? scope : new Scope();
            ReadContents(element, inner, open);
            if (view is not null) AddView(view, inner!);
        }

        if (group is not null) JoinLists(scope!, element.Ids, group);
    }

    private void ReadContents(Element element, Scope? scope, OpenTemplate open)
    {
        foreach (var child in element.Children) Read(child, scope, null, open);
        if (element == open.Slot && open.UsedBy is { } use) ReadContents(use.Element, use.Scope ?? scope, use.Template);
    }

    private void AddView(DerivedClass view, Scope scope)
    {
        if (Views.TryGetValue(view, out var known)) known.Join(scope);
        else Views.Add(view, scope);
    }

    // The rows of a list share one class.
    private static void JoinLists(Scope scope, string[] ids, Scope group)
    {
        foreach (string id in ids)
            if (scope[id]?.Group is { } first && first != group) first.Join(group);
    }

    /// <summary>Gives the view a field for each id, and the scope of the group that the element may be.</summary>
    private Scope? AddFields(Element element, Scope? scope, Scope? group)
    {
        if (scope is null) return null;
        foreach (string id in element.Ids)
        {
            string? groupName = Prefixes.GroupOf(id);
            if (groupName is null && Prefixes.TypeOf(id) is null) continue;
            if (!SyntaxFacts.IsValidIdentifier(groupName ?? id)) Report(element, $"\"{id}\" can't be the name of a field");
            else if (scope[id] is null) scope.Fields.Add(new Field(id, groupName is null ? null : group ??= new Scope()));
            else if (!Prefixes.IsList(id))
                Report(element, $"\"{id}\" stands twice in one view; a list begins with {Prefixes.List}");
            else if (groupName is not null) group ??= new Scope();
        }

        return group;
    }

    private void ReportViewsWithoutTemplate()
    {
        foreach (var view in _classes.SelectMany(found => found).Where(one => one.IsBound && !Views.ContainsKey(one)))
            Problems.Add(new Problem("", 0, $"The view {view.FullName} has no template: {view.Name}.xml, or whichever file held its <{view.Name}>, is missing"));
    }

    private void Report(Element element, string reason)
    {
        var problem = new Problem(element.File, element.Line, reason);
        // A template that others use is read once for each use.
        if (!Problems.Contains(problem)) Problems.Add(problem);
    }

    /// <summary>The view whose bindings an element fills: its class or the nearest bound one that this derives from.</summary>
    private DerivedClass? ViewOf(Element element)
    {
        string name = element.Tag.Substring(element.Tag.LastIndexOf('.') + 1);
        var at = _classes[name].FirstOrDefault(one => $".{one.FullName}".EndsWith($".{element.Tag}", StringComparison.Ordinal));
        for (int depth = 0; at is not null && depth < 20; depth++)
        {
            if (at.IsBound) return at;
            at = _classes[at.Base].FirstOrDefault();
        }

        return null;
    }
}
