namespace Engine.Content;

/// <summary>The named elements of one view or of one group in it. Generated binding classes read them.</summary>
public readonly struct ViewElements
{
    private readonly TemplateScope _scope;
    private readonly TemplateCopy _copy;

    internal ViewElements(TemplateScope scope, TemplateCopy copy)
    {
        _scope = scope;
        _copy = copy;
    }

    public SceneObject Self => _copy[_scope.Self]!;

    /// <summary>The element of an id: a scene object, or a component on it. None when this template has no such id.</summary>
    public T? Find<T>(string id)
        where T : class => _scope[id] is [var first, ..] ? Read<T>(id, first.Node) : null;

    public List<T> FindAll<T>(string id)
        where T : class
    {
        var all = new List<T>();
        foreach (var (node, _) in _scope[id]) all.Add(Read<T>(id, node));
        return all;
    }

    public T? Group<T>(string id, Func<ViewElements, T> make)
        where T : class => Groups(id, make) is [var first, ..] ? first : null;

    public List<T> Groups<T>(string id, Func<ViewElements, T> make)
    {
        var all = new List<T>();
        foreach (var (_, group) in _scope[id])
            if (group is not null) all.Add(make(new ViewElements(group, _copy)));
        return all;
    }

    private T Read<T>(string id, TemplateNode node)
        where T : class
    {
        var made = _copy[node]!;
        return made as T ?? made.Get<T>() ?? throw new ContentException(node.Where, 0, $"{id} has no {typeof(T).Name}");
    }
}
