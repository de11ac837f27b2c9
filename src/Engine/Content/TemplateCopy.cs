namespace Engine.Content;

/// <summary>
/// One copy of a template, or of a branch of it. It lies outside the scene: nothing in it wakes while it is made.
/// </summary>
internal sealed class TemplateCopy
{
    private readonly TemplateNode _plan;
    private readonly SceneObject? _source;
    private readonly bool _isFromTemplate;
    private readonly SceneObject[] _made;

    /// <param name="plan">What to build.</param>
    /// <param name="source">The object that is copied; none for the first one made of a template.</param>
    public TemplateCopy(TemplateNode plan, SceneObject? source = null)
    {
        _isFromTemplate = source is null || source.Plan == plan;
        _plan = plan;
        _source = source;
        _made = new SceneObject[plan.Count];
        foreach (var node in plan.Branch) Make(node);
        foreach (var node in plan.Branch) Set(node);
        foreach (var node in plan.Branch) Bind(node);
        if (!(source?.ActiveSelf ?? plan.Active)) Root.SetActive(false);
    }

    public SceneObject Root => _made[0];

    /// <summary>The object made from a node; for one outside the copied branch, that which stands beside the source.</summary>
    public SceneObject? this[TemplateNode node] => _plan.Holds(node) ? _made[node.Index - _plan.Index] : FindOutside(node);

    private static SceneObject? FindMade(Transform within, TemplateNode node)
    {
        if (within.SceneObject.Plan == node) return within.SceneObject;
        foreach (var child in within.ChildList)
            if (FindMade(child, node) is { } found) return found;
        return null;
    }

    private void Make(TemplateNode node)
    {
        var place = node.Place is null ? null : (Transform)Activator.CreateInstance(node.Place)!;
        var made = node == _plan
            ? SceneObject.Prototype(node.Name, place)
            : new SceneObject(node.Name, this[node.Parent!]!.Transform, node.Active, place);
        if (_isFromTemplate) made.Plan = node;
        foreach (var part in node.Parts) made.Add(part.Type);
        _made[node.Index - _plan.Index] = made;
    }

    private void Set(TemplateNode node)
    {
        var made = this[node]!;
        foreach (var setting in node.ObjectSettings) setting.Apply(made, this);
        foreach (var setting in node.PlaceSettings) setting.Apply(made.Transform, this);
        for (int i = 0; i < node.Parts.Count; i++)
        {
            // The first component of every object is its transform.
            foreach (var setting in node.Parts[i].Settings) setting.Apply(made.Components[i + 1], this);
        }
    }

    private void Bind(TemplateNode node)
    {
        if (node.Scope is null) return;
        foreach (var component in this[node]!.Components)
            if (component is IBoundView view) view.Bind(new ViewElements(node.Scope, this));
    }

    private SceneObject? FindOutside(TemplateNode node)
    {
        for (var t = _source?.Transform.Parent; t is not null; t = t.Parent)
            if (t.SceneObject.Plan is { } plan && plan.Holds(node)) return FindMade(t, node);
        return null;
    }
}
