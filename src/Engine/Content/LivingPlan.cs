namespace Engine.Content;

/// <summary>Plans the copy of an object that no template made, from the settings that it and all below it have now.</summary>
internal sealed class LivingPlan
{
    private readonly List<TemplateNode> _nodes = [];
    private readonly Dictionary<SceneObject, TemplateNode> _planned = [];

    private LivingPlan(SceneObject source)
    {
        Add(source, null);
        foreach (var (planned, node) in _planned) Fill(planned, node);
    }

    public static TemplateNode Of(SceneObject source) => new LivingPlan(source)._nodes[0];

    private void Add(SceneObject source, TemplateNode? parent)
    {
        var place = source.Transform.GetType();
        var node = new TemplateNode(_nodes, parent, place, source.Name) { Name = source.Name, Active = source.ActiveSelf };
        _planned.Add(source, node);
        foreach (var child in source.Transform.Children) Add(child.SceneObject, node);
    }

    private void Fill(SceneObject source, TemplateNode node)
    {
        AddSettings(source, node.ObjectSettings);
        AddSettings(source.Transform, node.PlaceSettings);
        foreach (var component in source.Components.Skip(1))
        {
            var part = new TemplatePart(component.GetType(), source.Name);
            node.Parts.Add(part);
            AddSettings(component, part.Settings);
        }
    }

    private void AddSettings(object owner, List<Setting> settings)
    {
        foreach (var slot in SettingSlot.Of(owner.GetType()).Values)
        {
            // What a transform has in the world follows from its place under its parent.
            if (!slot.Property.CanRead || (slot.Property.DeclaringType == typeof(Transform) && !slot.IsRenamed)) continue;
            object? value = slot.Property.GetValue(owner);
            if (value is null or Delegate) continue;
            settings.Add(PartOf(value) is { } part ? slot.With(part) : slot.With(value));
        }
    }

    /// <summary>How a copy finds its own one of a part of the source; none for anything else.</summary>
    private Func<TemplateCopy, object?>? PartOf(object value)
    {
        if (value is SceneObject whole && _planned.TryGetValue(whole, out var node)) return copy => copy[node];
        if (value is not Component component || !_planned.TryGetValue(component.SceneObject, out var holder)) return null;
        int index = component.SceneObject.Components.ToList().IndexOf(component);
        return copy => copy[holder]!.Components[index];
    }
}
