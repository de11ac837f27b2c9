using System.Runtime.InteropServices;

namespace Engine.Content;

/// <summary>
/// The plan of one scene object. All plans of a template stand in one list, parents first, so a branch is a range of it.
/// </summary>
internal sealed class TemplateNode
{
    private readonly List<TemplateNode> _all;

    public TemplateNode(List<TemplateNode> all, TemplateNode? parent, Type? place, string where)
    {
        _all = all;
        Parent = parent;
        Place = place;
        Where = where;
        Index = all.Count;
        all.Add(this);
        for (var node = this; node is not null; node = node.Parent) node.Count++;
    }

    public TemplateNode? Parent { get; }

    public int Index { get; }

    /// <summary>How many objects the branch has, itself included.</summary>
    public int Count { get; private set; }

    /// <summary>The kind of transform it stands on; none is the plain one.</summary>
    public Type? Place { get; }

    /// <summary>File and line, for messages.</summary>
    public string Where { get; }

    public string Name { get; set; } = "";

    /// <summary>The name of the template of which this is the root: what is below it can mean it so.</summary>
    public string? Template { get; set; }

    public TemplateId[] Ids { get; set; } = [];

    public bool Active { get; set; } = true;

    public List<Setting> ObjectSettings { get; } = [];

    public List<Setting> PlaceSettings { get; } = [];

    public List<TemplatePart> Parts { get; } = [];

    /// <summary>The named elements below a view, for its bindings.</summary>
    public TemplateScope? Scope { get; set; }

    /// <summary>The named elements below a group of a view.</summary>
    public TemplateScope? Group { get; set; }

    public ReadOnlySpan<TemplateNode> Branch => CollectionsMarshal.AsSpan(_all).Slice(Index, Count);

    public bool Has(Type type) =>
        type == typeof(SceneObject)
        || (Place ?? typeof(Transform)).IsAssignableTo(type)
        || Parts.Exists(part => part.Type.IsAssignableTo(type));

    public bool Holds(TemplateNode other) => other._all == _all && other.Index >= Index && other.Index < Index + Count;
}
