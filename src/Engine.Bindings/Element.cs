using System.Xml;
using System.Xml.Linq;

namespace Engine.Bindings;

/// <summary>An element of a template, as far as bindings need it.</summary>
internal sealed class Element(string tag, string[] ids, string? uses, bool isSlot, string file, int line, Element[] children)
{
    public string Tag => tag;

    public string[] Ids => ids;

    /// <summary>The path of the template that stands here.</summary>
    public string? Uses => uses;

    /// <summary>Where a template takes what the place of its use puts into it: its root, unless another element is marked.</summary>
    public Element Slot => FindSlot() ?? this;

    public string File => file;

    public int Line => line;

    public Element[] Children => children;

    public static Element From(XElement element, string file) => new(
        element.Name.LocalName,
        element.Attribute("id")?.Value.Split([' '], StringSplitOptions.RemoveEmptyEntries) ?? [],
        element.Name.LocalName == "Use" ? element.Attribute("template")?.Value : null,
        element.Attribute("slot") is not null,
        file,
        ((IXmlLineInfo)element).LineNumber,
        [.. element.Elements().Select(child => From(child, file))]);

    private Element? FindSlot() => isSlot ? this : children.Select(child => child.FindSlot()).FirstOrDefault(found => found is not null);
}
