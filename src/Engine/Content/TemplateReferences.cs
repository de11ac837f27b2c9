/*
 * Keeps the settings of a template that point to an element or another template, and turns them
 * into functions that find the target in each copy. TemplateReader calls Add while it reads and
 * Resolve once at the end; only then does Read look for the names, through Find and Nearest, and
 * the setting joins its list. Elements go before templates of the content store.
 */
using System.Xml.Linq;

namespace Engine.Content;

/// <summary>The settings of a template that name another element of it, or another template.</summary>
internal sealed class TemplateReferences(ContentStore content)
{
    private readonly List<Action> _open = [];

    public static bool Fit(Type type)
    {
        type = SettingText.ItemOf(type) ?? type;
        // For a list, the type of its items decides. Any interface counts, so such a property
        // isn't read as plain text.
        return type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component)) || type.IsInterface;
    }

    /// <summary>Notes a reference, to be resolved when every id has its element.</summary>
    public void Add(OpenTemplate template, XAttribute attribute, SettingSlot slot, TemplateNode node, List<Setting> settings)
    {
        _open.Add(() =>
        {
            try
            {
                settings.Add(Read(attribute.Value, slot, node, template));
            }
            catch (FormatException e)
            {
                throw template.File.Error(attribute, $"{attribute.Name.LocalName}: {e.Message}");
            }
        });
    }

    public void Resolve()
    {
        foreach (var resolve in _open) resolve();
    }

    private static object? PartOf(SceneObject? made, Type type) => type == typeof(SceneObject) ? made : made?.Get(type);

    // What another template calls its elements is its own matter, as long as this one has the name too.
    private static List<TemplateNode> Nearest(TemplateNode node, string name, OpenTemplate template) =>
        Nearest(node, name, id => id.Name == name && id.Template == template) is { Count: > 0 } own
            ? own
            : Nearest(node, name, id => id.Name == name);

    // Groups repeat their ids, so an element means the one in its own group first.
    private static List<TemplateNode> Nearest(TemplateNode node, string name, Predicate<TemplateId> isMeant)
    {
        // Widens from the node to its parents and stops at the first level with a hit. If two rows
        // each hold "icon", a setting in one row finds its own; one on their parent finds both, of
        // which a list takes all and a single property the first.
        var found = new List<TemplateNode>();
        for (var around = node; around is not null && found.Count == 0; around = around.Parent)
        {
            if (around.Template == name) return [around];
            foreach (var one in around.Branch)
                if (Array.Exists(one.Ids, isMeant)) found.Add(one);
        }

        return found;
    }

    private Setting Read(string text, SettingSlot slot, TemplateNode node, OpenTemplate template)
    {
        if (SettingText.ItemOf(slot.ValueType) is not { } item) return slot.With(Find(text, slot.ValueType, node, template)[0]);
        var finds = SettingText.Items(text).SelectMany(name => Find(name, item, node, template)).ToArray();
        // The array is made anew for each copy, since its elements are that copy's objects.
        return slot.With(copy =>
        {
            var list = Array.CreateInstance(item, finds.Length);
            for (int i = 0; i < finds.Length; i++) list.SetValue(finds[i](copy), i);
            return list;
        });
    }

    private List<Func<TemplateCopy, object?>> Find(string name, Type type, TemplateNode node, OpenTemplate template)
    {
        var targets = Nearest(node, name, template);
        // One target without the type fails the whole reference, even where a single property
        // would take only the first.
        if (targets.Find(target => !target.Has(type)) is { } wrong)
            throw new FormatException($"\"{name}\" in {wrong.Where} has no {type.Name}");
        if (targets.Count > 0)
            return targets.ConvertAll<Func<TemplateCopy, object?>>(target => copy => PartOf(copy[target], type));
        // The same pattern goes to all copies; for an interface the store isn't asked.
        if (!type.IsInterface && content.Get(type, name) is { } pattern) return [_ => pattern];
        throw new FormatException($"there is no element and no template \"{name}\"");
    }
}
