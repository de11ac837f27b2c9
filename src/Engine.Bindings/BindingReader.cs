using Microsoft.CodeAnalysis.CSharp;

namespace Engine.Bindings;

/// <summary>Walks all templates and gathers what each view binds.</summary>
internal sealed class BindingReader
{
    private readonly Dictionary<string, Element> _templates = [];
    private readonly ILookup<string, DerivedClass> _classes;
    private readonly HashSet<string> _open = [];

    public BindingReader(IEnumerable<TemplateFile> files, IEnumerable<DerivedClass> classes)
    {
        _classes = classes.Distinct().ToLookup(one => one.Name);
        foreach (var file in files)
        {
            if (file.Problem is { } problem) Problems.Add(problem);
            if (file.Root is { } root) _templates[file.Path] = root;
        }

        foreach (var file in files)
            if (file.Root is { } root) Read(root, null, [], []);
    }

    public List<Problem> Problems { get; } = [];

    public Dictionary<DerivedClass, Scope> Views { get; } = [];

    /// <param name="element">Where to go on.</param>
    /// <param name="scope">The view or group that holds the element.</param>
    /// <param name="usedAs">The ids that the place of its use gives a template's root.</param>
    /// <param name="added">What the place of its use puts into a template's root.</param>
    private void Read(Element element, Scope? scope, string[] usedAs, Element[] added)
    {
        string[] ids = [.. usedAs, .. element.Ids];
        Element[] children = [.. element.Children, .. added];
        if (element.Uses is { } path)
        {
            // The content check finds a missing template, and one that uses itself.
            if (!_templates.TryGetValue(path, out var used) || !_open.Add(path)) return;
            Read(used, scope, ids, children);
            _open.Remove(path);
            return;
        }

        var group = AddFields(element, ids, scope);
        var view = ViewOf(element);
        var inner = view is null ? group ?? scope : new Scope();
        foreach (var child in children) Read(child, inner, [], []);
        if (group is not null) JoinLists(scope!, ids, group);
        if (view is null) return;
        if (Views.TryGetValue(view, out var known)) known.Join(inner!);
        else Views.Add(view, inner!);
    }

    // The rows of a list share one class.
    private static void JoinLists(Scope scope, string[] ids, Scope group)
    {
        foreach (string id in ids)
            if (scope[id]?.Group is { } first && first != group) first.Join(group);
    }

    /// <summary>Gives the view a field for each id, and the scope of the group that the element may be.</summary>
    private Scope? AddFields(Element element, string[] ids, Scope? scope)
    {
        if (scope is null) return null;
        Scope? group = null;
        foreach (string id in ids)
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
