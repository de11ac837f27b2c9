using System.Xml.Linq;

namespace Engine.Content;

/// <summary>A template that is being read.</summary>
/// <param name="file">Where it stands.</param>
/// <param name="usedBy">The place that uses it; none for the template that was asked for.</param>
internal sealed class OpenTemplate(ContentFile file, TemplateUse? usedBy = null)
{
    public ContentFile File => file;

    public TemplateUse? UsedBy => usedBy;

    public XElement Root { get; } = file.ReadXml();

    /// <summary>The element that takes what the place of its use puts into the template: its root, unless another is marked.</summary>
    public XElement Slot => field ??= Root.Descendants().FirstOrDefault(static one => one.Attribute("slot") is not null) ?? Root;

    public bool Reads(string path) => file.Path == path || usedBy?.Template.Reads(path) == true;
}
