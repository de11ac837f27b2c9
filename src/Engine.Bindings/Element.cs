using System.Xml;
using System.Xml.Linq;

namespace Engine.Bindings;

/// <summary>An element of a template, as far as bindings need it.</summary>
internal sealed class Element(string tag, string[] ids, string? uses, string file, int line, Element[] children)
{
    public string Tag => tag;

    public string[] Ids => ids;

    /// <summary>The path of the template that stands here.</summary>
    public string? Uses => uses;

    public string File => file;

    public int Line => line;

    public Element[] Children => children;

    public static Element From(XElement element, string file) => new(
        element.Name.LocalName,
        element.Attribute("id")?.Value.Split([' '], StringSplitOptions.RemoveEmptyEntries) ?? [],
        element.Name.LocalName == "Use" ? element.Attribute("template")?.Value : null,
        file,
        ((IXmlLineInfo)element).LineNumber,
        [.. element.Elements().Select(child => From(child, file))]);
}
