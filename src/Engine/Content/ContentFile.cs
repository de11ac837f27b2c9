using System.Xml;
using System.Xml.Linq;

namespace Engine.Content;

/// <summary>One file that a reader turns into a thing the game can use.</summary>
public sealed class ContentFile
{
    private readonly string _fullName;

    internal ContentFile(ContentStore store, ContentFolder folder, string path, string ending)
    {
        Store = store;
        Path = path;
        ShortName = $"{folder.ShortName}/{path}{ending}";
        _fullName = System.IO.Path.Combine(folder.FullName, path + ending);
    }

    public ContentStore Store { get; }

    /// <summary>How the game asks for it: below the content folder, without ending.</summary>
    public string Path { get; }

    /// <summary>How a message names it.</summary>
    public string ShortName { get; }

    public static int LineOf(XObject where) => where is IXmlLineInfo info && info.HasLineInfo() ? info.LineNumber : 0;

    public string ReadText() => File.ReadAllText(_fullName);

    /// <summary>The root element; every element knows its line.</summary>
    public XElement ReadXml()
    {
        try
        {
            return XDocument.Parse(ReadText(), LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            throw Error(e.LineNumber, e.Message);
        }
    }

    public ContentException Error(int line, string reason) => new(ShortName, line, reason);

    public ContentException Error(XObject where, string reason) => Error(LineOf(where), reason);
}
