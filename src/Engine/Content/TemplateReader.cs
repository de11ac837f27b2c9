/*
 * Turns a scene template's XML into a tree of nodes with parts, ids and settings, and then into a
 * Template. Read walks down from the root through ReadObject and ReadContents, which send each
 * child on to ReadObject or ReadPart. ReadUse swaps _open for the used template while it reads
 * that one's root, and FillSlot swaps it back for what the Use element holds, so errors, ids and
 * the slot check go by the file being read. References are only noted on the way and resolved
 * after the walk.
 */
using System.Xml.Linq;
using Engine.UI;

namespace Engine.Content;

/// <summary>
/// Reads a scene template. An element is a component with its settings as attributes. One that has a place of its own
/// (<c>Object</c>, a widget, another template by <c>Use</c>) makes a child object, any other joins the object that holds it.
/// </summary>
internal sealed class TemplateReader(ContentFile file)
{
    private const string ObjectElement = "Object";
    private const string UseElement = "Use";

    private readonly ContentStore _content = file.Store;
    private readonly SettingText _text = new(file.Store, file.Store.Theme);
    /// <summary>
    /// Gets each node as it is made, the root first: ReadUse relies on this order to find a used
    /// template's root by its index.
    /// </summary>
    private readonly List<TemplateNode> _nodes = [];
    private readonly TemplateReferences _references = new(file.Store);
    private OpenTemplate _open = new(file);

    private ContentFile File => _open.File;

    public Template Read()
    {
        ReadObject(_open.Root, null, null, []);
        _nodes[0].Name = _nodes[0].Template = Path.GetFileName(file.Path);
        // Only now does every id have its object.
        _references.Resolve();
        return new Template(new TemplateCopy(_nodes[0]).Root);
    }

    /// <param name="usedAs">The ids that the place of its use gives a template's root.</param>
    private TemplateNode ReadObject(XElement element, TemplateNode? parent, TemplateScope? scope, TemplateId[] usedAs)
    {
        if (element.Name.LocalName == UseElement) return ReadUse(element, parent, scope, usedAs);
        var type = ComponentOf(element);
        var node = new TemplateNode(_nodes, parent, PlaceOf(element, parent), Where(element)) { Name = element.Name.LocalName };
        if (type is not null) node.Parts.Add(new TemplatePart(type, node.Where));
        // Its own ids go into the scope around it, so this comes before a view opens a scope for
        // what it holds. A view with a group id passes on the view's scope, not the group's.
        var inner = AddIds([.. usedAs, .. IdsOf(element)], node, scope);
        if (type?.IsAssignableTo(typeof(IBoundView)) == true) inner = node.Scope = new TemplateScope(node);
        ReadSettings(element, node, node.Parts, ownsObject: true);
        ReadContents(element, node, inner);
        return node;
    }

    private void ReadContents(XElement element, TemplateNode node, TemplateScope? scope)
    {
        foreach (var child in element.Elements())
        {
            if (HasOwnPlace(child)) ReadObject(child, node, scope, []);
            else ReadPart(child, node, scope);
        }

        // What fills the slot comes after the element's own children. A Use can itself be the slot
        // of the template around it, and then one filling leads to the next.
        if (element == _open.Slot) FillSlot(node, scope);
    }

    // What stands inside a Use is written by another template: its ids belong to the view or group around them there.
    private void FillSlot(TemplateNode node, TemplateScope? scope)
    {
        if (_open.UsedBy is not { } use) return;
        var filled = _open;
        _open = use.Template;
        ReadContents(use.Element, node, use.Scope() ?? scope);
        _open = filled;
    }

    private void ReadPart(XElement element, TemplateNode node, TemplateScope? scope)
    {
        if (element.HasElements)
            throw File.Error(element, $"{element.Name.LocalName} has no place of its own and can't hold elements");
        var part = new TemplatePart(ComponentOf(element)!, Where(element));
        node.Parts.Add(part);
        // The id stands for the object that holds the part, and has no group even if it starts
        // with CLS_. It doesn't go into node.Ids, where references look.
        foreach (var id in IdsOf(element)) scope?.Add(id.Name, node, null);
        ReadSettings(element, node, [part], ownsObject: false);
    }

    private TemplateNode ReadUse(XElement element, TemplateNode? parent, TemplateScope? scope, TemplateId[] usedAs)
    {
        string path = element.Attribute("template")?.Value ?? throw File.Error(element, "Use needs a \"template\"");
        var used = _content.FindFile(typeof(Template), path) ?? throw File.Error(element, $"there is no template at \"{path}\"");
        if (_open.Reads(path)) throw File.Error(element, $"the template \"{path}\" uses itself");

        // Read while the template around is still open, so these ids count as its own, not as
        // those of the used one.
        TemplateId[] ids = [.. usedAs, .. IdsOf(element)];
        // The next node made will be the used template's root. Its group doesn't exist yet, so the
        // scope is a function that FillSlot calls once AddIds has run.
        int root = _nodes.Count;
        var around = _open;
        _open = new OpenTemplate(used, new TemplateUse(element, around, () => ids.Any(IsGroup) ? _nodes[root].Group : scope));
        var node = ReadObject(_open.Root, parent, scope, ids);
        _open = around;
        // Only the file name is kept, so a reference finds "ui/row.xml" as "row.xml". When the
        // root is itself a Use, the outer name replaces the inner one.
        node.Template = Path.GetFileName(path);
        if (ids.Length == 0) node.Name = node.Template;
        ReadSettings(element, node, node.Parts, ownsObject: true);
        return node;
    }

    // The element itself belongs to the view around it, what a group holds belongs to the group.
    private static TemplateScope? AddIds(TemplateId[] ids, TemplateNode node, TemplateScope? scope)
    {
        if (ids.Length == 0) return scope;
        node.Ids = ids;
        node.Name = ids[0].Name;
        // Group ids on one node share one scope: with "CLS_Row TXT_Row" the first is listed with
        // the group, the second without.
        foreach (var id in ids)
        {
            if (IsGroup(id)) node.Group ??= new TemplateScope(node);
            scope?.Add(id.Name, node, IsGroup(id) ? node.Group : null);
        }

        return node.Group ?? scope;
    }

    private static bool IsGroup(TemplateId id) =>
        id.Name.StartsWith("CLS_", StringComparison.Ordinal) || id.Name.StartsWith("LIST_CLS_", StringComparison.Ordinal);

    private void ReadSettings(XElement element, TemplateNode node, IReadOnlyList<TemplatePart> parts, bool ownsObject)
    {
        foreach (var attribute in element.Attributes())
        {
            string name = attribute.Name.LocalName;
            if (name == "id" || (name == "template" && element.Name.LocalName == UseElement)) continue;
            if (name == "slot" && ownsObject)
            {
                if (element != _open.Slot) throw File.Error(attribute, "only one element can be the slot");
                if (attribute.Value != "true") throw File.Error(attribute, "a slot is \"true\"");
                continue;
            }

            // The first taker wins: parts in their order, then the place, then the object itself.
            // An element read by ReadPart has only its own properties to offer, and a name that
            // nobody takes is an error.
            if (parts.FirstOrDefault(part => SettingSlot.Of(part.Type).ContainsKey(name)) is { } part)
                ReadSetting(attribute, SettingSlot.Of(part.Type)[name], node, part.Settings);
            else if (ownsObject && SettingSlot.Of(node.Place ?? typeof(Transform)).TryGetValue(name, out var ofPlace))
                ReadSetting(attribute, ofPlace, node, node.PlaceSettings);
            else if (ownsObject && name == "active")
                node.Active = (bool)Try(attribute, () => _text.Read(typeof(bool), attribute.Value))!;
            else if (ownsObject && name == "layer" && _content.FindLayer(attribute.Value) is { } layer)
                node.ObjectSettings.Add(SettingSlot.Of(typeof(SceneObject))[name].With(layer));
            else if (ownsObject && SettingSlot.Of(typeof(SceneObject)).TryGetValue(name, out var ofObject))
                ReadSetting(attribute, ofObject, node, node.ObjectSettings);
            else
                throw File.Error(attribute, $"{element.Name.LocalName} has no \"{name}\"");
        }
    }

    private void ReadSetting(XAttribute attribute, SettingSlot slot, TemplateNode node, List<Setting> settings)
    {
        if (TemplateReferences.Fit(slot.ValueType))
        {
            // Elements further down have no node yet, so a reference waits. It keeps the template
            // open now, as _open may be another one by then, and the list it will add to.
            _references.Add(_open, attribute, slot, node, settings);
            return;
        }

        // Null means the content is missing and was reported; no setting is added then.
        if (Try(attribute, () => _text.Read(slot.ValueType, attribute.Value)) is { } value) settings.Add(slot.With(value));
    }

    // A file that names something missing is still of use without it.
    private object? Try(XAttribute attribute, Func<object> read)
    {
        try
        {
            return read();
        }
        catch (MissingContentException e)
        {
            _content.Report(File.Error(attribute, $"{attribute.Name.LocalName}: {e.Message}").Message);
            return null;
        }
        catch (FormatException e)
        {
            throw File.Error(attribute, $"{attribute.Name.LocalName}: {e.Message}");
        }
    }

    private Type? ComponentOf(XElement element)
    {
        if (element.Name.LocalName == ObjectElement) return null;
        try
        {
            return ComponentTypes.Find(element.Name.LocalName);
        }
        catch (FormatException e)
        {
            throw File.Error(element, e.Message);
        }
    }

    private bool HasOwnPlace(XElement element) =>
        element.Name.LocalName is ObjectElement or UseElement || OwnPlaceOf(element) is not null;

    private Type? OwnPlaceOf(XElement element) => ComponentOf(element) is { } type ? ComponentTypes.PlaceOf(type) : null;

    // A plain object stands like the one around it; one that stands alone, like the widgets in it.
    private Type? PlaceOf(XElement element, TemplateNode? parent)
    {
        if (element.Name.LocalName == UseElement) return null;
        if (element.Name.LocalName != ObjectElement) return OwnPlaceOf(element);
        // Without a parent, the first child with a place decides, through nested plain objects
        // too; a Use says nothing here. If none has one, the result is null and ReadSettings falls
        // back to Transform.
        var around = parent is not null
            ? parent.Place
            : element.Elements().Select(child => PlaceOf(child, null)).FirstOrDefault(place => place is not null);
        return around?.IsAssignableTo(typeof(RectTransform)) == true ? typeof(AreaTransform) : around;
    }

    private string Where(XObject at) => $"{File.ShortName}:{ContentFile.LineOf(at)}";

    private TemplateId[] IdsOf(XElement element) =>
    [
        .. (element.Attribute("id")?.Value ?? "")
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(name => new TemplateId(name, _open)),
    ];
}
